import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CartHeader, Loader, MainButton, useLanguage, VelmoraText } from '#/components';
import { Illustration } from '#/components/illustration/Illustration';
import { MY_CART_EMPTY_SCREEN } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { PENDING_PAYMENTS } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { goHome } from '#/core/routes';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { Image } from '#/platform/image';
import { SignInPrompt } from '#/screens/account/SignInPrompt';
import { viewCart } from '#/services/cart';

import { PendingPaymentNotice } from './PendingPaymentNotice';
import {
  cancelPaymentInOtherTab,
  type PendingPaymentStatus,
  resolvePendingPayments,
} from './resolvePayment';

const defaults = {
  header_label: 'My Cart',
  title: 'Your cart is empty',
  description: 'Find something that feels like home.',
  button_label: 'START SHOPPING',
  /** The URL of an image that replaces the app’s illustration. */
  icon: '',
};
const SIZE = 250;

const sessionExpired = {
  en: 'You’ve been signed out. Sign in again to see your cart.',
  ar: 'تم تسجيل خروجك. سجّل الدخول مرة أخرى لرؤية سلتك.',
};

/** Displayed if there are no items: the cart is empty, a payment is pending or the session expired. */
export function EmptyScreen() {
  const texts = useTexts(SCREEN_NAME_MY_CART, MY_CART_EMPTY_SCREEN, defaults);
  const { status, check, cancel } = usePendingPayment();
  const isSessionExpired = useAppSelector((state) => state.auth.isSessionExpired);
  const language = useLanguage();

  const isPaymentPending = status === 'unknown' || status === 'inOtherTab';
  const isEmpty = !isPaymentPending && !isSessionExpired && status !== 'checking';
  return (
    <>
      <CartHeader label={texts.header_label} isEmptyCartHeader={isEmpty} fromCart />
      {isPaymentPending && (
        <PendingPaymentNotice
          reason={status}
          onRetry={check}
          onCancel={status === 'inOtherTab' ? cancel : undefined}
        />
      )}
      {!isPaymentPending && isSessionExpired && <SignInPrompt message={sessionExpired[language]} />}
      {isEmpty && <EmptyCart {...texts} />}
      {status === 'checking' && !isSessionExpired && <Loader />}
    </>
  );
}

/** Only checks while the cart is focused, as a screen in front of it may be handling the payment. */
function usePendingPayment() {
  const isFocused = useIsFocused();
  const [status, setStatus] = useState<PendingPaymentStatus | 'checking' | undefined>('checking');

  const check = () =>
    void resolvePendingPayments().then((nextStatus) => {
      setStatus(nextStatus);
      // The other tab may have returned the items to the cart.
      if (status === 'inOtherTab' && nextStatus !== status) void viewCart();
    }, logError);
  const onCheck = useEffectEvent(check);
  useEffect(() => {
    if (!isFocused) return undefined;
    onCheck();
    return PENDING_PAYMENTS.subscribe(() => onCheck());
  }, [isFocused]);
  const cancel = () => void cancelPaymentInOtherTab().then(setStatus, logError);
  return { status, check, cancel };
}

const EmptyCart = ({ icon, title, description, button_label }: typeof defaults) => (
  <View style={styles.message}>
    {icon ? (
      <Image source={icon} style={styles.icon} />
    ) : (
      <Illustration name="emptyCart" size={SIZE} />
    )}
    <VelmoraText variant="medium" mediumText center>
      {title}
    </VelmoraText>
    <VelmoraText variant="xxsmall" center>
      {description}
    </VelmoraText>
    <MainButton label={button_label} onPress={goHome} style={styles.button} />
  </View>
);

const styles = StyleSheet.create({
  message: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10, padding: 24 },
  icon: { width: SIZE, height: SIZE },
  button: { alignSelf: 'stretch', marginTop: 14 },
});
