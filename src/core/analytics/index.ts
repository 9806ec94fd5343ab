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

let loggersPromise: Promise<Loggers> | undefined;

/** Loaded with the first event, once the device is idle, so that rendering isn’t delayed. */
async function loadLoggers() {
  await waitUntilIdle();
  return retryWithBackoff(() => import('./loggers'));
}

/** A logger that is lazy-loaded on its first call. Events stay in order, and errors are caught. */
const lazy =
  <Args extends unknown[]>(select: (loggers: Loggers) => (...args: Args) => void) =>
  (...args: Args) => {
    loggersPromise ??= loadLoggers();
    loggersPromise.then((loggers) => select(loggers)(...args)).catch(logError);
  };

export const Analytics_Events = lazy((loggers) => loggers.Analytics_Events);

/** Resolves once all events so far have been sent. */
export const flushAnalytics = async () => void (await loggersPromise);

/** Logs a screen event, such as a view or a loading error. */
export function reportScreen(eventName: EventName, screen_name: string, params?: object) {
  const { country, language } = store.getState().auth;
  Analytics_Events({ eventName, params: { screen_name, country, language, ...params } });
}

/** Logs a press without an event of its own. `cta` identifies the button or link. */
export function reportClick(cta: string, params?: object, EventToken = eventTokens.click) {
  const { country, language } = store.getState().auth;
  Analytics_Events({
    eventName: EVENT_NAME_CUSTOM_CLICK,
    params: { country, language, cta, ...params },
    EventToken,
  });
}

// Browsing
const logProductImpressions = lazy((loggers) => loggers.logProductImpressions);
export const logProductClicks = lazy((loggers) => loggers.logProductClicks);
export const logProductViewItem = lazy((loggers) => loggers.logProductViewItem);
export const logAddToWishlist = lazy((loggers) => loggers.logAddToWishlist);
export const logRemoveFromWishlist = lazy((loggers) => loggers.logRemoveFromWishlist);

// Cart
export const addToCartLogEvent = lazy((loggers) => loggers.addToCartLogEvent);
export const addToCartLogErrorEvent = lazy((loggers) => loggers.addToCartLogErrorEvent);
export const cartViewLogEvent = lazy((loggers) => loggers.cartViewLogEvent);
export const logRemoveFromCart = lazy((loggers) => loggers.logRemoveFromCart);
export const logApplyCouponSuccess = lazy((loggers) => loggers.logApplyCouponSuccess);
export const logApplyCouponFailure = lazy((loggers) => loggers.logApplyCouponFailure);

// Checkout and order
export const onCheckOutLogEvent = lazy((loggers) => loggers.onCheckOutLogEvent);
export const addShippingInfoEvent = lazy((loggers) => loggers.addShippingInfoEvent);
export const logPaymentInfo = lazy((loggers) => loggers.logPaymentInfo);
export const placeOrderEvent = lazy((loggers) => loggers.placeOrderEvent);
export const checkoutFailedEvent = lazy((loggers) => loggers.checkoutFailedEvent);
export const purchaseEvent = lazy((loggers) => loggers.purchaseEvent);

/**
 * Logs impressions of the products that haven’t been logged before. Returns their ids, to be passed
 * in `impressed` with the next call.
 */
export function productImpressionEvents({
  items,
  impressed = [],
  ...listContext
}: {
  items: { product?: ProductListItem | null }[];
  impressed?: string[];
} & ProductListContext): string[] {
  const products = items.flatMap(({ product }) => product ?? []);
  const newProducts = products.filter(({ id }) => !impressed.includes(id));
  if (newProducts.length > 0) logProductImpressions({ items: newProducts, ...listContext });
  return newProducts.map(({ id }) => id);
}
