import type { OrderDetails } from '#/core/records/orders';
import { store } from '#/core/store';
import {
  setOrderConfirmationDetails,
  setOrderConfirmationLoader,
  setOrderStatus,
} from '#/core/store/orderConfirmation';

import { createOmsClient } from '../clients/orders';
import { logErrorAs, toResult } from '../clients/result';
import { createSessionCheck } from '../session';

interface ResponseBody {
  /** "success" for a confirmed order. */
  status?: string;
  OrderDetails?: OrderDetails;
}

/** Loads an order that was just placed into the store, for its confirmation. */
export async function getOrderData(order_token: string) {
  const isCurrentSession = createSessionCheck();
  const isDisplayed = () =>
    isCurrentSession() && store.getState().orderConfirmation.orderToken === order_token;

  const result = await toResult(async () => {
    const { status, OrderDetails: order } = await createOmsClient('app').post<ResponseBody>(
      '/mobapi/v2/orders/details',
      { order_token },
    );
    if (!order) throw new Error('The order service returned no order');
    if (isDisplayed()) store.dispatch(setOrderConfirmationDetails(order));
    if (isDisplayed() && status === 'success') store.dispatch(setOrderStatus(true));
    return order;
  }, logErrorAs('GET_ORDER_DETAILS'));
  if (isDisplayed()) store.dispatch(setOrderConfirmationLoader());
  return result;
}
