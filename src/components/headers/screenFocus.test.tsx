import { act, fireEvent, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { device } from '#/platform/device';
import { ScreenFocus } from '#/platform/focus';

import { LoaderModal } from '../loaders/LoaderModal';
import { renderWithProviders } from '../testing';
import { Touchable } from '../touch/Touchable';
import { ScreenTitle } from './ScreenTitle';

const focus = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent');
const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

interface BedsProps {
  isInFront?: boolean;
  isTab?: boolean;
  isLoading?: boolean;
  title?: string;
}

const Beds = ({ isInFront = true, isLoading, title, ...arrival }: BedsProps) => (
  <ScreenFocus {...arrival} isFocused={isInFront} appName="Shop">
    {title && <ScreenTitle>{title}</ScreenTitle>}
    <Touchable label="Oak bed" onPress={() => {}} />
    <LoaderModal visible={isLoading} />
  </ScreenFocus>
);

const slideIn = () => act(() => void jest.advanceTimersByTime(1000));
const fadeOut = slideIn;

test('a screen reader announces the heading of a new screen, and going back or closing an overlay focuses the pressed product', () => {
  const { rerender } = renderWithProviders(<Beds title="Beds" />);
  slideIn();
  expect(focus).toHaveBeenCalledTimes(1);

  fireEvent.press(screen.getByRole('button', { name: 'Oak bed' }));
  rerender(<Beds title="Beds" isInFront={false} />);
  rerender(<Beds title="Beds" />);
  slideIn();
  expect(focus).toHaveBeenCalledTimes(2);
  const [heading, product] = focus.mock.calls.map(([part]) => part as unknown as { props: object });
  expect(heading?.props).toMatchObject({ accessibilityRole: 'header' });
  expect(product?.props).toMatchObject({ accessibilityLabel: 'Oak bed' });

  rerender(<Beds title="Beds" isLoading />);
  slideIn();
  expect(focus).toHaveBeenCalledTimes(2);
  rerender(<Beds title="Beds" />);
  fadeOut();
  slideIn();
  expect(focus).toHaveBeenCalledTimes(3);
  expect(focus.mock.calls[2]?.[0] === focus.mock.calls[1]?.[0]).toBe(true);

  // TalkBack restores its focus itself.
  const os = jest.replaceProperty(device, 'os', 'android');
  rerender(<Beds title="Beds" isLoading />);
  slideIn();
  rerender(<Beds title="Beds" />);
  fadeOut();
  slideIn();
  expect(focus).toHaveBeenCalledTimes(3);
  os.restore();
});

test('a screen name that loads late is announced then, and the focus stays on the button of a tab', () => {
  const { rerender } = renderWithProviders(<Beds />);
  slideIn();
  expect(announce).not.toHaveBeenCalled();
  rerender(<Beds title="Beds" />);
  expect(announce.mock.calls).toEqual([['Beds', expect.anything()]]);

  renderWithProviders(<Beds isTab title="Sofas" />);
  slideIn();
  expect(focus).not.toHaveBeenCalled();
  expect(announce).toHaveBeenCalledTimes(1);
});
