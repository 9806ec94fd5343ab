import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { isAbroad } from '#/core/address';
import { isPickupCart } from '#/core/cart';
import { useAppResumeCount } from '#/core/device';
import type { CartOutput, PaymentMethodRecord } from '#/core/records/cart';
import { navigate, useParams } from '#/core/routes';
import { store, useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import { getAmountToPay } from '#/screens/cart/summary/charges';
import { viewCart } from '#/services/cart';
import { getCustomerProfile } from '#/services/customer';

import { useShippingAddress } from './address';
import { hasSameTotalAndSlots, showOrderChangedToast } from './compareOrders';
import { switchToHomeDelivery } from './delivery/switchDelivery';
import { reportPlaceOrderPress } from './payment/analytics';
import type { GetCard } from './payment/pay';
import { usePaymentSelection } from './payment/usePaymentSelection';
import { toPickupAddress, usePickup } from './pickup/receiver';
import { placeCheckoutOrder } from './placeOrder';
import { useCheckoutConfig } from './texts';

/** The state and actions of the checkout screen. */
export function useCheckout() {
  const cart = useAppSelector((state) => state.cart.cartData);
  const destination = useDestination(cart);
  const { isPlacing, lastPaymentMethod, placeOrder } = useOrderPlacement(destination);
  const payment = usePaymentSelection(cart, destination, isPlacing, lastPaymentMethod);
  const { selectedMethod, isSending } = payment;
  const isCartLoading = useAppSelector((state) => state.cart.paymentLoading);
  const isBlocked = isSending || isPlacing || isCartLoading;
  const isFocused = useIsFocused();
  useRefreshOnResume(isFocused && !isSending && !isPlacing ? cart : undefined);

  /** The address for which time slots were last prompted, to prompt only once. */
  const slotsPromptedFor = useRef<string>(undefined);
  /** Submits the selected method’s form, while one is shown. */
  const submitForm = useRef<() => void>(undefined);

  async function submitOrder(getCard?: GetCard) {
    const { isClickAndCollect, address } = destination;
    if (!address)
      return void (isClickAndCollect ? navigate('ClickAndCollect') : switchToHomeDelivery());
    const method = selectedMethod ?? (await payment.selectFreeMethod());
    if (method) placeOrder(method, getCard);
  }

  return {
    cart,
    destination,
    payment,
    order: {
      canPlaceOrder:
        (!!selectedMethod || payment.needsFreeMethod) &&
        !isBlocked &&
        !destination.isAddressAbroad &&
        (cart.orderCanPlace === true || destination.isClickAndCollect),
      isPlacing,
      /** An order was placed from this screen before, and not paid. */
      isRetry: !!lastPaymentMethod,
      /** Called by the payment form once it’s valid. */
      placeOrder: (getCard: GetCard) => void submitOrder(getCard),
      registerForm(submit: () => void) {
        submitForm.current = submit;
        return () => void (submitForm.current = undefined);
      },
      /** Submits the payment form if there is one, and places the order. */
      submit() {
        reportPlaceOrderPress(selectedMethod?.code ?? '');
        if (submitForm.current) submitForm.current();
        else void submitOrder();
      },
    },
    /** Includes the charge of the selected payment method. */
    amounts: getAmountToPay(cart, { paymentUnSelected: !selectedMethod || isSending }),
    slotsPromptedFor,
    /** The cart is being updated, or the order is being placed. */
    isBlocked,
  };
}

export type Checkout = ReturnType<typeof useCheckout>;

function useOrderPlacement({ isClickAndCollect, pickup, address }: Destination) {
  const { doNotNavigateToCartIfPlaceOrderUnsuccessFull: staysOnFailure } = useCheckoutConfig();
  const navigation = useNavigation();
  // Browsers keep params while the customer is on a payment page.
  const { lastPaymentMethod } = useParams<'Checkout'>();
  const [isPlacing, placeOrder] = useAsyncAction(
    async (method: PaymentMethodRecord, getCard?: GetCard) => {
      if (!address) return;
      const email = isClickAndCollect ? pickup?.email : undefined;
      const onPlaced = () => navigation.setParams({ lastPaymentMethod: method.code });
      const isRetry = !!lastPaymentMethod;
      const order = { method, isClickAndCollect, address, email, staysOnFailure, isRetry };
      await placeCheckoutOrder({ ...order, onPlaced }, getCard);
    },
  );
  return { isPlacing, lastPaymentMethod, placeOrder };
}

function useDestination(cart: Partial<CartOutput>) {
  const country = useAppSelector((state) => state.auth.country);
  const isClickAndCollect = isPickupCart(cart);
  const { pickup, isLoading } = usePickup();
  const pickupAddress = pickup && !isLoading ? toPickupAddress(pickup, country) : undefined;
  const homeAddress = useShippingAddress();
  const address = isClickAndCollect ? pickupAddress : homeAddress;
  return {
    isClickAndCollect,
    /** The last selected store, also for home delivery. */
    pickup,
    /** The home address, or that of the pickup store. */
    address,
    isAddressAbroad: !!address && isAbroad(address, country),
  };
}

export type Destination = ReturnType<typeof useDestination>;

/** Refreshes the cart when the app resumes, and shows a toast if the order has changed. */
function useRefreshOnResume(displayedCart?: Partial<CartOutput>) {
  const resumeCount = useAppResumeCount(0);
  const refreshCart = useEffectEvent(async () => {
    if (!displayedCart?.items?.length) return;
    // The default address may have changed, too.
    if (store.getState().auth.authToken) void getCustomerProfile();
    await viewCart();
    const { cartData } = store.getState().cart;
    if (cartData.items?.length && !hasSameTotalAndSlots(cartData, displayedCart))
      showOrderChangedToast();
  });
  useEffect(() => {
    if (resumeCount > 0) void refreshCart();
  }, [resumeCount]);
}
