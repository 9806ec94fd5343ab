import { StyleSheet, View } from 'react-native';

import { MainButton, useAccessibilityAnnouncement, useLanguage, VelmoraText } from '#/components';
import { warningToast } from '#/core/report';
import { store } from '#/core/store';

const texts = {
  en: {
    title: 'Your last payment hasn’t been confirmed',
    paid: 'If you’ve paid, you’ll get an email about your order.',
    unpaid: 'If not, you can get your items back.',
    restore: 'GET MY ITEMS BACK',
  },
  ar: {
    title: 'لم يتم تأكيد عملية الدفع الأخيرة',
    paid: 'إذا دفعت، فستصلك رسالة عن طلبك بالبريد الإلكتروني.',
    unpaid: 'وإذا لم تدفع، فيمكنك استعادة منتجاتك.',
    restore: 'استعادة منتجاتي',
  },
};

/** For gift cards, which have no items to get back. */
export function showUnfinishedPaymentToast() {
  const { title, paid } = texts[store.getState().auth.language];
  warningToast(`${title}. ${paid}`);
}

interface UnfinishedPaymentProps {
  isRestoring: boolean;
  onRestore: () => void;
}

/** Lets the customer decide about a payment without a result. */
export function UnfinishedPayment({ isRestoring, onRestore }: UnfinishedPaymentProps) {
  const { title, paid, unpaid, restore } = texts[useLanguage()];
  const advice = `${paid} ${unpaid}`;
  useAccessibilityAnnouncement(`${title} ${advice}`, { announceOnMount: true });
  return (
    <View style={styles.container}>
      <VelmoraText mediumText center>
        {title}
      </VelmoraText>
      <VelmoraText variant="T14" center>
        {advice}
      </VelmoraText>
      <MainButton
        label={restore}
        onPress={onRestore}
        disabled={isRestoring}
        processing={isRestoring}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', gap: 16 },
  button: { alignSelf: 'stretch' },
});
