import { useEffect } from 'react';

import { PLACED_ORDER } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { goHome } from '#/core/routes';
import { store } from '#/core/store';
import { startOrderConfirmation } from '#/core/store/orderConfirmation';
import { getOrderData } from '#/services/orders';

/** The page of a browser may be loaded again: the order is then shown as before. */
export function useRestoreOrder() {
  useEffect(() => {
    const { orderToken, orderConfirmationLoading } = store.getState().orderConfirmation;
    if (!orderToken && orderConfirmationLoading) void showAgain().catch(logError);
  }, []);
}

const HOUR = 60 * 60 * 1000;

/** For an hour: then somebody else may be sitting there. */
async function showAgain() {
  const { orderToken, confirmedAt = 0 } = (await PLACED_ORDER.get()) ?? {};
  if (!orderToken || Date.now() - confirmedAt > HOUR) {
    goHome();
    return PLACED_ORDER.remove();
  }
  store.dispatch(startOrderConfirmation(orderToken));
  await getOrderData(orderToken);
}
