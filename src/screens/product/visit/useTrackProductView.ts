import { useEffect, useEffectEvent } from 'react';

import { type EventName, logProductViewItem, reportScreen } from '#/core/analytics';
import { EVENT_NAME_SCREEN_VIEW, EVENT_NAME_SCREEN_VIEW_COMPLETE } from '#/core/constants/events';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import type { ProductDetail } from '#/core/records/catalogue';
import { logError } from '#/core/report';

import type { PdpRouteParams } from '../records';
import { storeItemCode } from './recentlyViewed';
import { handleInAppReview } from './reviewPrompt';

/**
 * Tracks the visit for analytics, recently viewed products and the review prompt. Returns a
 * callback for the responses that the page receives.
 */
export function useTrackProductView(route: PdpRouteParams) {
  const trackVisit = useEffectEvent(() => {
    report(EVENT_NAME_SCREEN_VIEW, route);
    if (route.productId) storeItemCode(route.productId).catch(logError);
    handleInAppReview().catch(logError);
  });
  useEffect(() => trackVisit(), []);

  return function reportResponse(product: ProductDetail | null) {
    report(EVENT_NAME_SCREEN_VIEW_COMPLETE, route);
    if (product?._id) logProductViewItem({ items: [product] });
  };
}

function report(eventName: EventName, route: PdpRouteParams) {
  const { productId, previous_screen = '', is_deferred_deeplink = false, via } = route;
  reportScreen(eventName, SCREEN_NAME_PDP, {
    previous_screen,
    sku: productId,
    is_deferred_deeplink,
    via,
  });
}
