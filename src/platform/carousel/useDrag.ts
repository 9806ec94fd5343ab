import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** How far a finger moves sideways before the carousel takes it from the page. */
const SIDEWAYS = 10;

/** Follows a finger that moves sideways, and leaves taps and scrolling to others. */
export function useDrag(on: {
  onStart: () => void;
  onMove: (distance: number) => void;
  onEnd: (speed: number) => void;
}) {
  const touch = useRef({ x: 0, y: 0, takenAt: 0 });
  const distance = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.pageX - touch.current.x;
  const end = (event: GestureResponderEvent) =>
    on.onEnd(distance(event) / (event.nativeEvent.timestamp - touch.current.takenAt));

  return {
    onStartShouldSetResponderCapture({ nativeEvent }: GestureResponderEvent) {
      touch.current = { x: nativeEvent.pageX, y: nativeEvent.pageY, takenAt: 0 };
      return false;
    },
    onMoveShouldSetResponderCapture(event: GestureResponderEvent) {
      if (event.nativeEvent.touches.length > 1) return false;
      const sideways = Math.abs(distance(event));
      const upwards = Math.abs(event.nativeEvent.pageY - touch.current.y);
      return sideways > SIDEWAYS && sideways > upwards;
    },
    onResponderGrant(event: GestureResponderEvent) {
      touch.current.takenAt = event.nativeEvent.timestamp;
      on.onStart();
      // A busy phone tells of a whole flick at once.
      on.onMove(distance(event));
    },
    onResponderMove: (event: GestureResponderEvent) => on.onMove(distance(event)),
    onResponderTerminationRequest: () => false,
    onResponderRelease: end,
    onResponderTerminate: end,
  };
}
