import { StyleSheet, View } from 'react-native';

import { CartHeader, Loader, MainButton, TransparantButton, VelmoraText } from '#/components';
import { Illustration } from '#/components/illustration/Illustration';
import { MY_CART_EMPTY_SCREEN } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { goHome } from '#/core/routes';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { Image } from '#/platform/image';
import { SignInPrompt } from '#/screens/account/SignInPrompt';

import { UnfinishedPayment } from './UnfinishedPayment';
import { useUnfinishedPayment } from './useUnfinishedPayment';

const defaults = {
  header_label: 'My Cart',
  title: 'Your cart is empty',
  description: 'Find something that feels like home.',
  button_label: 'START SHOPPING',
  /** The URL of an image that replaces the app’s illustration. */
  icon: '',
};
const SIZE = 250;

/** Displayed if there are no items: the cart is empty, a payment is unfinished or the session expired. */
export function EmptyScreen() {
  const texts = useTexts(SCREEN_NAME_MY_CART, MY_CART_EMPTY_SCREEN, defaults);
  const { status, isRestoring, restore } = useUnfinishedPayment();
  const isSessionExpired = useAppSelector((state) => state.auth.isSessionExpired);

  const isUnfinished = status === 'unknown';
  const isEmpty = !isUnfinished && !isSessionExpired && status !== 'checking';
  return (
    <>
      <CartHeader label={texts.header_label} isEmptyCartHeader={isEmpty} fromCart />
      {isUnfinished && (
        <View style={styles.message}>
          <UnfinishedPayment isRestoring={isRestoring} onRestore={restore} />
          <TransparantButton
            buttonLabel={texts.button_label}
            onPress={goHome}
            extraStyle={styles.button}
          />
        </View>
      )}
      {!isUnfinished && isSessionExpired && <SignInPrompt />}
      {isEmpty && <EmptyCart {...texts} />}
      {status === 'checking' && !isSessionExpired && <Loader />}
    </>
  );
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
