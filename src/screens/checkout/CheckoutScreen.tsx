import { type ComponentType, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  Brand,
  CheckoutHeader,
  GeneralSeperator,
  LoaderModal,
  MainButton,
  palette,
  WarningSnackbar,
} from '#/components';
import { Analytics_Events } from '#/core/analytics';
import { PAYMENT_TYPE_CASHONDELIVERY } from '#/core/constants/payments';
import { EVENT_NAME_SCREEN_VIEW } from '#/core/constants/events';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { espTransform } from '#/core/format';
import { store, useAppSelector } from '#/core/store';
import { RedeemableBlock } from '#/screens/cart/offers/RedeemableBlock';
import { CartPlaceOrder } from '#/screens/cart/summary/CartPlaceOrder';
import { MyCartScreen } from '#/screens/cart/MyCartScreen';
import { amountToPay } from '#/screens/cart/summary/charges';
import { OrderSummary } from '#/screens/cart/summary/OrderSummary';

import { type Checkout, useCheckout } from './checkout';
import { DeliveryContainer } from './delivery/DeliveryContainer';
import { DeliverySlotSelection } from './delivery/DeliverySlotSelection';
import { ShipTo } from './delivery/ShipTo';
import { PaymentRows } from './payment/PaymentRows';
import { TovraStrip } from './payment/TovraStrip';
import { VelmoraWallet } from './payment/WalletStrip';
import { useCheckoutSwitches, useCheckoutTexts, usePlaceOrderTexts } from './texts';

/** What stands on the page, from top to bottom. Each part shows itself when it has something to say. */
const sections: Record<string, ComponentType<Checkout>> = {
  delivery: DeliveryContainer,
  shipTo: ShipTo,
  coupons: Coupons,
  slots: DeliverySlotSelection,
  points: TovraStrip,
  wallet: VelmoraWallet,
  payment: PaymentRows,
  summary: Summary,
};

/** The last look before the order is placed; every choice goes to the cart at once. */
export function CheckoutScreen() {
  const checkout = useCheckout();
  const isEmpty = !checkout.cart.items?.length;
  // After a reload, or on the way back from an order, there may be nothing to check out.
  return isEmpty && !checkout.busy ? <MyCartScreen /> : <FullCheckout {...checkout} />;
}

function FullCheckout(checkout: Checkout) {
  const isPaymentBusy = useAppSelector((state) => state.cart.paymentLoading);
  const { top } = useSafeAreaInsets();
  useEffect(reportView, []);
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <CheckoutHeader mainIcon={<Brand />} hasBackButton />
      <ShippingWarning {...checkout} />
      <ScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
        {Object.entries(sections).map(([key, Section]) => (
          <Section key={key} {...checkout} />
        ))}
      </ScrollView>
      <PlaceOrderBar {...checkout} />
      <LoaderModal
        visible={!!checkout.busy || isPaymentBusy}
        showLoader={checkout.busy !== 'placing'}
      />
    </View>
  );
}

function reportView() {
  const { country, language } = store.getState().auth;
  const params = { screen_name: SCREEN_NAME_CHECKOUT, country, language };
  Analytics_Events({ eventName: EVENT_NAME_SCREEN_VIEW, params });
}

function ShippingWarning({ cart, chosen, isClickAndCollect }: Checkout) {
  const { shippingChargeswarningMessage } = useCheckoutTexts();
  const { showShippingChargeWarning } = useCheckoutSwitches();
  const isFree = Number(cart.minimumShippingFreeValue) - Number(cart.grandTotal) <= 0;
  if (!showShippingChargeWarning || isFree || isClickAndCollect || chosen) return null;
  return <WarningSnackbar message={shippingChargeswarningMessage} />;
}

function Coupons() {
  const { couponCodeConfigCheckout } = useCheckoutSwitches();
  const country = useAppSelector((state) => state.auth.country);
  return couponCodeConfigCheckout[country] ? <RedeemableBlock type="coupons" /> : null;
}

const isCash = ({ cart, chosen }: Checkout) =>
  (chosen?.code ?? cart.paymentMethod?.code) === PAYMENT_TYPE_CASHONDELIVERY;

function Summary(checkout: Checkout) {
  return (
    <>
      <GeneralSeperator />
      <OrderSummary
        paymentUnSelected={!checkout.chosen}
        isCashonDelivery={isCash(checkout)}
        hideShippingAndHandlingFee={checkout.isClickAndCollect}
      />
    </>
  );
}

/** What is to be paid, why it cannot be ordered yet, and the button that orders. */
function PlaceOrderBar({ cart, chosen, busy, canPlace, placeOrder }: Checkout) {
  const texts = usePlaceOrderTexts();
  const { bottom } = useSafeAreaInsets();
  const { toPay, before, youSaved } = amountToPay(cart, {
    paymentUnSelected: !chosen || busy === 'choosing',
  });
  const obstacle = cart.orderCanPlace === false && cart.orderCantPlaceReason;
  return (
    <View style={{ paddingBottom: bottom }}>
      {obstacle ? <WarningSnackbar message={obstacle} /> : null}
      <View style={styles.bar}>
        <CartPlaceOrder
          header={texts.header}
          subLabel={texts.subLabel}
          currencyCode={cart.countryInfo?.currency ?? ''}
          subTotal={espTransform(before, { atCheckout: true })}
          subTotalWithDiscount={espTransform(toPay, { atCheckout: true })}
          youSaved={youSaved}
        />
        <MainButton
          label={texts.buttonLabel}
          disabled={!canPlace}
          processing={busy === 'placing'}
          onPress={placeOrder}
          backgroundColor={canPlace || busy === 'placing' ? palette.black : palette.grey_9}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.white },
  bar: {
    gap: 10,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderTopWidth: 1,
    borderColor: palette.grey_3,
    backgroundColor: palette.white,
  },
});
