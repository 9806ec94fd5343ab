import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  MainButton,
  useAccessibilityAnnouncement,
  useLanguage,
  useCommonStrings,
  VelmoraText,
} from '#/components';
import { useInternetReachable } from '#/core/device';

const words = {
  unknown: {
    en: {
      title: 'We’re still confirming your payment',
      advice:
        'We’re having trouble connecting. Please don’t pay again: we’ll keep checking automatically.',
    },
    ar: {
      title: 'لا يمكننا التأكد بعد من إتمام الدفع',
      advice: 'المتجر لا يستجيب حالياً. يرجى عدم الدفع مرة أخرى، وسنتحقق في أقرب وقت ممكن.',
    },
  },
  elsewhere: {
    en: {
      title: 'You’re paying for this order in another tab',
      advice: 'Finish paying there, or close that tab to get your items back in this cart.',
    },
    ar: {
      title: 'طلبك مفتوح في علامة تبويب أخرى',
      advice: 'يرجى إتمام الدفع هناك، أو إغلاق تلك العلامة لتجد منتجاتك هنا من جديد.',
    },
  },
};

interface PendingPaymentNoticeProps {
  /** The order service cannot be reached, or the payment is still going on elsewhere. */
  reason: keyof typeof words;
  onRetry: () => void;
}

/** Shown until it is known how a payment ended. That is asked again and again while online. */
export function PendingPaymentNotice({ reason, onRetry }: PendingPaymentNoticeProps) {
  const { title, advice } = words[reason][useLanguage()];
  const { tryAgain } = useCommonStrings();
  useAccessibilityAnnouncement(`${title} ${advice}`, { announceOnMount: true });
  const { isInternetReachable } = useInternetReachable();
  const retry = useEffectEvent(onRetry);
  const wasOffline = useRef(false);
  useEffect(() => {
    if (isInternetReachable && wasOffline.current) retry();
    wasOffline.current = isInternetReachable === false;
    const timer = isInternetReachable ? setInterval(() => retry(), 10_000) : undefined;
    return () => clearInterval(timer);
  }, [isInternetReachable]);
  return (
    <View style={styles.box}>
      <VelmoraText mediumText center>
        {title}
      </VelmoraText>
      <VelmoraText variant="T14" center>
        {advice}
      </VelmoraText>
      <MainButton label={tryAgain} onPress={onRetry} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  button: { alignSelf: 'stretch' },
});
