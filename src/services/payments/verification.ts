import { PAYMENT_TYPE_TAP } from '#/core/constants/payments';
import type { PendingPayment } from '#/core/constants/storageKeys';
import { store } from '#/core/store';

import { createOmsClient } from '../clients/orders';
import { toResult } from '../clients/result';
import { isTapPayment } from './paymentPage';

type Verification = Pick<
  PendingPayment,
  'orderToken' | 'paymentCode' | 'transactionId' | 'country'
>;

/**
 * `data` is true if the order is paid. Only the order service is reliable here, so there’s no
 * fallback.
 */
export const paymentVerification = ({
  orderToken,
  paymentCode,
  transactionId = '',
  country = store.getState().auth.country,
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
