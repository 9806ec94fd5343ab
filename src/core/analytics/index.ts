import { EVENT_NAME_CUSTOM_CLICK } from '#/core/constants/events';
import type { ProductListItem } from '#/core/records/listing';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { waitUntilIdle, retryWithBackoff } from '#/core/wait';

import type { EventName } from './events';
import { eventTokens } from './tokens';
import type { ProductListContext } from './types';

export type { EventName } from './events';
export { getOrderComments } from './orderComments';
export { eventTokens } from './tokens';
export { createAndStoreTrackData } from './trail';
export type { AnalyticsEvent, CartData, LoggedProduct, ProductListContext } from './types';

type Loggers = typeof import('./loggers');

let loggers: Promise<Loggers> | undefined;

/** Loaded for the first event, but not while a screen is being drawn. */
async function loadLoggers() {
  await waitUntilIdle();
  return retryWithBackoff(() => import('./loggers'));
}

/** A logger that is loaded by its first call. Events go out in turn, and never fail their caller. */
const later =
  <Told extends unknown[]>(choose: (loggers: Loggers) => (...told: Told) => void) =>
  (...told: Told) => {
    loggers ??= loadLoggers();
    loggers.then((loaded) => choose(loaded)(...told)).catch(logError);
  };

export const Analytics_Events = later((the) => the.Analytics_Events);

/** Resolves once every event told so far is out. */
export const flushAnalytics = async () => void (await loggers);

/** Tells what became of a screen, and in which shop. */
export function reportScreen(eventName: EventName, screen_name: string, more?: object) {
  const { country, language } = store.getState().auth;
  Analytics_Events({ eventName, params: { screen_name, country, language, ...more } });
}

/** Tells of a press that has no event of its own; `cta` names what was pressed. */
export function reportClick(cta: string, more?: object, EventToken = eventTokens.click) {
  const { country, language } = store.getState().auth;
  Analytics_Events({
    eventName: EVENT_NAME_CUSTOM_CLICK,
    params: { country, language, cta, ...more },
    EventToken,
  });
}

// Browsing
const logProductImpressions = later((the) => the.logProductImpressions);
export const logProductClicks = later((the) => the.logProductClicks);
export const logProductViewItem = later((the) => the.logProductViewItem);
export const logAddToWishlist = later((the) => the.logAddToWishlist);
export const logRemoveFromWishlist = later((the) => the.logRemoveFromWishlist);

// Cart
export const addToCartLogEvent = later((the) => the.addToCartLogEvent);
export const addToCartLogErrorEvent = later((the) => the.addToCartLogErrorEvent);
export const cartViewLogEvent = later((the) => the.cartViewLogEvent);
export const logRemoveFromCart = later((the) => the.logRemoveFromCart);
export const logApplyCouponSuccess = later((the) => the.logApplyCouponSuccess);
export const logApplyCouponFailure = later((the) => the.logApplyCouponFailure);

// Checkout and order
export const onCheckOutLogEvent = later((the) => the.onCheckOutLogEvent);
export const addShippingInfoEvent = later((the) => the.addShippingInfoEvent);
export const logPaymentInfo = later((the) => the.logPaymentInfo);
export const placeOrderEvent = later((the) => the.placeOrderEvent);
export const checkoutFailedEvent = later((the) => the.checkoutFailedEvent);
export const purchaseEvent = later((the) => the.purchaseEvent);

/**
 * Reports the products that a list shows for the first time. Gives their ids: the list hands them
 * back as `impressed` the next time.
 */
export function productImpressionEvents({
  items,
  impressed = [],
  ...shownIn
}: {
  items: { product?: ProductListItem | null }[];
  impressed?: string[];
} & ProductListContext): string[] {
  const shown = items.flatMap(({ product }) => product ?? []);
  const fresh = shown.filter(({ id }) => !impressed.includes(id));
  if (fresh.length > 0) logProductImpressions({ items: fresh, ...shownIn });
  return fresh.map(({ id }) => id);
}
