import { useIsFocused } from '@react-navigation/native';
import { type ComponentType, useEffect, useState } from 'react';
import { View } from 'react-native';

import {
  Logo,
  CheckoutHeader,
  GeneralSeperator,
  KeyBoardAwareView,
  Loader,
  LoaderModal,
  Screen,
  useLanguage,
  useCommonStrings,
  WarningSnackbar,
} from '#/components';
import { reportScreen } from '#/core/analytics';
import { EVENT_NAME_SCREEN_VIEW } from '#/core/constants/events';
import { PAYMENT_TYPE_CASHONDELIVERY } from '#/core/constants/payments';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { openSheet } from '#/core/sheets';
import { useAppSelector } from '#/core/store';
import { useScreenName } from '#/platform/focus';
import { SignInPrompt } from '#/screens/account/SignInPrompt';
import { MyCartScreen } from '#/screens/cart/MyCartScreen';
import { EasyEmiPlans } from '#/screens/cart/payLater/EasyEmiPlans';
import { OrderSummary } from '#/screens/cart/summary/OrderSummary';
import { onCheckout } from '#/screens/cart/toCheckout';
import { UnfinishedPaymentBanner } from '#/screens/cart/UnfinishedPaymentBanner';

import { type Checkout, useCheckout } from './useCheckout';
import { PickupDetails } from './delivery/PickupDetails';
import { DeliveryMethodSelect } from './delivery/DeliveryMethodSelect';
import { DeliverySlotSelection } from './delivery/DeliverySlotSelection';
import { ShipTo } from './delivery/ShipTo';
import { CheckoutLineItems } from './lines/CheckoutLineItems';
import { cancelPayment } from './payment/payAndNavigate';
import { PaymentMethodList } from './payment/PaymentMethodList';
import { TovraStrip } from './payment/TovraStrip';
import { VelmoraWallet } from './payment/VelmoraWallet';
import { PlaceOrderBar } from './PlaceOrderBar';
import { AssemblyCharge } from './strips/AssemblyCharge';
import { OffersAbovePayment, OffersBelowPayment } from './strips/Offers';
import { useCheckoutConfig, useCheckoutTexts } from './texts';

type Sections = Record<string, ComponentType<Checkout>>;

/** Shown alone while the order’s address is outside the store’s country. */
const destination: Sections = {
  delivery: DeliveryMethodSelect,
  shipTo: ShipTo,
  collect: PickupDetails,
};

/** The screen’s sections from top to bottom. Each one decides whether to render. */
const sections: Sections = {
  ...destination,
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
  const hasSessionEnded = useSessionEnd();
  const isCartLoading = useAppSelector((state) => state.cart.cartItemsLoading);
  const isFocused = useIsFocused();
  // The cart is cleared behind the order confirmation.
  const isBusy = isFocused && (checkout.payment.isSending || checkout.order.isPlacing);
  if (checkout.cart.items?.length || isBusy) return <FullCheckout {...checkout} />;
  if (hasSessionEnded) return <SignInAgain />;
  if (isCartLoading)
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
  // After a lost response, the cart is closed before the order is confirmed.
  const hasCart = !!checkout.cart.items?.length;
  return (
    <Screen header={<Header />} footer={<PlaceOrderBar {...checkout} />}>
      <View style={hasCart ? { flex: 1 } : { display: 'none' }}>
        <ShippingWarning {...checkout} />
        <EasyEmiPlans atCheckout />
        <KeyBoardAwareView>
          <UnfinishedPaymentBanner />
          {Object.entries(checkout.destination.isAddressAbroad ? destination : sections).map(
            ([key, Section]) => (
              <Section key={key} {...checkout} />
            ),
          )}
        </KeyBoardAwareView>
      </View>
      <LoaderModal
        visible={checkout.isBlocked}
        showLoader={!checkout.order.isPlacing || !hasCart}
        onBack={cancelPayment}
      />
    </Screen>
  );
}

/**
 * Prompts customers to sign in again when their session expires. Their cart is kept in their
 * account.
 */
function useSessionEnd(): boolean {
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  const isFocused = useIsFocused();
  const [wasSignedIn, setSignedIn] = useState(isSignedIn);
  if (isSignedIn && !wasSignedIn) setSignedIn(true);
  const hasEnded = wasSignedIn && !isSignedIn && isFocused;
  useEffect(() => {
    if (hasEnded) openSheet('signIn', { afterSignIn: onCheckout });
  }, [hasEnded]);
  return hasEnded;
}

const signInTexts = {
  en: 'Sign in again to continue your order',
  ar: 'سجّل الدخول مرة أخرى لمتابعة طلبك',
};

const SignInAgain = () => (
  <Screen header={<Header />}>
    <SignInPrompt message={signInTexts[useLanguage()]} afterSignIn={onCheckout} />
  </Screen>
);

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
