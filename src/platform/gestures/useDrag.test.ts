import { renderHook } from '@testing-library/react-native';
import type { GestureResponderEvent } from 'react-native';

import { useDrag } from './useDrag';

const createTouchEvent = (pageX: number, pageY: number, timestamp: number) =>
  ({
    nativeEvent: { timestamp, touches: [{ pageX, pageY }] },
  }) as unknown as GestureResponderEvent;

const renderDrag = (axis: 'x' | 'y', shouldStart?: (distance: number) => boolean) => {
  const handlers = { onStart: jest.fn(), onMove: jest.fn(), onEnd: jest.fn() };
  const { result } = renderHook(() => useDrag({ axis, shouldStart, ...handlers }));
  result.current.onStartShouldSetResponderCapture(createTouchEvent(200, 100, 0));
  return { ...handlers, ...result.current };
};

test.each([
  ['ignores a tap with slight movement', 'x', 208, 100, false],
  ['ignores vertical scrolling', 'x', 180, 140, false],
  ['accepts a diagonal swipe', 'x', 180, 110, true],
  ['accepts pulling a sheet down', 'y', 205, 120, true],
  ['ignores pulling a sheet up', 'y', 205, 80, false],
] as const)('%s', (_case, axis, x, y, shouldDrag) => {
  const { onMoveShouldSetResponderCapture } = renderDrag(
    axis,
    axis === 'y' ? (distance) => distance > 0 : undefined,
  );
  expect(onMoveShouldSetResponderCapture(createTouchEvent(x, y, 20))).toBe(shouldDrag);
});

test('a flick reported in a single event keeps its full distance and speed', () => {
  const { onMove, onEnd, ...responder } = renderDrag('x');
  expect(responder.onResponderGrant()).toBe(true);
  responder.onResponderMove(createTouchEvent(80, 100, 40));
  responder.onResponderRelease(createTouchEvent(80, 100, 60));
  expect(onMove).toHaveBeenLastCalledWith(-120);
  expect(onEnd).toHaveBeenCalledWith(-120, -6);
});

test('a drag that a scroll view takes over has no speed', () => {
  const { onEnd, ...responder } = renderDrag('y');
  responder.onResponderGrant();
  responder.onResponderMove(createTouchEvent(200, 112, 20));
  responder.onResponderTerminate(createTouchEvent(200, 112, 21));
  expect(onEnd).toHaveBeenCalledWith(12, 0);
});

test('a drag doesn’t start while a text field or scroll view can still keep the touch', () => {
  const { onStart, onMove, onResponderGrant, onResponderMove } = renderDrag('y');
  onResponderGrant();
  expect(onStart).not.toHaveBeenCalled();
  expect(onMove).not.toHaveBeenCalled();
  onResponderMove(createTouchEvent(200, 112, 20));
  onResponderMove(createTouchEvent(200, 115, 40));
  expect(onStart).toHaveBeenCalledTimes(1);
  expect(onMove.mock.calls).toEqual([[12], [15]]);
});
