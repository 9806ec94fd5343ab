import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

import { useWithinReach } from '#/platform/overlay';

export interface Fingers {
  /** Where they are on the screen; of two fingers, the middle between them. */
  x: number;
  y: number;
  /** How far apart two of them are. */
  spread: number;
  count: number;
  /** In milliseconds. */
  time: number;
}

interface FingerProps {
  /** Whether they are meant for this view as soon as they touch it. */
  takesTouch?: boolean;
  /** Whether they are meant for it once they have moved. What lies in the view then lets go. */
  takesMove?: (now: Fingers, start: Fingers) => boolean;
  /** Whether a view around this one may take them over. */
  gives?: () => boolean;
  /** `event` tells what was touched. */
  onTake?: (now: Fingers, start: Fingers, event: GestureResponderEvent) => void;
  onMove: (now: Fingers, start: Fingers) => void;
  onEnd: (now: Fingers, start: Fingers) => void;
  /** Taken over by another view, or by the system. By default as `onEnd`. */
  onLose?: (now: Fingers, start: Fingers) => void;
}

/** Follows the fingers that are meant for a view, which spreads the result: `<View {...fingers}>`. */
export function useFingers(on: FingerProps) {
  const start = useRef(none);
  const isWithinReach = useWithinReach();
  const told = (tell: FingerProps['onMove']) => (event: GestureResponderEvent) =>
    tell(fingersOf(event), start.current);

  return {
    onStartShouldSetResponderCapture(event: GestureResponderEvent) {
      start.current = fingersOf(event);
      return false;
    },
    onStartShouldSetResponder: on.takesTouch ? () => true : undefined,
    onMoveShouldSetResponderCapture: (event: GestureResponderEvent) =>
      isWithinReach() && (on.takesMove?.(fingersOf(event), start.current) ?? false),
    onResponderGrant(event: GestureResponderEvent) {
      on.onTake?.(fingersOf(event), start.current, event);
      // The phone's own lists around the view would otherwise take them a moment later.
      return true;
    },
    onResponderMove: told(on.onMove),
    onResponderTerminationRequest: () => on.gives?.() ?? false,
    onResponderRelease: told(on.onEnd),
    onResponderTerminate: told(on.onLose ?? on.onEnd),
  };
}

const none: Fingers = { x: 0, y: 0, spread: 0, count: 0, time: 0 };

function fingersOf({ nativeEvent }: GestureResponderEvent): Fingers {
  const { touches, timestamp } = nativeEvent;
  // The last finger to leave is no longer among the touches.
  const [first = nativeEvent, second = first] = touches;
  return {
    x: (first.pageX + second.pageX) / 2,
    y: (first.pageY + second.pageY) / 2,
    spread: Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY),
    count: touches.length,
    time: timestamp,
  };
}
