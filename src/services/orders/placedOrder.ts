import { queryClient } from '#/core/queryClient';
import { getQueryKeys } from '#/core/queryKeys';
import type { OrderDetails } from '#/core/records/orders';
import { store } from '#/core/store';
import {
  setOrderConfirmationDetails,
  setOrderConfirmationLoader,
  setOrderStatus,
} from '#/core/store/orderConfirmation';
import { waitAtMost } from '#/core/wait';

import { createOmsClient } from '../clients/orders';
import { RejectedError, logErrorAs, toResult } from '../clients/result';
import { createSessionCheck } from '../session';

let lastRequestId = 0;

/**
 * Loads an order that was just placed into the store, for its confirmation. Retries for a minute:
 * the service may only return the order, or its payment, after some seconds.
 */
export async function getOrderData(order_token: string) {
  const id = ++lastRequestId;
  const isCurrentSession = createSessionCheck();
  const isDisplayed = () =>
    id === lastRequestId && store.getState().orderConfirmation.orderToken === order_token;

  async function fetchOrder() {
    const { status, OrderDetails: order } = await createOmsClient('app').post<{
      status?: string;
      OrderDetails?: OrderDetails;
    }>('/mobapi/v2/orders/details', { order_token });
    if (!isCurrentSession()) throw new RejectedError();
    if (order && isDisplayed()) store.dispatch(setOrderConfirmationDetails(order));
    if (!order) throw new Error('The order service returned no order');
    if (status !== 'success') throw new RejectedError('The order isn’t confirmed yet');
    if (isDisplayed()) store.dispatch(setOrderStatus(true));
    return order;
  }
  const request = toResult(
    () =>
      queryClient.fetchQuery({
        queryKey: getQueryKeys().order({ order_token, id }),
        queryFn: fetchOrder,
        retry: (failureCount) => failureCount < 6 && isCurrentSession() && isDisplayed(),
      }),
    logErrorAs('GET_ORDER_DETAILS'),
  );
  await waitAtMost(5000, request);
  if (isDisplayed()) store.dispatch(setOrderConfirmationLoader());
  return request;
}
