import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { screenReaderEnabled } from '#/platform/motion/screenReaderEnabled';

import { Carousel } from './index';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const renderCarousel = () =>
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
const getSlider = () => screen.getByRole('adjustable', { name: 'Shipments' });
const advanceTime = (time: number) => act(() => void jest.advanceTimersByTime(time));

test('screen readers can change the slide, and hidden slides are inaccessible', () => {
  renderCarousel();
  const performAction = (actionName: string) => {
    fireEvent(getSlider(), 'accessibilityAction', { nativeEvent: { actionName } });
    advanceTime(600);
  };
  expect(getSlider()).toHaveAccessibilityValue({ text: '1 / 3' });
  performAction('decrement');
  performAction('increment');
  expect(getSlider()).toHaveAccessibilityValue({ text: '2 / 3' });
  screen.getByText('lamp');
  expect(screen.queryByText('sofa', { includeHiddenElements: false })).toBeNull();
});

test('autoplay stops while the carousel is focused or a screen reader is on', () => {
  renderCarousel();
  advanceTime(3600);
  expect(getSlider()).toHaveAccessibilityValue({ text: '2 / 3' });
  fireEvent(getSlider(), 'focus');
  advanceTime(9000);
  expect(getSlider()).toHaveAccessibilityValue({ text: '2 / 3' });

  fireEvent(getSlider(), 'blur');
  act(() => screenReaderEnabled.set(true));
  advanceTime(9000);
  expect(getSlider()).toHaveAccessibilityValue({ text: '2 / 3' });
});
