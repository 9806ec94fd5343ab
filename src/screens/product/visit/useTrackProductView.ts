import { useEffect, useEffectEvent } from 'react';

import { type EventName, logProductViewItem, reportScreen } from '#/core/analytics';
import { EVENT_NAME_SCREEN_VIEW, EVENT_NAME_SCREEN_VIEW_COMPLETE } from '#/core/constants/events';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import type { ProductDetail } from '#/core/records/catalogue';
import { logError } from '#/core/report';

import type { PdpRouteParams } from '../records';
import { storeItemCode } from './recentlyViewed';
import { handleInAppReview } from './reviewPrompt';

/** What a visit of the page leaves behind. Gives what is to be told of every answer. */
export function useTrackProductView(route: PdpRouteParams) {
  const begin = useEffectEvent(() => {
    report(EVENT_NAME_SCREEN_VIEW, route);
    if (route.productId) storeItemCode(route.productId).catch(logError);
    handleInAppReview().catch(logError);
  });
  useEffect(() => begin(), []);

  return function reportAnswer(product: ProductDetail | null) {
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
