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
import { pickupAddress, usePickup } from './pickup/receiver';
import { placeCheckoutOrder } from './placeOrder';
import { hasSameTotalAndSlots, showOrderChangedToast } from './compareOrders';
import { useCheckoutConfig } from './texts';

/** The method that the shopper has pressed, and how far it has come. */
interface Choice {
  code: string;
  step: 'sending' | 'settled' | 'placing';
}

/** What the shopper has chosen so far, and what can be done with it. */
export function useCheckout() {
  const cart = useAppSelector((state) => state.cart.cartData);
  const country = useAppSelector((state) => state.auth.country);
  const isClickAndCollect = isPickupCart(cart);
  const home = useShippingAddress();
  const pickup = usePickup();
  const address = isClickAndCollect ? pickup && pickupAddress(pickup, country) : home;
  const { doNotNavigateToCartIfPlaceOrderUnsuccessFull: staysOnFailure } = useCheckoutConfig();

  // What the present way to pay costs does not decide about the others.
  const { toPay: total } = getAmountToPay(cart, { paymentUnSelected: true });
  const order = { total, country, isClickAndCollect, address };
  const methods = getAvailableMethods(usePaymentTypes(cart.availablePaymentMethods), order);
  const isAddressAbroad = !!address && isAbroad(address, country);
  const [choice, setChoice] = useState<Choice>();
  const [previousOrders, setPreviousOrders] = useState<string[]>([]);
  const busy = choice?.step === 'settled' ? undefined : choice?.step;
  const isPaymentLoading = useAppSelector((state) => state.cart.paymentLoading);
  const isBlocked = !!busy || isPaymentLoading;
  // A coupon, the wallet or another tab may have taken the method from the cart.
  const isInCart = busy || cart.paymentMethod?.code === choice?.code;
  const chosen = isInCart ? methods.find(({ code }) => code === choice?.code) : undefined;

  async function choose(method: PaymentMethodRecord) {
    // Without a store there is nobody to hand the order out.
    if (isClickAndCollect && !pickup) return navigate('ClickAndCollect');
    const code = method.code ?? '';
    const isStillHere = createScreenCheck();
    setChoice({ code, step: 'sending' });
    const error = await sendPaymentMethod(code, isClickAndCollect, address);
    if (error === undefined) {
      setChoice({ code, step: 'settled' });
      if (!hasSameTotalAndSlots(store.getState().cart.cartData, cart)) showOrderChangedToast();
      return reportPaymentMethodSelected(code, methods.indexOf(method));
    }
    const isOrdered = await resolveUnconfirmedOrder();
    setChoice(undefined);
    if (isOrdered) return;
    errorToast(error);
    // There is no row to press again.
    if (code === PAYMENT_TYPE_FREE && isStillHere()) goBack();
  }

  async function placeOrder(getCard?: GetCard) {
    if (!chosen || !choice || busy) return;
    // An order only goes where the screen says.
    if (!address)
      return void (isClickAndCollect ? navigate('ClickAndCollect') : switchToHomeDelivery());
    setChoice({ ...choice, step: 'placing' });
    const email = isClickAndCollect ? pickup?.email : undefined;
    const wishes = {
      method: chosen,
      isClickAndCollect,
      address,
      email,
      staysOnFailure,
      previousOrders,
    };
    const placed = await placeCheckoutOrder(wishes, getCard);
    if (placed) setPreviousOrders([...previousOrders, placed]);
    setChoice((latest) => latest && { ...latest, step: 'settled' });
  }

  /** Where the order was to go when its times were last asked for: who skipped them is left alone. */
  const timesAskedFor = useRef<string>(undefined);
  /** What is asked about the chosen method, while its form is shown. */
  const submitForm = useRef<() => void>(undefined);

  const isFocused = useIsFocused();
  useChangeWhileAway(isFocused && !busy ? cart : undefined);
  if (!isFocused && choice) setChoice(undefined);
  // A cart without goods costs nothing, but cannot be ordered.
  const [first] = cart.items?.length ? methods : [];
  const free = first?.code === PAYMENT_TYPE_FREE ? first : undefined;
  const isReady = isFocused && !chosen && !busy && !!address && !isAddressAbroad;
  useFreeOrder(isReady ? free : undefined, choose);

  return {
    cart,
    /** Nothing lies above the checkout, such as the page of a payment. */
    isFocused,
    address,
    /** The store that was chosen last, also while the order goes home. */
    pickup,
    isClickAndCollect,
    isAddressAbroad,
    methods,
    isFree: !!free,
    /** The shopper has ordered from here before, and comes back without having paid. */
    isRetry: previousOrders.length > 0,
    chosen,
    choose: (method: PaymentMethodRecord) => void choose(method),
    clearPaymentMethod: () => setChoice(undefined),
    /** What is left to pay; what a way of paying costs counts once it is chosen. */
    ...getAmountToPay(cart, { paymentUnSelected: !chosen || busy === 'sending' }),
    canPlaceOrder: !!chosen && !isBlocked && (cart.orderCanPlace === true || isClickAndCollect),
    /** The press of the button: a form has to be right first, and then places the order itself. */
    order() {
      reportPlaceOrderPress(chosen?.code ?? '');
      if (submitForm.current) submitForm.current();
      else void placeOrder();
    },
    placeOrder: (getCard: GetCard) => void placeOrder(getCard),
    registerForm(submit: () => void) {
      submitForm.current = submit;
      return () => void (submitForm.current = undefined);
    },
    slotsPromptedFor: timesAskedFor,
    busy,
    /** Nothing can be pressed until the cart has taken the last choice, or the order is placed. */
    isBlocked,
  };
}

/** Who comes back to the app finds the cart as it is by now, and is told when it was another. */
function useChangeWhileAway(shown?: Partial<CartOutput>) {
  const returns = useAppResumeCount(0);
  const look = useEffectEvent(async () => {
    if (!shown?.items?.length) return;
    // Another address may have been chosen, too.
    if (store.getState().auth.authToken) void getCustomerProfile();
    const { data: cart } = await viewCart();
    if (cart?.items?.length && !hasSameTotalAndSlots(cart, shown)) showOrderChangedToast();
  });
  useEffect(() => {
    if (returns > 0) void look();
  }, [returns]);
}

/** Where nothing is left to pay, the one way to order chooses itself. */
function useFreeOrder(
  free: PaymentMethodRecord | undefined,
  choose: (method: PaymentMethodRecord) => Promise<void>,
) {
  const chooseFree = useEffectEvent(() => free && void choose(free));
  const isWanted = !!free;
  useEffect(() => {
    if (!isWanted) return;
    const timer = setTimeout(chooseFree);
    return () => clearTimeout(timer);
  }, [isWanted]);
}

export type Checkout = ReturnType<typeof useCheckout>;

/** The methods of this kind of phone, in the order of the store country. */
function usePaymentTypes(offered?: PaymentMethodRecord[] | null): PaymentMethodRecord[] {
  const paymentsOrder = useAppSelector((state) => state.cart.paymentsOrder);
  useEffect(() => {
    const here = offered?.filter(({ platform }) => !platform || platform.includes(device.os));
    store.dispatch(setPaymentTypes(here ?? []));
  }, [offered, paymentsOrder]);
  return useAppSelector((state) => state.cart.paymentTypes);
}
