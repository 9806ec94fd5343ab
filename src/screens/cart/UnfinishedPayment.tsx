import { StyleSheet, View } from 'react-native';

import {
  MainButton,
  TransparantButton,
  useAccessibilityAnnouncement,
  useLanguage,
  VelmoraText,
} from '#/components';
import { warningToast } from '#/core/report';
import { goHome } from '#/core/routes';
import { store, useAppSelector } from '#/core/store';

const texts = {
  en: {
    title: 'Your last payment hasn’t been confirmed',
    paid: 'If you’ve paid, you’ll get an email about your order.',
    paidAsCustomer: 'If you’ve paid, you’ll get an email, and find the order in your account.',
    unpaid: 'If not, you can get your items back.',
    restore: 'GET MY ITEMS BACK',
  },
  ar: {
    title: 'لم يتم تأكيد عملية الدفع الأخيرة',
    paid: 'إذا دفعت، فستصلك رسالة عن طلبك بالبريد الإلكتروني.',
    paidAsCustomer: 'إذا دفعت، فستصلك رسالة بالبريد الإلكتروني، وستجد الطلب في حسابك.',
    unpaid: 'وإذا لم تدفع، فيمكنك استعادة منتجاتك.',
    restore: 'استعادة منتجاتي',
  },
};

/** For gift cards and cancelled orders, which have no items to get back. */
export function showUnfinishedPaymentToast() {
  const { title, paid } = texts[store.getState().auth.language];
  warningToast(`${title}. ${paid}`);
}

interface UnfinishedPaymentProps {
  isRestoring: boolean;
  onRestore: () => void;
  /** The label of the button to the home page. */
  shopLabel: string;
}

/** Displayed in the empty cart if the customer’s last payment has no result. */
export function UnfinishedPayment({ isRestoring, onRestore, shopLabel }: UnfinishedPaymentProps) {
  const { title, paid, paidAsCustomer, unpaid, restore } = texts[useLanguage()];
  const isSignedIn = useAppSelector(({ auth }) => !!auth.authToken);
  const advice = `${isSignedIn ? paidAsCustomer : paid} ${unpaid}`;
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
      <TransparantButton buttonLabel={shopLabel} onPress={goHome} extraStyle={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  button: { alignSelf: 'stretch' },
});
