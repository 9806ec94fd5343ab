import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';

import { getDomElement } from '#/platform/element';

interface RefreshControlProps {
  refreshing: boolean;
  onRefresh: () => void;
  /** Set by the list. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The distance that triggers a refresh, and the list’s offset while refreshing. */
const REFRESH_DISTANCE = 64;

/** Distance after which a touch in another direction can’t pull any more. */
const TOUCH_SLOP = 10;

/** Pull to refresh by touch, which React Native for Web doesn’t support. */
export function RefreshControl({ refreshing, onRefresh, style, children }: RefreshControlProps) {
  const container = useRef<ViewInstance>(null);
  const [pullDistance, setPullDistance] = useState(0);
  const refresh = useEffectEvent(() => !refreshing && onRefresh());

  useEffect(() => {
    addPullListeners(getDomElement(container), {
      onMove: setPullDistance,
      onEnd(distance) {
        setPullDistance(0);
        if (distance >= REFRESH_DISTANCE) refresh();
      },
    });
  }, []);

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

  const isAtTop = () => (container.lastElementChild?.firstElementChild?.scrollTop ?? 0) <= 0;

  function handleStart({ touches: [touch] }: TouchEvent) {
    start = touch && isAtTop() ? { x: touch.clientX, y: touch.clientY } : undefined;
  }
  function handleMove(event: TouchEvent) {
    const [touch] = event.touches;
    if (!start || !touch) return;
    const verticalDistance = touch.clientY - start.y;
    const horizontalDistance = Math.abs(touch.clientX - start.x);
    if (distance === 0 && verticalDistance <= horizontalDistance) {
      // The gesture scrolls the list or something in it.
      if (Math.max(horizontalDistance, -verticalDistance) > TOUCH_SLOP) start = undefined;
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

  container.addEventListener('touchstart', handleStart, { passive: true });
  container.addEventListener('touchmove', handleMove, { passive: false });
  container.addEventListener('touchend', handleEnd);
  container.addEventListener('touchcancel', handleEnd);
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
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
