import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CartHeader, MainButton, useLanguage, VelmoraText } from '#/components';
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
import { type PendingPaymentStatus, resolvePendingPayments } from './resolvePayment';

const defaults = {
  header_label: 'My Cart',
  title: 'Your cart is empty',
  description: 'Find something that makes your home feel more like you.',
  button_label: 'START SHOPPING',
  /** The address of a drawing that replaces the app's own. */
  icon: '',
};
const SIZE = 250;

const signInAgain = {
  en: 'You’ve been signed out. Sign in again to see your cart.',
  ar: 'تم تسجيل خروجك. سجّل الدخول مرة أخرى لرؤية سلتك.',
};

/** The cart of a shopper who has put nothing into it, or whose goods are elsewhere. */
export function EmptyScreen() {
  const texts = useTexts(SCREEN_NAME_MY_CART, MY_CART_EMPTY_SCREEN, defaults);
  const { end, ask } = useLeftPayment();
  const hasSessionEnded = useAppSelector((state) => state.auth.isSessionExpired);
  const language = useLanguage();

  const isElsewhere = end === 'unknown' || end === 'elsewhere';
  const isEmpty = !isElsewhere && !hasSessionEnded;
  return (
    <>
      <CartHeader label={texts.header_label} isEmptyCartHeader={isEmpty} fromCart />
      {isElsewhere && <PendingPaymentNotice reason={end} onRetry={ask} />}
      {!isElsewhere && hasSessionEnded && <SignInPrompt message={signInAgain[language]} />}
      {isEmpty && <Nothing {...texts} />}
    </>
  );
}

/** Asks only while the cart is in view: in front of it the payment may still be going on. */
function useLeftPayment() {
  const isFocused = useIsFocused();
  const [end, setEnd] = useState<PendingPaymentStatus>();

  const ask = () =>
    void resolvePendingPayments().then((next) => {
      setEnd(next);
      // The other tab may have given the goods back.
      if (end === 'elsewhere' && next !== end) void viewCart();
    }, logError);
  const askAgain = useEffectEvent(ask);
  useEffect(() => {
    if (!isFocused) return undefined;
    askAgain();
    return PENDING_PAYMENTS.subscribe(() => askAgain());
  }, [isFocused]);
  return { end, ask };
}

const Nothing = ({ icon, title, description, button_label }: typeof defaults) => (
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
