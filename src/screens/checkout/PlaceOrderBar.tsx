import { StyleSheet, View } from 'react-native';

import { MainButton, palette, WarningSnackbar } from '#/components';
import { espTransform } from '#/core/format';
import { CartPlaceOrder } from '#/screens/cart/summary/CartPlaceOrder';

import type { Checkout } from './useCheckout';
import { getPaymentMethod } from './payment/methods';
import type { PaymentButtonProps } from './payment/pay';
import { usePlaceOrderTexts } from './texts';

/** The total, the reason if the order can’t be placed, and the button to place it. */
export function PlaceOrderBar({ cart, payment, order, amounts }: Checkout) {
  const { selectedMethod } = payment;
  const { toPay, before, youSaved } = amounts;
  const texts = usePlaceOrderTexts();
  const { Button = PlaceOrderButton } = (selectedMethod && getPaymentMethod(selectedMethod)) ?? {};
  const blockedReason = cart.orderCanPlace === false && cart.orderCantPlaceReason;
  return (
    <>
      {blockedReason ? <WarningSnackbar message={blockedReason} /> : null}
      <View style={styles.bar}>
        {!!cart.items?.length && (
          <CartPlaceOrder
            header={texts.header}
            subLabel={texts.subLabel}
            currencyCode={cart.countryInfo?.currency ?? ''}
            subTotal={espTransform(before, { atCheckout: true })}
            subTotalWithDiscount={espTransform(toPay, { atCheckout: true })}
            youSaved={youSaved}
          />
        )}
        {Button && (
          <Button
            canPlaceOrder={order.canPlaceOrder}
            isPlacing={order.isPlacing}
            onPress={order.submit}
          />
        )}
      </View>
    </>
  );
}

function PlaceOrderButton({ canPlaceOrder, isPlacing, onPress }: PaymentButtonProps) {
  const { buttonLabel } = usePlaceOrderTexts();
  return (
    <MainButton
      label={buttonLabel}
      disabled={!canPlaceOrder}
      processing={isPlacing}
      onPress={onPress}
      backgroundColor={canPlaceOrder || isPlacing ? palette.black : palette.grey_9}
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
