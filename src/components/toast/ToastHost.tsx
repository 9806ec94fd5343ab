import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { announce } from '#/platform/announce';
import { useDrag } from '#/platform/gestures';
import { usePresence } from '#/platform/motion';
import { ToastLayer } from '#/platform/overlay';
import { toast, type ToastRequest } from '#/platform/toast';

import { PaymentDeclinedToast } from './PaymentDeclinedToast';
import { VelmoraToast } from './VelmoraToast';

const DEFAULT_DURATION_MS = 4000;

/** Earlier touches were meant for the content below, so they pass through. */
const TOUCH_DELAY_MS = 500;

/** Shows toasts above all other content, one at a time. */
export function ToastHost() {
  /** Kept until the toast has slid out. */
  const [request, setRequest] = useState<ToastRequest>();
  const [isShown, setShown] = useState(false);
  const { present, progress, resume } = usePresence(isShown, 250);

  useEffect(
    () =>
      toast.registerHost({
        show(next) {
          setRequest(next);
          setShown(true);
        },
        hide: () => setShown(false),
      }),
    [],
  );

  useEffect(() => {
    if (!request) return;
    announce(getAnnouncement(request));
    if (request.autoHide === false) return;
    const timer = setTimeout(() => setShown(false), request.visibilityTime ?? DEFAULT_DURATION_MS);
    return () => clearTimeout(timer);
  }, [request]);

  return (
    <ToastLayer>
      {present && request && (
        <SlidingToast
          request={request}
          progress={progress}
          onMount={resume}
          onSwipe={() => setShown(false)}
        />
      )}
    </ToastLayer>
  );
}

interface SlidingToastProps {
  request: ToastRequest;
  /** From 0 (off-screen) to 1. */
  progress: Animated.Value;
  /** Also called when the toast moves to another layer because an overlay opens or closes. */
  onMount: () => void;
  onSwipe: () => void;
}

function SlidingToast({ request, progress, onMount, onSwipe }: SlidingToastProps) {
  const { top, bottom } = useSafeAreaInsets();
  const handleMount = useEffectEvent(onMount);
  useEffect(() => handleMount(), []);
  const [isTouchable, setTouchable] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setTouchable(true), TOUCH_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);
  const isAtBottom = request.position === 'bottom';
  const hiddenOffset = isAtBottom ? 150 : -150;
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [hiddenOffset, 0] });
  const swipe = useDrag({
    axis: 'y',
    shouldStart: (distance) => distance > 0 === isAtBottom,
    onMove: (distance) => progress.setValue(1 - Math.max(0, distance / hiddenOffset)),
    onEnd: onSwipe,
  });
  // The payment banner has its own top margin.
  const topOffset = request.type === 'payment_failed_toast' ? 0 : top + 10;
  return (
    <View
      pointerEvents="box-none"
      style={[styles.container, isAtBottom ? { bottom: bottom + 10 } : { top: topOffset }]}
    >
      <Animated.View
        {...swipe}
        pointerEvents={isTouchable ? 'box-none' : 'none'}
        style={[styles.row, { transform: [{ translateY }] }]}
      >
        <ToastBody {...request} />
      </Animated.View>
    </View>
  );
}

function ToastBody(request: ToastRequest) {
  switch (request.type) {
    case 'general_toast':
      return <VelmoraToast {...request.props} />;
    case 'payment_failed_toast':
      return <PaymentDeclinedToast {...request.props} />;
    default:
      return <VelmoraToast message={request.text1} success={request.type !== 'error'} />;
  }
}

function getAnnouncement(request: ToastRequest): string {
  if ('text1' in request) return request.text1;
  return 'message' in request.props
    ? request.props.message
    : [request.props.header, request.props.description].filter(Boolean).join('. ');
}

const styles = StyleSheet.create({
  container: { position: 'absolute', start: 0, end: 0 },
  row: { alignItems: 'center' },
});
