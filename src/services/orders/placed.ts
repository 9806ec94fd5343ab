import type { OrderDetails } from '#/core/records/orders';
import { store } from '#/core/store';
import {
  setOrderConfirmationDetails,
  setOrderConfirmationLoader,
  setOrderStatus,
} from '#/core/store/orderConfirmation';

import { createQuestions } from '../clients/latest';
import { currentOmsClient } from '../clients/orders';
import { Refusal, reported, resultOf } from '../clients/result';
import { rememberSession } from '../session';

const newQuestion = createQuestions();

/** Loads the order that was just placed, for its confirmation. */
export async function getOrderData(order_token: string) {
  const isLatest = newQuestion();
  const isCurrentSession = rememberSession();
  const result = await resultOf(async () => {
    const { status, OrderDetails: order } = await currentOmsClient('app').post<{
      status?: string;
      OrderDetails?: OrderDetails;
    }>('/mobapi/v2/orders/details', { order_token });
    if (!order) throw new Error('The service gave no order');
    if (!isCurrentSession()) throw new Refusal();
    if (isLatest()) {
      store.dispatch(setOrderConfirmationDetails(order));
      store.dispatch(setOrderStatus(status === 'success'));
    }
    return order;
  }, reported('GET_ORDER_DETAILS'));
  if (!result.success && isLatest()) store.dispatch(setOrderConfirmationLoader());
  return result;
}
