import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { isAbroad } from '#/core/address';
import { isPickupCart } from '#/core/cart';
import { PAYMENT_TYPE_FREE } from '#/core/constants/payments';
import { useAppResumeCount } from '#/core/device';
import type { CartOutput, PaymentMethodRecord } from '#/core/records/cart';
import { errorToast } from '#/core/report';
import { goBack, navigate, createScreenCheck } from '#/core/routes';
import { store, useAppSelector } from '#/core/store';
import { setPaymentTypes } from '#/core/store/checkout';
import { device } from '#/platform/device';
import { getAmountToPay } from '#/screens/cart/summary/charges';
import { resolveUnconfirmedOrder } from '#/screens/cart/resolveUnconfirmedOrder';
import { viewCart } from '#/services/cart';
import { getCustomerProfile } from '#/services/customer';

import { useShippingAddress } from './address';
import { switchToHomeDelivery } from './delivery/switchDelivery';
import { getAvailableMethods } from './payment/methods';
import type { GetCard } from './payment/pay';
import { reportPaymentMethodSelected, reportPlaceOrderPress } from './payment/analytics';
import { sendPaymentMethod } from './payment/sendPaymentMethod';
import { toPickupAddress, usePickup } from './pickup/receiver';
import { placeCheckoutOrder } from './placeOrder';
import { hasSameTotalAndSlots, showOrderChangedToast } from './compareOrders';
import { useCheckoutConfig } from './texts';

/** The selected payment method and its progress. */
interface Selection {
  code: string;
  step: 'sending' | 'settled' | 'placing';
}

/** The state and actions of the checkout screen. */
export function useCheckout() {
  const cart = useAppSelector((state) => state.cart.cartData);
  const country = useAppSelector((state) => state.auth.country);
  const isClickAndCollect = isPickupCart(cart);
  const homeAddress = useShippingAddress();
  const pickup = usePickup();
  const address = isClickAndCollect ? pickup && toPickupAddress(pickup, country) : homeAddress;
  const { doNotNavigateToCartIfPlaceOrderUnsuccessFull: staysOnFailure } = useCheckoutConfig();

  // Without the selected method’s charge, which doesn’t affect the other methods’ limits.
  const { toPay: total } = getAmountToPay(cart, { paymentUnSelected: true });
  const paymentContext = { total, country, isClickAndCollect, address };
  const methods = getAvailableMethods(
    usePaymentTypes(cart.availablePaymentMethods),
    paymentContext,
  );
  const isAddressAbroad = !!address && isAbroad(address, country);
  const [selection, setSelection] = useState<Selection>();
  const [previousOrders, setPreviousOrders] = useState<string[]>([]);
  const busy = selection?.step === 'settled' ? undefined : selection?.step;
  const isPaymentLoading = useAppSelector((state) => state.cart.paymentLoading);
  const isBlocked = !!busy || isPaymentLoading;
  // A coupon, the wallet or another tab may have removed the method from the cart.
  const isInCart = busy || cart.paymentMethod?.code === selection?.code;
  const selectedMethod = isInCart
    ? methods.find(({ code }) => code === selection?.code)
    : undefined;

  async function selectMethod(method: PaymentMethodRecord) {
    // Click & collect needs a store first.
    if (isClickAndCollect && !pickup) return navigate('ClickAndCollect');
    const code = method.code ?? '';
    const isStillOpen = createScreenCheck();
    setSelection({ code, step: 'sending' });
    const error = await sendPaymentMethod(code, isClickAndCollect, address);
    if (error === undefined) {
      setSelection({ code, step: 'settled' });
      if (!hasSameTotalAndSlots(store.getState().cart.cartData, cart)) showOrderChangedToast();
      return reportPaymentMethodSelected(code, methods.indexOf(method));
    }
    const isOrdered = await resolveUnconfirmedOrder();
    setSelection(undefined);
    if (isOrdered) return;
    errorToast(error);
    // The free method has no row to press again.
    if (code === PAYMENT_TYPE_FREE && isStillOpen()) goBack();
  }

  async function placeOrder(getCard?: GetCard) {
    if (!selectedMethod || !selection || busy) return;
    if (!address)
      return void (isClickAndCollect ? navigate('ClickAndCollect') : switchToHomeDelivery());
    setSelection({ ...selection, step: 'placing' });
    const email = isClickAndCollect ? pickup?.email : undefined;
    const order = {
      method: selectedMethod,
      isClickAndCollect,
      address,
      email,
      staysOnFailure,
      previousOrders,
    };
    const orderToken = await placeCheckoutOrder(order, getCard);
    if (orderToken) setPreviousOrders([...previousOrders, orderToken]);
    setSelection((latest) => latest && { ...latest, step: 'settled' });
  }

  /** The address for which time slots were last prompted, to prompt only once. */
  const slotsPromptedFor = useRef<string>(undefined);
  /** Submits the selected method’s form, while one is shown. */
  const submitForm = useRef<() => void>(undefined);

  const isFocused = useIsFocused();
  useRefreshOnResume(isFocused && !busy ? cart : undefined);
  if (!isFocused && selection) setSelection(undefined);
  // An empty cart costs nothing either, but can’t be ordered.
  const [firstMethod] = cart.items?.length ? methods : [];
  const freeMethod = firstMethod?.code === PAYMENT_TYPE_FREE ? firstMethod : undefined;
  const isReady = isFocused && !selectedMethod && !busy && !!address && !isAddressAbroad;
  useSelectFreeMethod(isReady ? freeMethod : undefined, selectMethod);

  return {
    cart,
    /** False while another screen is open, such as the payment page. */
    isFocused,
    address,
    /** The last selected store, also for home delivery. */
    pickup,
    isClickAndCollect,
    isAddressAbroad,
    methods,
    isFree: !!freeMethod,
    /** The customer has returned from an unpaid order. */
    isRetry: previousOrders.length > 0,
    selectedMethod,
    selectMethod: (method: PaymentMethodRecord) => void selectMethod(method),
    clearPaymentMethod: () => setSelection(undefined),
    /** Includes the charge of the selected payment method. */
    ...getAmountToPay(cart, { paymentUnSelected: !selectedMethod || busy === 'sending' }),
    canPlaceOrder:
      !!selectedMethod && !isBlocked && (cart.orderCanPlace === true || isClickAndCollect),
    /**
     * Submits the payment form if there is one, which then places the order. Otherwise places it
     * directly.
     */
    submitOrder() {
      reportPlaceOrderPress(selectedMethod?.code ?? '');
      if (submitForm.current) submitForm.current();
      else void placeOrder();
    },
    placeOrder: (getCard: GetCard) => void placeOrder(getCard),
    registerForm(submit: () => void) {
      submitForm.current = submit;
      return () => void (submitForm.current = undefined);
    },
    slotsPromptedFor,
    busy,
    /** The cart is being updated, or the order is being placed. */
    isBlocked,
  };
}

/** Refreshes the cart when the app resumes, and shows a toast if the order has changed. */
function useRefreshOnResume(displayedCart?: Partial<CartOutput>) {
  const resumeCount = useAppResumeCount(0);
  const refreshCart = useEffectEvent(async () => {
    if (!displayedCart?.items?.length) return;
    // The default address may have changed, too.
    if (store.getState().auth.authToken) void getCustomerProfile();
    const { data: cart } = await viewCart();
    if (cart?.items?.length && !hasSameTotalAndSlots(cart, displayedCart)) showOrderChangedToast();
  });
  useEffect(() => {
    if (resumeCount > 0) void refreshCart();
  }, [resumeCount]);
}

/** Selects the free method automatically if there’s nothing left to pay. */
function useSelectFreeMethod(
  freeMethod: PaymentMethodRecord | undefined,
  selectMethod: (method: PaymentMethodRecord) => Promise<void>,
) {
  const selectFreeMethod = useEffectEvent(() => freeMethod && void selectMethod(freeMethod));
  const hasFreeMethod = !!freeMethod;
  useEffect(() => {
    if (!hasFreeMethod) return;
    const timer = setTimeout(selectFreeMethod);
    return () => clearTimeout(timer);
  }, [hasFreeMethod]);
}

export type Checkout = ReturnType<typeof useCheckout>;

/** The methods that this platform supports, in the order configured for the country. */
function usePaymentTypes(availableMethods?: PaymentMethodRecord[] | null): PaymentMethodRecord[] {
  const paymentsOrder = useAppSelector((state) => state.cart.paymentsOrder);
  useEffect(() => {
    const supportedMethods = availableMethods?.filter(
      ({ platform }) => !platform || platform.includes(device.os),
    );
    store.dispatch(setPaymentTypes(supportedMethods ?? []));
  }, [availableMethods, paymentsOrder]);
  return useAppSelector((state) => state.cart.paymentTypes);
}
