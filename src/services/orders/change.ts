import { logError } from '#/core/report';
import { invalidateOrderData } from '#/core/queryKeys';

import { toResult } from '../clients/result';

/**
 * Like `toResult`, for changes to orders. All displayed orders are then refetched, even after a
 * failure: the change may have been saved, or rejected because the order had changed before.
 */
export const changeOrders = <Data>(change: () => Promise<Data>) =>
  toResult(() => change().finally(invalidateOrderData), logError);
