import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { MainButton, useAnnounced, useLanguage, useWords, VelmoraText } from '#/components';
import { useInternetReachable } from '#/core/device';

const words = {
  en: {
    title: 'We cannot tell yet whether your payment went through',
    advice: 'The shop does not answer. Please do not pay again: we will ask as soon as we can.',
  },
  ar: {
    title: 'لا يمكننا التأكد بعد من إتمام الدفع',
    advice: 'المتجر لا يستجيب حالياً. يرجى عدم الدفع مرة أخرى، وسنتحقق في أقرب وقت ممكن.',
  },
};

/** Shown while the order service cannot be reached. It is asked again once the phone is online. */
export function UnknownPayment({ onRetry }: { onRetry: () => void }) {
  const { title, advice } = words[useLanguage()];
  const { tryAgain } = useWords();
  useAnnounced(`${title} ${advice}`, { isNew: true });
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
