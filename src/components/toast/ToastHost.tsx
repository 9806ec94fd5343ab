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

const USUAL_TIME = 4000;

/** Whoever presses earlier has not seen it come, and means what lies below. */
const SEEN_AFTER = 500;

/** Shows the app's toasts above everything else, one at a time. */
export function ToastHost() {
  /** Stays while it leaves. */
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
    announce(wordsOf(request));
    if (request.autoHide === false) return;
    const timer = setTimeout(() => setShown(false), request.visibilityTime ?? USUAL_TIME);
    return () => clearTimeout(timer);
  }, [request]);

  return (
    <ToastLayer>
      {present && request && (
        <Sliding
          request={request}
          shown={progress}
          onDrawn={resume}
          onSwipe={() => setShown(false)}
        />
      )}
    </ToastLayer>
  );
}

interface SlidingProps {
  request: ToastRequest;
  /** From 0, beyond the edge, to 1. */
  shown: Animated.Value;
  /** Also when an overlay that opens or closes takes it over on its way. */
  onDrawn: () => void;
  onSwipe: () => void;
}

function Sliding({ request, shown, onDrawn, onSwipe }: SlidingProps) {
  const { top, bottom } = useSafeAreaInsets();
  const tellDrawn = useEffectEvent(onDrawn);
  useEffect(() => tellDrawn(), []);
  const [isSeen, setSeen] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSeen(true), SEEN_AFTER);
    return () => clearTimeout(timer);
  }, []);
  const isBelow = request.position === 'bottom';
  const away = isBelow ? 150 : -150;
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [away, 0] });
  const swipe = useDrag({
    axis: 'y',
    shouldStart: (distance) => distance > 0 === isBelow,
    onMove: (distance) => shown.setValue(1 - Math.max(0, distance / away)),
    onEnd: onSwipe,
  });
  // The banner of a declined payment keeps its own distance from the top.
  const edge = request.type === 'payment_failed_toast' ? 0 : top + 10;
  return (
    <View
      pointerEvents="box-none"
      style={[styles.place, isBelow ? { bottom: bottom + 10 } : { top: edge }]}
    >
      <Animated.View
        {...swipe}
        pointerEvents={isSeen ? 'box-none' : 'none'}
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

/** What is read aloud. */
function wordsOf(request: ToastRequest): string {
  if ('text1' in request) return request.text1;
  return 'message' in request.props
    ? request.props.message
    : [request.props.header, request.props.description].filter(Boolean).join('. ');
}

const styles = StyleSheet.create({
  place: { position: 'absolute', start: 0, end: 0 },
  row: { alignItems: 'center' },
});
