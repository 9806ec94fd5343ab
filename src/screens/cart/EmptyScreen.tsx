import { StyleSheet, View } from 'react-native';

import { CartHeader, MainButton, VelmoraText } from '#/components';
import { Illustration } from '#/components/illustration/Illustration';
import { MY_CART_EMPTY_SCREEN } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { goHome } from '#/core/routes';
import { useTexts } from '#/core/settings';
import { Image } from '#/platform/image';

const defaults = {
  header_label: 'My Cart',
  title: 'Your cart is empty',
  description: 'Find something that makes your home feel more like you.',
  button_label: 'START SHOPPING',
  /** The address of a drawing that replaces the app's own. */
  icon: '',
};
const SIZE = 250;

/** The cart of a shopper who has put nothing into it. */
export function EmptyScreen() {
  const texts = useTexts(SCREEN_NAME_MY_CART, MY_CART_EMPTY_SCREEN, defaults);
  return (
    <>
      <CartHeader label={texts.header_label} isEmptyCartHeader fromCart />
      <View style={styles.message}>
        {texts.icon ? (
          <Image source={texts.icon} style={styles.icon} />
        ) : (
          <Illustration name="emptyCart" size={SIZE} />
        )}
        <VelmoraText variant="medium" mediumText center>
          {texts.title}
        </VelmoraText>
        <VelmoraText variant="xxsmall" center>
          {texts.description}
        </VelmoraText>
        <MainButton label={texts.button_label} onPress={goHome} style={styles.button} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  message: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10, padding: 24 },
  icon: { width: SIZE, height: SIZE },
  button: { alignSelf: 'stretch', marginTop: 14 },
});
