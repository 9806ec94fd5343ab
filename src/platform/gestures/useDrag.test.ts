import { renderHook } from '@testing-library/react-native';
import type { GestureResponderEvent } from 'react-native';

import { useDrag } from './useDrag';

const touch = (pageX: number, pageY: number, timestamp: number) =>
  ({
    nativeEvent: { timestamp, touches: [{ pageX, pageY }] },
  }) as unknown as GestureResponderEvent;

const drag = (along: 'x' | 'y', takes?: (distance: number) => boolean) => {
  const on = { onStart: jest.fn(), onMove: jest.fn(), onEnd: jest.fn() };
  const { result } = renderHook(() => useDrag({ axis: along, shouldStart: takes, ...on }));
  result.current.onStartShouldSetResponderCapture(touch(200, 100, 0));
  return { ...on, ...result.current };
};

test.each([
  ['a tap that trembles', 'x', 208, 100, false],
  ['scrolling the page', 'x', 180, 140, false],
  ['a slanted swipe', 'x', 180, 110, true],
  ['pulling a sheet down', 'y', 205, 120, true],
  ['pulling a sheet up', 'y', 205, 80, false],
] as const)('%s', (_case, along, x, y, isTaken) => {
  const { onMoveShouldSetResponderCapture } = drag(
    along,
    along === 'y' ? (down) => down > 0 : undefined,
  );
  expect(onMoveShouldSetResponderCapture(touch(x, y, 20))).toBe(isTaken);
});

test('a flick that a busy phone tells of at once counts whole, and the page keeps still', () => {
  const { onMove, onEnd, ...finger } = drag('x');
  expect(finger.onResponderGrant(touch(80, 100, 40))).toBe(true);
  finger.onResponderRelease(touch(80, 100, 60));
  expect(onMove).toHaveBeenLastCalledWith(-120);
  expect(onEnd).toHaveBeenCalledWith(-120, -6);
});
