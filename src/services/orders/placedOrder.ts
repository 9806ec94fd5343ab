import type { OrderDetails } from '#/core/records/orders';
import { store } from '#/core/store';
import {
  setOrderConfirmationDetails,
  setOrderConfirmationLoader,
  setOrderStatus,
} from '#/core/store/orderConfirmation';

import { createOmsClient } from '../clients/orders';
import { RejectedError, logErrorAs, toResult } from '../clients/result';
import { createSessionCheck } from '../session';

/** Loads an order that was just placed into the store, for its confirmation. */
export async function getOrderData(order_token: string) {
  const isDisplayed = () => store.getState().orderConfirmation.orderToken === order_token;
  const isCurrentSession = createSessionCheck();
  const result = await toResult(async () => {
    const { status, OrderDetails: order } = await createOmsClient('app').post<{
      status?: string;
      OrderDetails?: OrderDetails;
    }>('/mobapi/v2/orders/details', { order_token });
    if (!order) throw new Error('The order service returned no order');
    if (!isCurrentSession()) throw new RejectedError();
    if (isDisplayed()) {
      store.dispatch(setOrderConfirmationDetails(order));
      store.dispatch(setOrderStatus(status === 'success'));
    }
    return order;
  }, logErrorAs('GET_ORDER_DETAILS'));
  if (!result.success && isDisplayed()) store.dispatch(setOrderConfirmationLoader());
  return result;
}
