import { useEffect } from 'react';

import { PLACED_ORDER } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { goHome } from '#/core/routes';
import { store } from '#/core/store';
import { startOrderConfirmation } from '#/core/store/orderConfirmation';
import { getOrderData } from '#/services/orders';

/** Restores the order after a browser reload. */
export function useRestoreOrder() {
  useEffect(() => {
    const { orderToken, orderConfirmationLoading } = store.getState().orderConfirmation;
    if (!orderToken && orderConfirmationLoading) void restoreOrder().catch(logError);
  }, []);
}

const HOUR = 60 * 60 * 1000;

/** Only within an hour, as somebody else may use the browser later. */
async function restoreOrder() {
  const { orderToken, confirmedAt = 0 } = (await PLACED_ORDER.get()) ?? {};
  if (!orderToken || Date.now() - confirmedAt > HOUR) {
    goHome();
    return PLACED_ORDER.remove();
  }
  store.dispatch(startOrderConfirmation(orderToken));
  await getOrderData(orderToken);
}
