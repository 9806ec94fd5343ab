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
import { warningToast } from '#/core/report';
import { store } from '#/core/store';

const texts = {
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
  inOtherTab: {
    en: {
      title: 'You’re paying for this order in another tab',
      advice: 'Finish paying there, or cancel the payment to get your items back in this cart.',
      cancel: 'Cancel payment',
    },
    ar: {
      title: 'طلبك مفتوح في علامة تبويب أخرى',
      advice: 'يرجى إتمام الدفع هناك، أو إلغاء الدفع لتجد منتجاتك هنا من جديد.',
      cancel: 'إلغاء الدفع',
    },
  },
};

export function showPendingPaymentToast() {
  const { title, advice } = texts.unknown[store.getState().auth.language];
  warningToast(`${title}. ${advice}`);
}

interface PendingPaymentNoticeProps {
  /** The payment status can’t be loaded, or the payment is open in another tab. */
  reason: keyof typeof texts;
  onRetry: () => void;
  /** For a payment in another tab. */
  onCancel?: () => void;
}

/** Displayed while a payment is pending. Checks its status every 10 seconds while online. */
export function PendingPaymentNotice({ reason, onRetry, onCancel }: PendingPaymentNoticeProps) {
  const language = useLanguage();
  const { title, advice } = texts[reason][language];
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
    <View style={styles.container}>
      <VelmoraText mediumText center>
        {title}
      </VelmoraText>
      <VelmoraText variant="T14" center>
        {advice}
      </VelmoraText>
      <MainButton
        label={onCancel ? texts.inOtherTab[language].cancel : tryAgain}
        onPress={onCancel ?? onRetry}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  button: { alignSelf: 'stretch' },
});
