import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { screenReaderEnabled } from '#/platform/motion/screenReaderEnabled';

import { Carousel } from './index';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const show = () =>
  render(
    <Carousel
      label="Shipments"
      items={['sofa', 'lamp', 'bed']}
      renderItem={(item) => <Text>{item}</Text>}
      width={300}
      height={100}
      autoplayInterval={3000}
    />,
  );
const slider = () => screen.getByRole('adjustable', { name: 'Shipments' });
const pass = (time: number) => act(() => void jest.advanceTimersByTime(time));

test('turns without a finger, and is heard to', () => {
  show();
  const turn = (actionName: string) => {
    fireEvent(slider(), 'accessibilityAction', { nativeEvent: { actionName } });
    pass(600);
  };
  expect(slider()).toHaveAccessibilityValue({ text: '1 / 3' });
  turn('decrement');
  turn('increment');
  expect(slider()).toHaveAccessibilityValue({ text: '2 / 3' });
  screen.getByText('lamp');
  expect(screen.queryByText('sofa', { includeHiddenElements: false })).toBeNull();
});

test('turns by itself, but not under the focus, nor for those who hear it or want less motion', () => {
  show();
  pass(3600);
  expect(slider()).toHaveAccessibilityValue({ text: '2 / 3' });
  fireEvent(slider(), 'focus');
  pass(9000);
  expect(slider()).toHaveAccessibilityValue({ text: '2 / 3' });

  fireEvent(slider(), 'blur');
  act(() => screenReaderEnabled.set(true));
  pass(9000);
  expect(slider()).toHaveAccessibilityValue({ text: '2 / 3' });
});
