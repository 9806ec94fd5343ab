import { StyleSheet, View } from 'react-native';

import { MainButton, palette, WarningSnackbar } from '#/components';
import { espTransform } from '#/core/format';
import { CartPlaceOrder } from '#/screens/cart/summary/CartPlaceOrder';

import type { Checkout } from './checkout';
import { getPaymentMethod } from './payment/methods';
import { usePlaceOrderTexts } from './texts';

/** The total, the reason if the order can’t be placed, and the button to place it. */
export function PlaceOrderBar(checkout: Checkout) {
  const { cart, selectedMethod, toPay, before, youSaved } = checkout;
  const texts = usePlaceOrderTexts();
  const { Button = PlaceOrderButton } = (selectedMethod && getPaymentMethod(selectedMethod)) ?? {};
  const blockedReason = cart.orderCanPlace === false && cart.orderCantPlaceReason;
  return (
    <>
      {blockedReason ? <WarningSnackbar message={blockedReason} /> : null}
      <View style={styles.bar}>
        <CartPlaceOrder
          header={texts.header}
          subLabel={texts.subLabel}
          currencyCode={cart.countryInfo?.currency ?? ''}
          subTotal={espTransform(before, { atCheckout: true })}
          subTotalWithDiscount={espTransform(toPay, { atCheckout: true })}
          youSaved={youSaved}
        />
        {Button && <Button {...checkout} />}
      </View>
    </>
  );
}

function PlaceOrderButton({ canPlaceOrder, busy, submitOrder }: Checkout) {
  const { buttonLabel } = usePlaceOrderTexts();
  return (
    <MainButton
      label={buttonLabel}
      disabled={!canPlaceOrder}
      processing={busy === 'placing'}
      onPress={submitOrder}
      backgroundColor={canPlaceOrder || busy === 'placing' ? palette.black : palette.grey_9}
    />
  );
}

const styles = StyleSheet.create({
  bar: {
    gap: 10,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderTopWidth: 1,
    borderColor: palette.grey_3,
    backgroundColor: palette.white,
  },
});
