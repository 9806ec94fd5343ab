import { PAYMENT_TYPE_APPLEPAY, PAYMENT_TYPE_TAP } from '#/core/constants/payments';
import type { OrderPayment } from '#/core/constants/storageKeys';
import { store } from '#/core/store';

import { createOmsClient } from '../clients/orders';
import { toResult } from '../clients/result';
import { isTapPayment } from './paymentPage';

type Verification = Pick<OrderPayment, 'orderToken' | 'paymentCode' | 'transactionId' | 'country'>;

/** The order service only supports these methods reliably. */
export const isVerifiable = (paymentCode: string) =>
  isTapPayment(paymentCode) || paymentCode === PAYMENT_TYPE_APPLEPAY;

/** `data` is true if the order service has received the payment. */
export const paymentVerification = ({
  orderToken,
  paymentCode,
  transactionId = '',
  country,
}: Verification) =>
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
    if (code === undefined) throw new Error('The order service returned no payment status');
    return code === 100;
  });
