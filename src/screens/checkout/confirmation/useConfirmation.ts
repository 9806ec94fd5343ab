import { useEffect, useRef, useState } from 'react';

import { Analytics_Events, type EventName, purchaseEvent, reportScreen } from '#/core/analytics';
import { GIFT_CARD } from '#/core/constants/delivery';
import { EVENT_NAME_SCREEN_VIEW, EVENT_NAME_SCREEN_VIEW_COMPLETE } from '#/core/constants/events';
import { SCREEN_NAME_ORDER_CONFIRMATION } from '#/core/constants/screens';
import { PLACED_ORDER, PURCHASED_CART } from '#/core/constants/storageKeys';
import type { OrderDetails } from '#/core/records/orders';
import { logError } from '#/core/report';
import { goHome } from '#/core/routes';
import { store, useAppSelector } from '#/core/store';
import { setCartData } from '#/core/store/checkout';
import { setAllOrderDetails, setOrderListOffset } from '#/core/store/myAccount';
import { awaitOrderConfirmation } from '#/core/store/orderConfirmation';
import { storeReview } from '#/platform/storeReview';
import { getOrderData } from '#/services/orders';

/** The page of a browser may be loaded again: the order is then shown as before. */
export function useOrderAfterReload() {
  useEffect(() => {
    const { orderToken, orderConfirmationLoading } = store.getState().orderConfirmation;
    if (!orderToken && orderConfirmationLoading) void showAgain().catch(logError);
  }, []);
}

async function showAgain() {
  const orderToken = await PLACED_ORDER.get();
  if (!orderToken) return goHome();
  store.dispatch(awaitOrderConfirmation(orderToken));
  await getOrderData(orderToken);
}

/** The history has to load afresh, and analytics hears of the purchase once. */
export function usePurchaseReport() {
  const { orderDetails, orderConfirmationLoading, orderToken } = useAppSelector(
    (state) => state.orderConfirmation,
  );
  const isTold = useRef(false);
  const [isReload] = useState(orderConfirmationLoading && !orderToken);
  useEffect(() => {
    store.dispatch(setAllOrderDetails());
    store.dispatch(setOrderListOffset());
    reportView(EVENT_NAME_SCREEN_VIEW);
  }, []);
  useEffect(() => {
    if (isTold.current || orderConfirmationLoading) return;
    isTold.current = true;
    reportPurchase(orderDetails, isReload).catch((error) => {
      isTold.current = false;
      logError(error);
    });
  }, [orderDetails, orderConfirmationLoading, isReload]);
}

async function reportPurchase(orderDetails: OrderDetails, isReload: boolean) {
  const cartData = await PURCHASED_CART.get();
  if (!cartData && isReload) return;
  reportView(EVENT_NAME_SCREEN_VIEW_COMPLETE);
  // Gift cards are ordered beside the cart.
  if (orderDetails.shippingMethod !== GIFT_CARD) store.dispatch(setCartData(null));
  purchaseEvent({ orderDetails, cartData: cartData ?? {} });
  await PURCHASED_CART.remove();
}

const reportView = (eventName: EventName) =>
  reportScreen(eventName, SCREEN_NAME_ORDER_CONFIRMATION);

const ASKED_AFTER = 5000;

/** Asks once how the shopper likes the app; gives the way home, which may ask first. */
export function useReviewRequest(): () => Promise<void> {
  const isAsked = useRef(false);

  async function ask() {
    const { remoteConfig, country, language } = store.getState().auth;
    if (isAsked.current || remoteConfig.in_app_review_enabled !== '1') return;
    try {
      if (!(await storeReview.isAvailable())) return;
      isAsked.current = true;
      await storeReview.request();
      Analytics_Events({ eventName: 'in_app_review', params: { country, language } });
    } catch (error) {
      logError(error);
    }
  }
  useEffect(() => {
    const timer = setTimeout(() => void ask(), ASKED_AFTER);
    return () => clearTimeout(timer);
  }, []);

  return async () => {
    await ask();
    goHome();
  };
}
