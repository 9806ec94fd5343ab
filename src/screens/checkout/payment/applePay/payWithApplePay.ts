import { reportClick } from '#/core/analytics';
import { errorToast, logError } from '#/core/report';
import { store } from '#/core/store';
import { applePay } from '#/platform/applePay';
import { finalPayWithApplePay, initiateApplePay } from '#/services/payments/applePay';
import { toFailedCharge } from '#/services/payments/paymentResult';

import type { Pay } from '../pay';

/** The customer authorises the payment first. It’s charged once the order has been placed. */
export const payWithApplePay: Pay = async (placeOrder) => {
  const { cartData } = store.getState().cart;
  const { data: authorization, error } = await initiateApplePay(cartData);
  if (error) errorToast(error.message);
  if (!authorization) return void reportClick('apple_pay_closed');
  try {
    const orderToken = await placeOrder(authorization);
    if (!orderToken) return undefined;
    const { data: result, error: failure } = await finalPayWithApplePay(cartData, orderToken);
    if (failure) return toFailedCharge(failure);
    const { fort_id: transactionId, message } = result;
    if (transactionId) return { status: 'success', transactionId };
    logError(new Error(`Apple Pay was declined: ${message}`));
    return { status: 'failure', message };
  } finally {
    await applePay.cancel();
  }
};
