import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CartHeader, Loader, MainButton, useLanguage, VelmoraText } from '#/components';
import { Illustration } from '#/components/illustration/Illustration';
import { MY_CART_EMPTY_SCREEN } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { ORDER_PAYMENTS } from '#/core/constants/storageKeys';
import { errorToast, logError } from '#/core/report';
import { goHome } from '#/core/routes';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import { Image } from '#/platform/image';
import { SignInPrompt } from '#/screens/account/SignInPrompt';
import type { PaymentStatus } from '#/services/payments/settle';

import { checkUnfinishedPayment, restoreUnfinishedOrder } from './resolvePayment';
import { UnfinishedPayment } from './UnfinishedPayment';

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

/** Displayed if there are no items: the cart is empty, a payment is unfinished or the session expired. */
export function EmptyScreen() {
  const texts = useTexts(SCREEN_NAME_MY_CART, MY_CART_EMPTY_SCREEN, defaults);
  const { status, isRestoring, restore } = useUnfinishedPayment();
  const isSessionExpired = useAppSelector((state) => state.auth.isSessionExpired);
  const language = useLanguage();

  const isUnfinished = status === 'unknown';
  const isEmpty = !isUnfinished && !isSessionExpired && status !== 'checking';
  return (
    <>
      <CartHeader label={texts.header_label} isEmptyCartHeader={isEmpty} fromCart />
      {isUnfinished && (
        <UnfinishedPayment
          isRestoring={isRestoring}
          onRestore={restore}
          shopLabel={texts.button_label}
        />
      )}
      {!isUnfinished && isSessionExpired && <SignInPrompt message={sessionExpired[language]} />}
      {isEmpty && <EmptyCart {...texts} />}
      {status === 'checking' && !isSessionExpired && <Loader />}
    </>
  );
}

/** Only checks while the cart is focused, as a screen in front of it may be handling the payment. */
function useUnfinishedPayment() {
  const isFocused = useIsFocused();
  const [status, setStatus] = useState<PaymentStatus | 'checking' | undefined>('checking');

  useEffect(() => {
    if (!isFocused) return undefined;
    const check = () => void checkUnfinishedPayment().then(setStatus, logError);
    check();
    return ORDER_PAYMENTS.subscribe(check);
  }, [isFocused]);

  const [isRestoring, restore] = useAsyncAction(async () => {
    if ((await restoreUnfinishedOrder()) === 'unknown') errorToast();
    setStatus(await checkUnfinishedPayment());
  });
  return { status, isRestoring, restore };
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
