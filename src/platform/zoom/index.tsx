import { type ReactNode, useRef, useState } from 'react';
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native';

import { type TouchState, useTouchGesture } from '#/platform/gestures';
import { nativeDriver } from '#/platform/motion';

import { toggleZoom, applyGesture, clampView, initialView, type ZoomedView } from './view';

interface ZoomableProps {
  width: number;
  height: number;
  /** Called after each gesture. While zoomed in, one finger pans the content. */
  onZoom?: (isZoomed: boolean) => void;
  children: ReactNode;
}

/** Zooms by pinching and double-tapping. */
export function Zoomable({ width, height, onZoom, children }: ZoomableProps) {
  const [animated] = useState(() => ({
    scale: new Animated.Value(1),
    x: new Animated.Value(0),
    y: new Animated.Value(0),
  }));
  const view = useRef(initialView);
  /** The view and fingers at the start of the gesture. Reset when the number of fingers changes. */
  const gestureStart = useRef({ view: initialView, fingers: noTouches });
  const taps = useRef({ start: 0, last: 0, hasMoved: false });
  /** Position on the screen. */
  const frameCentre = useRef({ x: 0, y: 0 });

  const toFrameCoordinates = (fingers: TouchState): TouchState => ({
    ...fingers,
    x: fingers.x - frameCentre.current.x,
    y: fingers.y - frameCentre.current.y,
  });
  const startGesture = (fingers: TouchState) =>
    void (gestureStart.current = { view: view.current, fingers });

  function handleMove(fingers: TouchState) {
    const startFingers = gestureStart.current.fingers;
    if (
      fingers.count > 1 ||
      Math.hypot(fingers.x - startFingers.x, fingers.y - startFingers.y) > TAP_TOLERANCE
    ) {
      taps.current.hasMoved = true;
    }
    if (fingers.count !== startFingers.count) return startGesture(fingers);
    if (fingers.count === 1 && view.current.scale === 1) return;
    view.current = applyGesture(gestureStart.current.view, startFingers, fingers);
    animated.scale.setValue(view.current.scale);
    animated.x.setValue(view.current.x);
    animated.y.setValue(view.current.y);
  }
  function settle(target: ZoomedView) {
    view.current = clampView(target, { width, height });
    const animateTo = (name: keyof ZoomedView) =>
      Animated.timing(animated[name], {
        toValue: view.current[name],
        duration: 180,
        ...nativeDriver,
      });
    Animated.parallel([animateTo('scale'), animateTo('x'), animateTo('y')]).start();
    onZoom?.(view.current.scale > 1);
  }
  function handleRelease({ time }: TouchState) {
    const isTap = !taps.current.hasMoved && time - taps.current.start < 250;
    const isDoubleTap = isTap && time - taps.current.last < 400;
    taps.current.last = isTap && !isDoubleTap ? time : 0;
    settle(isDoubleTap ? toggleZoom(view.current, gestureStart.current.fingers) : view.current);
  }

  const gestureProps = useTouchGesture({
    shouldStartOnTouch: true,
    // Unless zoomed in, a surrounding carousel may take over horizontal swipes.
    canTerminate: () => view.current.scale === 1 && gestureStart.current.fingers.count < 2,
    onGrant(current, _start, { nativeEvent }) {
      frameCentre.current = {
        x: nativeEvent.pageX - nativeEvent.locationX + width / 2,
        y: nativeEvent.pageY - nativeEvent.locationY + height / 2,
      };
      taps.current.start = current.time;
      taps.current.hasMoved = false;
      startGesture(toFrameCoordinates(current));
    },
    onMove: (current) => handleMove(toFrameCoordinates(current)),
    onEnd: handleRelease,
    onTerminate: () => settle(view.current),
  });

  return (
    <View {...gestureProps} style={[styles.frame, { width, height }]}>
      <Animated.View
        style={[
          styles.content,
          {
            transform: [
              { translateX: animated.x },
              { translateY: animated.y },
              { scale: animated.scale },
            ],
          },
        ]}
      >
        {children}
      </Animated.View>
    </View>
  );
}

/** Maximum movement during a tap, in points. */
const TAP_TOLERANCE = 10;
const noTouches: TouchState = { x: 0, y: 0, spread: 0, count: 0, time: 0 };

const styles = StyleSheet.create({
  // Prevents the browser from zooming the page.
  frame: { overflow: 'hidden', touchAction: 'none' } as ViewStyle,
  // Makes touch coordinates relative to the frame instead of the zoomed content.
  content: { flex: 1, pointerEvents: 'none' },
});
