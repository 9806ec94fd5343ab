import { useIsFocused } from '@react-navigation/native';
import { type ComponentType, useEffect } from 'react';

import {
  Logo,
  CheckoutHeader,
  GeneralSeperator,
  KeyBoardAwareView,
  Loader,
  LoaderModal,
  Screen,
  useCommonStrings,
  WarningSnackbar,
} from '#/components';
import { reportScreen } from '#/core/analytics';
import { EVENT_NAME_SCREEN_VIEW } from '#/core/constants/events';
import { PAYMENT_TYPE_CASHONDELIVERY } from '#/core/constants/payments';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { useAppSelector } from '#/core/store';
import { useScreenName } from '#/platform/focus';
import { MyCartScreen } from '#/screens/cart/MyCartScreen';
import { EasyEmiPlans } from '#/screens/cart/payLater/EasyEmiPlans';
import { OrderSummary } from '#/screens/cart/summary/OrderSummary';
import { UnfinishedPaymentBanner } from '#/screens/cart/UnfinishedPaymentBanner';

import { type Checkout, useCheckout } from './useCheckout';
import { PickupDetails } from './delivery/PickupDetails';
import { DeliveryMethodSelect } from './delivery/DeliveryMethodSelect';
import { DeliverySlotSelection } from './delivery/DeliverySlotSelection';
import { ShipTo } from './delivery/ShipTo';
import { CheckoutLineItems } from './lines/CheckoutLineItems';
import { PaymentMethodList } from './payment/PaymentMethodList';
import { TovraStrip } from './payment/TovraStrip';
import { VelmoraWallet } from './payment/VelmoraWallet';
import { PlaceOrderBar } from './PlaceOrderBar';
import { AssemblyCharge } from './strips/AssemblyCharge';
import { OffersAbovePayment, OffersBelowPayment } from './strips/Offers';
import { useCheckoutConfig, useCheckoutTexts } from './texts';

/** The screen’s sections from top to bottom. Each one decides whether to render. */
const sections: Record<string, ComponentType<Checkout>> = {
  delivery: DeliveryMethodSelect,
  shipTo: ShipTo,
  collect: PickupDetails,
  assembly: AssemblyCharge,
  offersAbovePayment: OffersAbovePayment,
  slots: DeliverySlotSelection,
  points: TovraStrip,
  wallet: VelmoraWallet,
  payment: PaymentMethodList,
  offersBelowPayment: OffersBelowPayment,
  lines: CheckoutLineItems,
  summary: Summary,
};

/** Every selection on this screen is saved to the cart immediately. */
export function CheckoutScreen() {
  const checkout = useCheckout();
  const isCartLoading = useAppSelector((state) => state.cart.cartItemsLoading);
  const isFocused = useIsFocused();
  if (checkout.cart.items?.length) return <FullCheckout {...checkout} />;
  if (isCartLoading || checkout.order.isPlacing)
    return (
      <Screen header={<Header />}>
        <Loader />
      </Screen>
    );
  // Don’t show the empty cart behind the order confirmation.
  return isFocused ? <MyCartScreen /> : null;
}

function Header() {
  useScreenName(useCommonStrings().checkout);
  return <CheckoutHeader mainIcon={<Logo />} hasBackButton />;
}

function FullCheckout(checkout: Checkout) {
  useEffect(() => reportScreen(EVENT_NAME_SCREEN_VIEW, SCREEN_NAME_CHECKOUT), []);
  return (
    <Screen header={<Header />} footer={<PlaceOrderBar {...checkout} />}>
      <ShippingWarning {...checkout} />
      <EasyEmiPlans atCheckout />
      <KeyBoardAwareView>
        <UnfinishedPaymentBanner />
        {Object.entries(sections).map(([key, Section]) => (
          <Section key={key} {...checkout} />
        ))}
      </KeyBoardAwareView>
      <LoaderModal visible={checkout.isBlocked} showLoader={!checkout.order.isPlacing} />
    </Screen>
  );
}

function ShippingWarning({ cart, payment, destination }: Checkout) {
  const { shippingChargeswarningMessage } = useCheckoutTexts();
  const { showShippingChargeWarning } = useCheckoutConfig();
  const isFree = Number(cart.minimumShippingFreeValue) - Number(cart.grandTotal) <= 0;
  if (
    !showShippingChargeWarning ||
    isFree ||
    destination.isClickAndCollect ||
    payment.selectedMethod
  )
    return null;
  return <WarningSnackbar message={shippingChargeswarningMessage} />;
}

function Summary({ cart, payment: { selectedMethod }, destination }: Checkout) {
  const method = selectedMethod?.code ?? cart.paymentMethod?.code;
  return (
    <>
      <GeneralSeperator />
      <OrderSummary
        paymentUnSelected={!selectedMethod}
        isCashonDelivery={method === PAYMENT_TYPE_CASHONDELIVERY}
        hideShippingAndHandlingFee={destination.isClickAndCollect}
      />
    </>
  );
}
