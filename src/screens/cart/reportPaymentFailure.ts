import { Analytics_Events } from '#/core/analytics';
import {
  EVENT_NAME_PAYMENT_FAILED,
  EVENT_NAME_PAYMENT_USER_ABORTED,
} from '#/core/constants/events';
import { store } from '#/core/store';
import type { PaymentResult } from '#/services/payments/paymentResult';

export function reportPaymentFailure(
  method: string,
  { status, message = '', failureCode }: PaymentResult,
) {
  // Not the order token, which would give access to the order.
  const orderNumber = store.getState().orderConfirmation.orderDetails.orderNo ?? '';
  if (status === 'cancelled') {
    const params = { orderNumber, reason: 'USER_CLICK_BACK_BUTTON', method };
    return Analytics_Events({ eventName: EVENT_NAME_PAYMENT_USER_ABORTED, params });
  }
  Analytics_Events({
    eventName: EVENT_NAME_PAYMENT_FAILED,
    params: { reason: 'GATEWAY_FAILED', message, method, failureCode, orderNumber },
  });
}
