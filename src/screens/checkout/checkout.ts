import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { Analytics_Events } from '#/core/analytics';
import { CLICK_AND_COLLECT } from '#/core/constants/delivery';
import { EVENT_NAME_CHECKOUT_OPTION_SELECTED } from '#/core/constants/events';
import { PAYMENT_TYPE_FREE } from '#/core/constants/payments';
import type { PaymentMethodRecord } from '#/core/records/cart';
import type { GuestShippingAddress } from '#/core/records/customer';
import { errorToast } from '#/core/report';
import { store, useAppSelector } from '#/core/store';
import { setPaymentTypes } from '#/core/store/checkout';
import { device } from '#/platform/device';
import { confirmUnheardOrder } from '#/screens/cart/unheardOrder';
import { saveAddressInfoToCart, setPaymentMethodToCart } from '#/services/cart';

import { useShippingAddress } from './address';
import { shownMethods } from './payment/methods';
import { placeCheckoutOrder } from './placeOrder';
import { useCheckoutSwitches } from './texts';

/** What the shopper has chosen so far, and what can be done with it. */
export function useCheckout() {
  const cart = useAppSelector((state) => state.cart.cartData);
  const country = useAppSelector((state) => state.auth.country);
  const delivery = useAppSelector((state) => state.cart.currentSelectedDeliveryType);
  const isClickAndCollect = delivery?.code === CLICK_AND_COLLECT;
  const address = useShippingAddress();
  const { doNotNavigateToCartIfPlaceOrderUnsuccessFull: staysOnFailure } = useCheckoutSwitches();

  const total = cart.grandTotal ?? 0;
  const methods = shownMethods(usePaymentTypes(cart.availablePaymentMethods), {
    total,
    country,
    isClickAndCollect,
    address,
  });
  const [chosenCode, setChosenCode] = useState<string>();
  const [busy, setBusy] = useState<'choosing' | 'placing'>();
  // A coupon or the wallet may have taken the method away.
  const chosen = methods.find(({ code }) => code === chosenCode);

  async function choose(method: PaymentMethodRecord) {
    const code = method.code ?? '';
    setChosenCode(code);
    setBusy('choosing');
    const error = await sendChoice(code, address, delivery?.code ?? undefined);
    if (error !== undefined) {
      setChosenCode(undefined);
      if (!confirmUnheardOrder()) errorToast(error, store.getState().auth.language);
    } else {
      reportChoice(code, methods.indexOf(method));
    }
    setBusy(undefined);
  }

  async function placeOrder() {
    if (!chosen || busy) return;
    setBusy('placing');
    await placeCheckoutOrder({ method: chosen, isClickAndCollect, staysOnFailure });
    setBusy(undefined);
  }

  const isFocused = useIsFocused();
  if (!isFocused && chosenCode) setChosenCode(undefined);
  // Nothing is left to pay: there is no row to press.
  const free = methods[0]?.code === PAYMENT_TYPE_FREE ? methods[0] : undefined;
  const choosesFree = isFocused && !!free && !chosen && !busy && !!address;
  const chooseFree = useEffectEvent(() => free && void choose(free));
  useEffect(() => {
    if (!choosesFree) return;
    const timer = setTimeout(chooseFree);
    return () => clearTimeout(timer);
  }, [choosesFree]);

  const canPlace =
    !!chosen && !!delivery && !busy && (cart.orderCanPlace === true || isClickAndCollect);
  return {
    cart,
    address,
    delivery,
    isClickAndCollect,
    methods,
    isFree: !!free,
    chosen,
    choose: (method: PaymentMethodRecord) => void choose(method),
    forgetChoice: () => setChosenCode(undefined),
    canPlace,
    placeOrder: () => void placeOrder(),
    busy,
  };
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

/** The cart needs to know where it goes before it can be paid. Gives what went wrong. */
async function sendChoice(
  paymentMethodCode: string,
  shippingAddress?: GuestShippingAddress,
  deliveryMethodCode?: string,
): Promise<string | undefined> {
  if (shippingAddress) {
    const sent = await saveAddressInfoToCart({ shippingAddress, deliveryMethodCode });
    if (!sent.success) return sent.error.message;
  }
  const chosen = await setPaymentMethodToCart({ paymentMethodCode });
  return chosen.success ? undefined : chosen.error.message;
}

function reportChoice(method: string, index: number) {
  const { country, language } = store.getState().auth;
  Analytics_Events({
    eventName: EVENT_NAME_CHECKOUT_OPTION_SELECTED,
    params: { index, method, country, language },
  });
}
