import { logError } from '#/core/report';
import { store } from '#/core/store';
import { ordersHaveChanged } from '#/core/store/myAccount';

import { resultOf } from '../clients/result';

/** As `resultOf`, for what changes an order: lists, pages and strips of orders load anew. */
export const changeOrders = <Data>(work: () => Promise<Data>) =>
  resultOf(async () => {
    const data = await work();
    store.dispatch(ordersHaveChanged());
    return data;
  }, logError);
