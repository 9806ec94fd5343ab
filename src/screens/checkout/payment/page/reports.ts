import { Analytics_Events } from '#/core/analytics';
import {
  EVENT_NAME_PAYMENT_FAILED,
  EVENT_NAME_PAYMENT_USER_ABORTED,
} from '#/core/constants/events';
import { store } from '#/core/store';

import type { Ending } from './ending';

/** Tells analytics why an order was not paid on its page. */
export function reportUnpaid(method: string, { isCancelled, problem = '', failureCode }: Ending) {
  // Its token would open the order to whoever reads the event.
  const orderNumber = store.getState().orderConfirmation.orderDetails.orderNo ?? '';
  if (isCancelled) {
    const params = { orderNumber, reason: 'USER_CLICK_BACK_BUTTON', method };
    return Analytics_Events({ eventName: EVENT_NAME_PAYMENT_USER_ABORTED, params });
  }
  Analytics_Events({
    eventName: EVENT_NAME_PAYMENT_FAILED,
    params: { reason: 'GATEWAY_FAILED', message: problem, method, failureCode, orderNumber },
  });
}
