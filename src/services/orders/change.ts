import { logError } from '#/core/report';
import { store } from '#/core/store';
import { ordersChanged } from '#/core/store/myAccount';

import { toResult } from '../clients/result';

/**
 * As `resultOf`, for what changes an order: lists, pages and strips of orders load anew. They do so
 * after a failure too: the order may have changed all the same, or before.
 */
export const changeOrders = <Data>(work: () => Promise<Data>) =>
  toResult(() => work().finally(() => store.dispatch(ordersChanged())), logError);
