import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { getDomElement } from '#/platform/element';
import { ignoreDragClicks, CLICK_TOLERANCE } from '#/platform/mouse/ignoreDragClicks';

interface RefreshControlProps {
  refreshing: boolean;
  onRefresh: () => void;
  /** Both come from the list. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** How far down a list is pulled before it asks for news, and where it waits for them. */
const PULL = 64;

/**
 * Browsers have no pull to refresh: this follows a finger, or a mouse, from the top of the list.
 */
export function RefreshControl({ refreshing, onRefresh, style, children }: RefreshControlProps) {
  const box = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  const refresh = useEffectEvent(() => !refreshing && onRefresh());

  useEffect(
    () =>
      watchPull(getDomElement(box), {
        onMove: setPulled,
        onEnd(distance) {
          setPulled(0);
          if (distance >= PULL) refresh();
        },
      }),
    [],
  );

  const distance = refreshing ? Math.max(pulled, PULL) : pulled;
  return (
    <View ref={box} style={[style, styles.box]}>
      {distance > 0 && (
        <View style={[styles.indicator, { opacity: Math.min(1, distance / PULL) }]}>
          <ActivityIndicator color="#B00009" animating={refreshing || distance >= PULL} />
        </View>
      )}
      <View
        style={[
          styles.list,
          distance > 0 && { transform: [{ translateY: distance }] },
          pulled === 0 && (styles.springs as ViewStyle),
        ]}
      >
        {children}
      </View>
    </View>
  );
}

interface Pull {
  onMove: (distance: number) => void;
  onEnd: (distance: number) => void;
}

function watchPull(box: HTMLElement, { onMove, onEnd }: Pull) {
  let start: { x: number; y: number } | undefined;
  let distance = 0;

  const pointOf = (event: TouchEvent | MouseEvent) =>
    'touches' in event ? event.touches[0] : event;
  const isAtTop = () => (box.lastElementChild?.firstElementChild?.scrollTop ?? 0) <= 0;

  function press(event: TouchEvent | MouseEvent) {
    const point = pointOf(event);
    start = point && isAtTop() ? { x: point.clientX, y: point.clientY } : undefined;
  }
  function move(event: TouchEvent | MouseEvent) {
    const point = pointOf(event);
    if (!start || !point) return;
    const down = point.clientY - start.y;
    const sideways = Math.abs(point.clientX - start.x);
    if (distance === 0 && down <= sideways) {
      // It scrolls, or something in it does.
      if (Math.max(sideways, -down) > CLICK_TOLERANCE) start = undefined;
      return;
    }
    // It follows half as far, as if held by a spring.
    distance = Math.max(1, down / 2);
    if (event.cancelable) event.preventDefault();
    onMove(distance);
  }
  function release() {
    if (distance > 0) onEnd(distance);
    start = undefined;
    distance = 0;
  }

  const acceptClicks = ignoreDragClicks(box);
  box.addEventListener('touchstart', press, { passive: true });
  box.addEventListener('touchmove', move, { passive: false });
  box.addEventListener('touchend', release);
  box.addEventListener('touchcancel', release);
  box.addEventListener('mousedown', press);
  window.addEventListener('mousemove', move);
  window.addEventListener('mouseup', release);
  return () => {
    acceptClicks();
    window.removeEventListener('mousemove', move);
    window.removeEventListener('mouseup', release);
  };
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden', userSelect: 'none' },
  list: { flex: 1 },
  indicator: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    height: PULL,
    justifyContent: 'center',
  },
  springs: { transitionProperty: 'transform', transitionDuration: '200ms' } as ViewStyle,
});
