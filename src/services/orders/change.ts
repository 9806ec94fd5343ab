import { logError } from '#/core/report';
import { store } from '#/core/store';
import { ordersHaveChanged } from '#/core/store/myAccount';

import { resultOf } from '../clients/result';

/**
 * As `resultOf`, for what changes an order: lists, pages and strips of orders load anew. They do so
 * after a failure too: the order may have changed all the same, or before.
 */
export const changeOrders = <Data>(work: () => Promise<Data>) =>
  resultOf(() => work().finally(() => store.dispatch(ordersHaveChanged())), logError);
