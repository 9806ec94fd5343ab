import { logError } from '#/core/report';
import { store } from '#/core/store';
import { ordersChanged } from '#/core/store/myAccount';

import { toResult } from '../clients/result';

/**
 * Like `toResult`, for changes to orders. All displayed orders are then refetched, even after a
 * failure: the change may have been saved, or rejected because the order had changed before.
 */
export const changeOrders = <Data>(change: () => Promise<Data>) =>
  toResult(() => change().finally(() => store.dispatch(ordersChanged())), logError);
