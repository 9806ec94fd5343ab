import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { PAYMENT_TYPE_FREE } from '#/core/constants/payments';
import type { CartOutput, PaymentMethodRecord } from '#/core/records/cart';
import { errorToast } from '#/core/report';
import { navigate } from '#/core/routes';
import { store, useAppSelector } from '#/core/store';
import { setPaymentTypes } from '#/core/store/checkout';
import { device } from '#/platform/device';
import { resolveUnconfirmedOrder } from '#/screens/cart/resolveUnconfirmedOrder';

import type { Destination } from '../useCheckout';
import { hasSameTotalAndSlots, showOrderChangedToast } from '../compareOrders';
import { reportPaymentMethodSelected } from './analytics';
import { getTotalWithoutBankOffer, useRemoveUnusedBankOffer } from './card/bankOffer';
import { getAvailableMethods, getPaymentMethod } from './methods';
import { sendPaymentMethod } from './sendPaymentMethod';

interface Selection {
  code: string;
  /** Once the free method was rejected, it isn’t selected automatically again. */
  status: 'sending' | 'selected' | 'rejected';
}

/** The available payment methods and the selected one, which is saved to the cart immediately. */
export function usePaymentSelection(
  cart: Partial<CartOutput>,
  { isClickAndCollect, pickup, address, isAddressAbroad }: Destination,
  isPlacing: boolean,
  /** Stays selected after a failed payment. */
  lastMethod?: string,
) {
  const country = useAppSelector((state) => state.auth.country);
  const methods = getAvailableMethods(usePaymentTypes(cart.availablePaymentMethods), {
    total: getTotalWithoutBankOffer(cart),
    country,
    isClickAndCollect,
    address,
  });
  const [selection, setSelection] = useState<Selection | undefined>(
    lastMethod ? { code: lastMethod, status: 'selected' } : undefined,
  );
  const isSending = selection?.status === 'sending';
  // A coupon, the wallet or another tab may have removed the method from the cart. The free method
  // may not be saved.
  const isInCart =
    isSending ||
    isPlacing ||
    selection?.code === PAYMENT_TYPE_FREE ||
    selection?.code === cart.paymentMethod?.code;
  const selectedMethod = isInCart
    ? methods.find(({ code }) => code === selection?.code)
    : undefined;

  /** Returns whether the method was selected without changing the order. */
  async function selectMethod(method: PaymentMethodRecord): Promise<boolean> {
    // Click & collect needs a store first.
    if (isClickAndCollect && !pickup) {
      navigate('ClickAndCollect');
      return false;
    }
    const code = method.code ?? '';
    setSelection({ code, status: 'sending' });
    const error = await sendPaymentMethod(code, isClickAndCollect, address);
    if (error === undefined) {
      setSelection({ code, status: 'selected' });
      reportPaymentMethodSelected(code, methods.indexOf(method));
      const isUnchanged = hasSameTotalAndSlots(store.getState().cart.cartData, cart);
      if (!isUnchanged) showOrderChangedToast();
      return isUnchanged;
    }
    const isOrdered = await resolveUnconfirmedOrder();
    setSelection(
      code === PAYMENT_TYPE_FREE && !isOrdered ? { code, status: 'rejected' } : undefined,
    );
    if (isOrdered) return false;
    const { availablePaymentMethods } = store.getState().cart.cartData;
    const isUnavailable = availablePaymentMethods?.every((each) => each.code !== code);
    if (isUnavailable) showOrderChangedToast();
    else errorToast(error);
    return false;
  }

  // An empty cart costs nothing either, but can’t be ordered.
  const [firstMethod] = cart.items?.length ? methods : [];
  const freeMethod = firstMethod?.code === PAYMENT_TYPE_FREE ? firstMethod : undefined;
  const hasToPay = !!firstMethod && !freeMethod;

  const isFocused = useIsFocused();
  const isOutdated = selection?.code === PAYMENT_TYPE_FREE && !isSending && hasToPay;
  if (selection && (!isFocused || isOutdated)) setSelection(undefined);
  const isWaiting = isSending || isPlacing || selection?.status === 'rejected';
  const isReady = isFocused && !selectedMethod && !isWaiting && !!address && !isAddressAbroad;
  useSelectFreeMethod(isReady ? freeMethod : undefined, selectMethod);

  const supportsBankOffers = selectedMethod && getPaymentMethod(selectedMethod)?.supportsBankOffers;
  useRemoveUnusedBankOffer(!!supportsBankOffers || isPlacing);

  return {
    methods,
    /** There’s nothing left to pay. */
    isFree: !!freeMethod,
    selectedMethod,
    /** The free method can’t be selected automatically. It has no row to press. */
    needsFreeMethod: !!freeMethod && !selectedMethod && !isReady,
    isSending,
    selectMethod: (method: PaymentMethodRecord) => void selectMethod(method),
    selectFreeMethod: async () =>
      freeMethod && (await selectMethod(freeMethod)) ? freeMethod : undefined,
    clear: () => setSelection(undefined),
  };
}

/** Selects the free method automatically if there’s nothing left to pay. */
function useSelectFreeMethod(
  freeMethod: PaymentMethodRecord | undefined,
  selectMethod: (method: PaymentMethodRecord) => Promise<unknown>,
) {
  const selectFreeMethod = useEffectEvent(() => freeMethod && void selectMethod(freeMethod));
  const hasFreeMethod = !!freeMethod;
  useEffect(() => {
    if (!hasFreeMethod) return;
    const timer = setTimeout(selectFreeMethod);
    return () => clearTimeout(timer);
  }, [hasFreeMethod]);
}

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
