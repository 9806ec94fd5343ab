import { renderHook } from '@testing-library/react-native';
import type { GestureResponderEvent } from 'react-native';

import { useDrag } from './useDrag';

const touch = (pageX: number, pageY: number, timestamp: number) =>
  ({ nativeEvent: { pageX, pageY, timestamp, touches: [{}] } }) as unknown as GestureResponderEvent;

const drag = () => {
  const on = { onStart: jest.fn(), onMove: jest.fn(), onEnd: jest.fn() };
  const { result } = renderHook(() => useDrag(on));
  result.current.onStartShouldSetResponderCapture(touch(200, 100, 0));
  return { ...on, ...result.current };
};

test.each([
  ['a tap that trembles', 208, 100, false],
  ['scrolling the page', 180, 140, false],
  ['a finger that moves sideways', 180, 110, true],
])('%s', (_case, x, y, isTaken) => {
  expect(drag().onMoveShouldSetResponderCapture(touch(x, y, 20))).toBe(isTaken);
});

test('a flick that a busy phone tells of at once counts whole', () => {
  const { onMove, onEnd, ...finger } = drag();
  finger.onResponderGrant(touch(80, 100, 40));
  finger.onResponderRelease(touch(80, 100, 60));
  expect(onMove).toHaveBeenLastCalledWith(-120);
  expect(onEnd).toHaveBeenCalledWith(-6);
});
