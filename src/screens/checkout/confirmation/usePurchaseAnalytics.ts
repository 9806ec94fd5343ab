import { useEffect, useRef, useState } from 'react';

import { type EventName, purchaseEvent, reportScreen } from '#/core/analytics';
import { EVENT_NAME_SCREEN_VIEW, EVENT_NAME_SCREEN_VIEW_COMPLETE } from '#/core/constants/events';
import { SCREEN_NAME_ORDER_CONFIRMATION } from '#/core/constants/screens';
import { PURCHASED_CART } from '#/core/constants/storageKeys';
import type { OrderDetails } from '#/core/records/orders';
import { logError } from '#/core/report';
import { useAppSelector } from '#/core/store';

/** Reports the purchase once. */
export function usePurchaseAnalytics() {
  const { orderDetails, orderConfirmationLoading, orderToken } = useAppSelector(
    (state) => state.orderConfirmation,
  );
  const hasReported = useRef(false);
  const [isReload] = useState(orderConfirmationLoading && !orderToken);
  useEffect(() => {
    reportView(EVENT_NAME_SCREEN_VIEW);
  }, []);
  useEffect(() => {
    if (hasReported.current || orderConfirmationLoading) return;
    hasReported.current = true;
    reportPurchase(orderDetails, isReload).catch((error) => {
      hasReported.current = false;
      logError(error);
    });
  }, [orderDetails, orderConfirmationLoading, isReload]);
}

async function reportPurchase(orderDetails: OrderDetails, isReload: boolean) {
  const cartData = await PURCHASED_CART.get();
  if (!cartData && isReload) return;
  reportView(EVENT_NAME_SCREEN_VIEW_COMPLETE);
  purchaseEvent({ orderDetails, cartData: cartData ?? {} });
  await PURCHASED_CART.remove();
}

const reportView = (eventName: EventName) =>
  reportScreen(eventName, SCREEN_NAME_ORDER_CONFIRMATION);
