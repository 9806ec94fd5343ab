import { StyleSheet, View } from 'react-native';

import { palette, Touchable, VelmoraText, WarningSnackbar } from '#/components';
import { MY_CART_CHECKOUT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { espTransform } from '#/core/format';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { Sections, checkoutBarSections } from './sections';
import { CartPlaceOrder } from './summary/CartPlaceOrder';
import { getAmountToPay } from './summary/charges';
import { onCheckout } from './toCheckout';

const defaults = {
  header: 'Total',
  subLabel: 'You saved',
  buttonLabel: 'CHECKOUT',
  outOfStockMessage: 'Few products are in out of stock. Please remove from the cart',
};

/** Stays in view below the cart, with the total and the checkout button. */
export function CheckoutBar() {
  const texts = useTexts(SCREEN_NAME_MY_CART, MY_CART_CHECKOUT, defaults);
  const cart = useAppSelector((state) => state.cart.cartData);
  const isSoldOut = cart.items?.some(({ product }) => product?.inventoryStock?.inStock === false);
  return (
    <View style={styles.bar}>
      <Sections sections={checkoutBarSections} />
      <Total header={texts.header} subLabel={texts.subLabel} />
      <Touchable
        label={texts.buttonLabel}
        disabled={isSoldOut}
        onPress={onCheckout}
        style={[styles.button, isSoldOut && styles.disabled]}
      >
        <VelmoraText variant="small" bold center color={palette.white}>
          {texts.buttonLabel}
        </VelmoraText>
      </Touchable>
      {isSoldOut && <WarningSnackbar message={texts.outOfStockMessage} />}
    </View>
  );
}

function Total(texts: { header: string; subLabel: string }) {
  const cart = useAppSelector((state) => state.cart.cartData);
  const { toPay, before, youSaved } = getAmountToPay(cart, { isFromCart: true });
  return (
    <View style={styles.total}>
      <CartPlaceOrder
        {...texts}
        currencyCode={cart.countryInfo?.currency ?? ''}
        subTotal={espTransform(before, { atCheckout: true })}
        subTotalWithDiscount={espTransform(toPay, { atCheckout: true })}
        youSaved={youSaved}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    backgroundColor: palette.white,
    shadowColor: '#000',
    shadowOffset: { width: 0, height: -2 },
    shadowOpacity: 0.1,
    shadowRadius: 4,
    elevation: 8,
  },
  total: { paddingTop: 10, paddingHorizontal: '5%' },
  button: {
    width: '90%',
    minHeight: 52,
    alignSelf: 'center',
    justifyContent: 'center',
    marginVertical: 10,
    borderRadius: 5,
    borderWidth: 1,
    borderColor: palette.black,
    backgroundColor: palette.black,
  },
  disabled: { backgroundColor: palette.grey_9, borderColor: palette.grey_9 },
});
