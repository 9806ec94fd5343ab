import { type ReactNode, useRef, useState } from 'react';
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native';

import { type TouchState, useTouchGesture } from '#/platform/gestures';
import { nativeDriver } from '#/platform/motion';

import { toggleZoom, applyGesture, clampView, initialView, type ZoomedView } from './view';

interface ZoomableProps {
  width: number;
  height: number;
  /** Whether its content has become larger than its frame: a finger then moves the content. */
  onZoom?: (isZoomed: boolean) => void;
  children: ReactNode;
}

/** Two fingers make its content larger, and so do two taps. */
export function Zoomable({ width, height, onZoom, children }: ZoomableProps) {
  const [drawn] = useState(() => ({
    scale: new Animated.Value(1),
    x: new Animated.Value(0),
    y: new Animated.Value(0),
  }));
  const view = useRef(initialView);
  /** What was seen, and where the fingers were, since their number last changed. */
  const grip = useRef({ view: initialView, fingers: none });
  const taps = useRef({ start: 0, last: 0, hasMoved: false });
  /** Where the middle of the frame is on the screen. */
  const middle = useRef({ x: 0, y: 0 });

  const fromMiddle = (fingers: TouchState): TouchState => ({
    ...fingers,
    x: fingers.x - middle.current.x,
    y: fingers.y - middle.current.y,
  });
  const take = (fingers: TouchState) => void (grip.current = { view: view.current, fingers });

  function move(fingers: TouchState) {
    const held = grip.current.fingers;
    if (fingers.count > 1 || Math.hypot(fingers.x - held.x, fingers.y - held.y) > SHAKE) {
      taps.current.hasMoved = true;
    }
    if (fingers.count !== held.count) return take(fingers);
    if (fingers.count === 1 && view.current.scale === 1) return;
    view.current = applyGesture(grip.current.view, held, fingers);
    drawn.scale.setValue(view.current.scale);
    drawn.x.setValue(view.current.x);
    drawn.y.setValue(view.current.y);
  }
  function comeToRest(wanted: ZoomedView) {
    view.current = clampView(wanted, { width, height });
    const part = (name: keyof ZoomedView) =>
      Animated.timing(drawn[name], {
        toValue: view.current[name],
        duration: 180,
        ...nativeDriver,
      });
    Animated.parallel([part('scale'), part('x'), part('y')]).start();
    onZoom?.(view.current.scale > 1);
  }
  function release({ time }: TouchState) {
    const isTap = !taps.current.hasMoved && time - taps.current.start < 250;
    const isSecond = isTap && time - taps.current.last < 400;
    taps.current.last = isTap && !isSecond ? time : 0;
    comeToRest(isSecond ? toggleZoom(view.current, grip.current.fingers) : view.current);
  }

  const fingers = useTouchGesture({
    shouldStartOnTouch: true,
    // Until the picture is enlarged, a carousel around it may take over a finger that moves
    // sideways.
    canTerminate: () => view.current.scale === 1 && grip.current.fingers.count < 2,
    onGrant(now, _start, { nativeEvent }) {
      middle.current = {
        x: nativeEvent.pageX - nativeEvent.locationX + width / 2,
        y: nativeEvent.pageY - nativeEvent.locationY + height / 2,
      };
      taps.current.start = now.time;
      taps.current.hasMoved = false;
      take(fromMiddle(now));
    },
    onMove: (now) => move(fromMiddle(now)),
    onEnd: release,
    onTerminate: () => comeToRest(view.current),
  });

  return (
    <View {...fingers} style={[styles.frame, { width, height }]}>
      <Animated.View
        style={[
          styles.content,
          {
            transform: [{ translateX: drawn.x }, { translateY: drawn.y }, { scale: drawn.scale }],
          },
        ]}
      >
        {children}
      </Animated.View>
    </View>
  );
}

/** How far a finger that taps may slip. */
const SHAKE = 10;
const none: TouchState = { x: 0, y: 0, spread: 0, count: 0, time: 0 };

const styles = StyleSheet.create({
  // Browsers would make the whole page larger.
  frame: { overflow: 'hidden', touchAction: 'none' } as ViewStyle,
  // Touches then report their place in the frame, not in the enlarged content.
  content: { flex: 1, pointerEvents: 'none' },
});
