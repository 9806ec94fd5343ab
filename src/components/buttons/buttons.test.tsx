import { fireEvent, screen } from '@testing-library/react-native';

import { AlertModal } from '../overlays/AlertModal';
import { renderWithProviders } from '../testing';
import { MainButton } from './MainButton';
import { SmallButton } from './SmallButton';
import { TransparantButton } from './TransparantButton';

const onPress = jest.fn();

test.each([
  ['main, busy', <MainButton key="" label="Buy" processing onPress={onPress} />, true],
  ['main, disabled', <MainButton key="" label="Buy" disabled onPress={onPress} />, false],
  ['small, busy', <SmallButton key="" label="Buy" addTocartLoader onPress={onPress} />, true],
  [
    'outlined, busy',
    <TransparantButton key="" buttonLabel="Buy" processing onPress={onPress} />,
    true,
  ],
  [
    'outlined, loading',
    <TransparantButton key="" buttonLabel="Buy" loader onPress={onPress} />,
    false,
  ],
])('%s: onPress is called unless the button is blocked', (_, button, isPressable) => {
  onPress.mockClear();
  renderWithProviders(button);
  fireEvent.press(screen.getByRole('button', { name: 'Buy' }));
  expect(onPress).toHaveBeenCalledTimes(isPressable ? 1 : 0);
});

test('a busy dialog blocks its main button but can still be cancelled', () => {
  const onClose = jest.fn();
  renderWithProviders(
    <AlertModal
      visible
      header="Remove?"
      mainButton={{ enabled: true, label: 'Remove' }}
      mainButtonLoader
      mainButtonPress={onPress}
      cancelButton={{ enabled: true, label: 'Keep' }}
      onClose={onClose}
    />,
  );
  onPress.mockClear();
  fireEvent.press(screen.getByRole('button', { name: 'Remove' }));
  fireEvent.press(screen.getByRole('button', { name: 'Keep' }));
  expect(onPress).not.toHaveBeenCalled();
  expect(onClose).toHaveBeenCalledTimes(1);
});
