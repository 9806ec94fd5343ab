import { PAYMENT_TYPE_APPLEPAY, PAYMENT_TYPE_TAP } from '#/core/constants/payments';
import type { OrderPayment } from '#/core/constants/storageKeys';
import { store } from '#/core/store';
import { wait } from '#/core/wait';

import { createOmsClient } from '../clients/orders';
import { toResult } from '../clients/result';
import { isTapPayment } from './paymentPage';

/** The order service only verifies these methods. */
export const isVerifiable = (paymentCode: string) =>
  isTapPayment(paymentCode) || paymentCode === PAYMENT_TYPE_APPLEPAY;

/** `data` is true if the order service has received the payment. */
const paymentVerification = (
  { orderToken, paymentCode, country }: OrderPayment,
  transactionId = '',
) =>
  toResult(async () => {
    const { language } = store.getState().auth;
    const { code } = await createOmsClient('app').post<{ code?: unknown }>(
      '/api/v1/payments/verify-order-payment',
      {
        payment_type: isTapPayment(paymentCode) ? PAYMENT_TYPE_TAP : paymentCode,
        order_id: atob(orderToken),
        country: country.toLowerCase(),
        language: language.toLowerCase(),
        transaction_id: transactionId,
      },
    );
    return code === 100;
  });

/** Verifies a payment up to three times, because the order service may receive it after some seconds. */
export async function verifyPayment(
  payment: OrderPayment,
  transactionId?: string,
  retries = 2,
): Promise<boolean> {
  const { data: isVerified } = await paymentVerification(payment, transactionId);
  if (isVerified || retries === 0) return !!isVerified;
  await wait(1500);
  return verifyPayment(payment, transactionId, retries - 1);
}
