import { useEffect, useRef } from 'react';

import { Analytics_Events, cartViewLogEvent, type EventName } from '#/core/analytics';
import { EVENT_NAME_SCREEN_VIEW, EVENT_NAME_SCREEN_VIEW_COMPLETE } from '#/core/constants/events';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { store, useAppSelector } from '#/core/store';

/** Reports the screen view, and the cart’s items once they have loaded. */
export function useCartAnalytics() {
  useEffect(() => report(EVENT_NAME_SCREEN_VIEW), []);

  const isLoading = useAppSelector((state) => state.cart.cartItemsLoading);
  const hasReported = useRef(false);
  useEffect(() => {
    if (isLoading || hasReported.current) return;
    hasReported.current = true;
    cartViewLogEvent({ cartData: store.getState().cart.cartData });
    report(EVENT_NAME_SCREEN_VIEW_COMPLETE);
  }, [isLoading]);
}

function report(eventName: EventName) {
  const { country, language } = store.getState().auth;
  Analytics_Events({
    eventName,
    params: { screen_name: SCREEN_NAME_MY_CART, country, language },
  });
}
