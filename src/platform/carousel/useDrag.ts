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
  const touch = useRef({ x: 0, y: 0, time: 0 });
  const mark = ({
    nativeEvent: { pageX: x, pageY: y, timestamp: time },
  }: GestureResponderEvent) => {
    touch.current = { x, y, time };
  };
  const distance = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.pageX - touch.current.x;
  const end = (event: GestureResponderEvent) =>
    on.onEnd(distance(event) / (event.nativeEvent.timestamp - touch.current.time));

  return {
    onStartShouldSetResponderCapture(event: GestureResponderEvent) {
      mark(event);
      return false;
    },
    onMoveShouldSetResponderCapture(event: GestureResponderEvent) {
      if (event.nativeEvent.touches.length > 1) return false;
      const sideways = Math.abs(distance(event));
      const upwards = Math.abs(event.nativeEvent.pageY - touch.current.y);
      return sideways > SIDEWAYS && sideways > upwards;
    },
    onResponderGrant(event: GestureResponderEvent) {
      mark(event);
      on.onStart();
    },
    onResponderMove: (event: GestureResponderEvent) => on.onMove(distance(event)),
    onResponderTerminationRequest: () => false,
    onResponderRelease: end,
    onResponderTerminate: end,
  };
}
