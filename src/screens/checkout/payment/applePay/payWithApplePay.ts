import { reportClick } from '#/core/analytics';
import { errorToast } from '#/core/report';
import { store } from '#/core/store';
import { applePay } from '#/platform/applePay';
import { finalPayWithApplePay, initiateApplePay } from '#/services/payments/applePay';
import { toFailedCharge } from '#/services/payments/paymentResult';

import type { Pay } from '../pay';

/** The customer authorises the payment first. It’s charged once the order has been placed. */
export const payWithApplePay: Pay = async (placeOrder) => {
  const { cartData } = store.getState().cart;
  const { data: authorization, error } = await initiateApplePay(cartData);
  if (error) return void errorToast(error.message);
  if (!authorization) return void reportClick('apple_pay_closed');
  try {
    const orderToken = await placeOrder(authorization);
    if (!orderToken) return undefined;
    const { data: payment, error: failure } = await finalPayWithApplePay(cartData, orderToken);
    if (failure) return toFailedCharge(failure);
    return payment ? { status: 'success', transactionId: payment.fort_id } : { status: 'failure' };
  } finally {
    await applePay.cancel();
  }
};
