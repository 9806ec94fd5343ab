import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { getDomElement } from '#/platform/element';
import { ignoreDragClicks, CLICK_TOLERANCE } from '#/platform/mouse/ignoreDragClicks';

interface RefreshControlProps {
  refreshing: boolean;
  onRefresh: () => void;
  /** Set by the list. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The distance that triggers a refresh, and the list’s offset while refreshing. */
const REFRESH_DISTANCE = 64;

/** Pull to refresh by touch or mouse, which React Native for Web doesn’t support. */
export function RefreshControl({ refreshing, onRefresh, style, children }: RefreshControlProps) {
  const container = useRef<View>(null);
  const [pullDistance, setPullDistance] = useState(0);
  const refresh = useEffectEvent(() => !refreshing && onRefresh());

  useEffect(
    () =>
      addPullListeners(getDomElement(container), {
        onMove: setPullDistance,
        onEnd(distance) {
          setPullDistance(0);
          if (distance >= REFRESH_DISTANCE) refresh();
        },
      }),
    [],
  );

  const distance = refreshing ? Math.max(pullDistance, REFRESH_DISTANCE) : pullDistance;
  return (
    <View ref={container} style={[style, styles.box]}>
      {distance > 0 && (
        <View style={[styles.indicator, { opacity: Math.min(1, distance / REFRESH_DISTANCE) }]}>
          <ActivityIndicator
            color="#B00009"
            animating={refreshing || distance >= REFRESH_DISTANCE}
          />
        </View>
      )}
      <View
        style={[
          styles.list,
          distance > 0 && { transform: [{ translateY: distance }] },
          pullDistance === 0 && (styles.released as ViewStyle),
        ]}
      >
        {children}
      </View>
    </View>
  );
}

interface PullHandlers {
  onMove: (distance: number) => void;
  onEnd: (distance: number) => void;
}

function addPullListeners(container: HTMLElement, { onMove, onEnd }: PullHandlers) {
  let start: { x: number; y: number } | undefined;
  let distance = 0;

  const getPoint = (event: TouchEvent | MouseEvent) =>
    'touches' in event ? event.touches[0] : event;
  const isAtTop = () => (container.lastElementChild?.firstElementChild?.scrollTop ?? 0) <= 0;

  function handleStart(event: TouchEvent | MouseEvent) {
    const point = getPoint(event);
    start = point && isAtTop() ? { x: point.clientX, y: point.clientY } : undefined;
  }
  function handleMove(event: TouchEvent | MouseEvent) {
    const point = getPoint(event);
    if (!start || !point) return;
    const verticalDistance = point.clientY - start.y;
    const horizontalDistance = Math.abs(point.clientX - start.x);
    if (distance === 0 && verticalDistance <= horizontalDistance) {
      // The gesture scrolls the list or something in it.
      if (Math.max(horizontalDistance, -verticalDistance) > CLICK_TOLERANCE) start = undefined;
      return;
    }
    // Resistance: the list moves half as far as the finger.
    distance = Math.max(1, verticalDistance / 2);
    if (event.cancelable) event.preventDefault();
    onMove(distance);
  }
  function handleEnd() {
    if (distance > 0) onEnd(distance);
    start = undefined;
    distance = 0;
  }

  const stopIgnoringClicks = ignoreDragClicks(container);
  container.addEventListener('touchstart', handleStart, { passive: true });
  container.addEventListener('touchmove', handleMove, { passive: false });
  container.addEventListener('touchend', handleEnd);
  container.addEventListener('touchcancel', handleEnd);
  container.addEventListener('mousedown', handleStart);
  window.addEventListener('mousemove', handleMove);
  window.addEventListener('mouseup', handleEnd);
  return () => {
    stopIgnoringClicks();
    window.removeEventListener('mousemove', handleMove);
    window.removeEventListener('mouseup', handleEnd);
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
    height: REFRESH_DISTANCE,
    justifyContent: 'center',
  },
  released: { transitionProperty: 'transform', transitionDuration: '200ms' } as ViewStyle,
});
