import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

import { useIsTopLayer } from '#/platform/overlay';

export interface TouchState {
  /** Position on the screen; with two fingers, the midpoint. */
  x: number;
  y: number;
  /** Distance between two fingers. */
  spread: number;
  count: number;
  /** In milliseconds. */
  time: number;
}

interface TouchHandlers {
  /** Whether the view handles the gesture from the first touch. */
  shouldStartOnTouch?: boolean;
  /** Whether the view takes over the gesture from its children. */
  shouldStartOnMove?: (current: TouchState, start: TouchState) => boolean;
  /** Whether a parent may take over the gesture. */
  canTerminate?: () => boolean;
  onGrant?: (current: TouchState, start: TouchState, event: GestureResponderEvent) => void;
  onMove: (current: TouchState, start: TouchState) => void;
  onEnd: (current: TouchState, start: TouchState) => void;
  /** Called if another view or the system takes over the gesture. Defaults to `onEnd`. */
  onTerminate?: (current: TouchState, start: TouchState) => void;
}

/** Returns responder props for a view: `<View {...gesture}>`. */
export function useTouchGesture(handlers: TouchHandlers) {
  const start = useRef(noTouches);
  const isStarting = useRef(false);
  const isTopLayer = useIsTopLayer();
  const withTouchState = (handler: TouchHandlers['onMove']) => (event: GestureResponderEvent) =>
    handler(getTouchState(event), start.current);

  function startOnce(event: GestureResponderEvent) {
    if (isStarting.current) handlers.onGrant?.(getTouchState(event), start.current, event);
    isStarting.current = false;
  }

  return {
    onStartShouldSetResponderCapture(event: GestureResponderEvent) {
      start.current = getTouchState(event);
      return false;
    },
    onStartShouldSetResponder: handlers.shouldStartOnTouch ? () => true : undefined,
    onMoveShouldSetResponderCapture: (event: GestureResponderEvent) =>
      isTopLayer() && (handlers.shouldStartOnMove?.(getTouchState(event), start.current) ?? false),
    onResponderGrant() {
      // On phones, the current responder can still refuse. If it doesn’t, a start or move event follows.
      isStarting.current = true;
      // On Android, prevents scroll views around the view from taking over the gesture. iOS ignores it, so the
      // page can scroll during a swipe.
      return true;
    },
    onResponderStart: startOnce,
    onResponderMove(event: GestureResponderEvent) {
      startOnce(event);
      handlers.onMove(getTouchState(event), start.current);
    },
    onResponderTerminationRequest: () => handlers.canTerminate?.() ?? false,
    onResponderRelease: withTouchState(handlers.onEnd),
    onResponderTerminate: withTouchState(handlers.onTerminate ?? handlers.onEnd),
  };
}

const noTouches: TouchState = { x: 0, y: 0, spread: 0, count: 0, time: 0 };

function getTouchState({ nativeEvent }: GestureResponderEvent): TouchState {
  const { touches, timestamp } = nativeEvent;
  // At the end of the gesture, `touches` is empty.
  const [first = nativeEvent, second = first] = touches;
  return {
    x: (first.pageX + second.pageX) / 2,
    y: (first.pageY + second.pageY) / 2,
    spread: Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY),
    count: touches.length,
    time: timestamp,
  };
}
