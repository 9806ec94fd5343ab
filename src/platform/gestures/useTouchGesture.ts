import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

import { useIsTopLayer } from '#/platform/overlay';

export interface TouchState {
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
  shouldStartOnTouch?: boolean;
  /** Whether they are meant for it once they have moved. What lies in the view then lets go. */
  shouldStartOnMove?: (now: TouchState, start: TouchState) => boolean;
  /** Whether a view around this one may take them over. */
  canTerminate?: () => boolean;
  /** `event` tells what was touched. */
  onGrant?: (now: TouchState, start: TouchState, event: GestureResponderEvent) => void;
  onMove: (now: TouchState, start: TouchState) => void;
  onEnd: (now: TouchState, start: TouchState) => void;
  /** Taken over by another view, or by the system. By default as `onEnd`. */
  onTerminate?: (now: TouchState, start: TouchState) => void;
}

/** Follows the fingers that are meant for a view, which spreads the result: `<View {...fingers}>`. */
export function useTouchGesture(handlers: FingerProps) {
  const start = useRef(none);
  const isWithinReach = useIsTopLayer();
  const told = (tell: FingerProps['onMove']) => (event: GestureResponderEvent) =>
    tell(fingersOf(event), start.current);

  return {
    onStartShouldSetResponderCapture(event: GestureResponderEvent) {
      start.current = fingersOf(event);
      return false;
    },
    onStartShouldSetResponder: handlers.shouldStartOnTouch ? () => true : undefined,
    onMoveShouldSetResponderCapture: (event: GestureResponderEvent) =>
      isWithinReach() && (handlers.shouldStartOnMove?.(fingersOf(event), start.current) ?? false),
    onResponderGrant(event: GestureResponderEvent) {
      handlers.onGrant?.(fingersOf(event), start.current, event);
      // The phone's own lists around the view would otherwise take them a moment later.
      return true;
    },
    onResponderMove: told(handlers.onMove),
    onResponderTerminationRequest: () => handlers.canTerminate?.() ?? false,
    onResponderRelease: told(handlers.onEnd),
    onResponderTerminate: told(handlers.onTerminate ?? handlers.onEnd),
  };
}

const none: TouchState = { x: 0, y: 0, spread: 0, count: 0, time: 0 };

function fingersOf({ nativeEvent }: GestureResponderEvent): TouchState {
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
