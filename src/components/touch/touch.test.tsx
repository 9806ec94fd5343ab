import { fireEvent, screen } from '@testing-library/react-native';

import { renderWithProviders } from '../testing';
import { Touchable } from './Touchable';

jest.mock('#/platform/localisation', () => ({ localisation: { isRightToLeft: true } }));

test('on iPhones in Arabic, a moving finger presses a button whose position is measured wrongly', () => {
  const onPress = jest.fn();
  renderWithProviders(<Touchable label="Red" onPress={onPress} />);
  const button = screen.getByRole('button', { name: 'Red' });
  const measure = (callback: (...frame: number[]) => void) => callback(0, 0, 60, 40, 900, 100);
  const touchAt = (pageX: number) => ({
    currentTarget: { measure },
    persist() {},
    nativeEvent: { touches: [{ pageX, pageY: 120 }] },
  });
  fireEvent(button, 'responderGrant', touchAt(200));
  fireEvent(button, 'responderMove', touchAt(201));
  fireEvent(button, 'responderRelease', touchAt(201));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('VoiceOver presses a button directly, unless it’s disabled', () => {
  const onPress = jest.fn();
  const { rerender } = renderWithProviders(<Touchable label="Red" onPress={onPress} />);
  const getHandler = () => screen.getByRole('button', { name: 'Red' }).props.onAccessibilityTap;
  getHandler()();
  expect(onPress).toHaveBeenCalledTimes(1);
  rerender(<Touchable label="Red" onPress={onPress} disabled />);
  expect(getHandler()).toBeUndefined();
});
