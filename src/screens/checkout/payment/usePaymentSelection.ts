import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { PAYMENT_TYPE_FREE } from '#/core/constants/payments';
import type { CartOutput, PaymentMethodRecord } from '#/core/records/cart';
import { errorToast } from '#/core/report';
import { navigate } from '#/core/routes';
import { store, useAppSelector } from '#/core/store';
import { setPaymentTypes } from '#/core/store/checkout';
import { useAsyncAction } from '#/core/useAsyncAction';
import { device } from '#/platform/device';

import { switchToHomeDelivery } from '../delivery/switchDelivery';
import type { Destination } from '../useCheckout';
import { reportPaymentMethodSelected } from './analytics';
import { getTotalWithoutBankOffer, useRemoveUnusedBankOffer } from './card/bankOffer';
import { getAvailableMethods, getPaymentMethod } from './methods';
import { sendPaymentMethod } from './sendPaymentMethod';

/** The available payment methods and the selected one, which is saved to the cart immediately. */
export function usePaymentSelection(
  cart: Partial<CartOutput>,
  { isClickAndCollect, address }: Destination,
) {
  const country = useAppSelector((state) => state.auth.country);
  const methods = getAvailableMethods(usePaymentTypes(cart.availablePaymentMethods), {
    total: getTotalWithoutBankOffer(cart),
    country,
    isClickAndCollect,
    address,
  });

  // The address is sent together with the method, and the wallet changes the amount to pay. After a
  // change, the method has to be selected again.
  const context = JSON.stringify([isClickAndCollect, address, !!cart.wallet?.isApplied]);
  const [selection, setSelection] = useState<{ code?: string | null; context: string }>();
  const isFocused = useIsFocused();
  if (selection && (!isFocused || selection.context !== context)) setSelection(undefined);
  const selectedMethod = selection && methods.find(({ code }) => code === selection.code);

  const [isSending, selectMethod] = useAsyncAction(async (method: PaymentMethodRecord) => {
    if (!address)
      return isClickAndCollect ? navigate('ClickAndCollect') : await switchToHomeDelivery();
    const { code } = method;
    setSelection({ code, context });
    const { success, error } = await sendPaymentMethod(code ?? '', isClickAndCollect, address);
    if (success) return reportPaymentMethodSelected(code ?? '');
    setSelection(undefined);
    errorToast(error.message);
  });

  // An empty cart costs nothing either, but can’t be ordered.
  const [firstMethod] = (cart.items?.length && cart.availablePaymentMethods) || [];
  const isFree = firstMethod?.code === PAYMENT_TYPE_FREE;
  const selectFreeMethod = useEffectEvent(() => {
    if (isFree && isFocused && address) selectMethod(firstMethod);
  });
  useEffect(() => selectFreeMethod(), [isFree, isFocused, context]);

  useRemoveUnusedBankOffer(
    !!selectedMethod && !!getPaymentMethod(selectedMethod)?.supportsBankOffers,
  );

  return {
    methods,
    /** There’s nothing left to pay. The method for that is selected automatically. */
    isFree,
    selectedMethod,
    isSending,
    selectMethod,
  };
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
