/*
 * Logs a product being added to or removed from the wishlist, as one event with its price and a
 * single item.
 */
import {
  EVENT_NAME_ADD_REMOVE_FROM_WISHLIST,
  EVENT_NAME_ADD_TO_WISHLIST,
} from '#/core/constants/events';

import { Analytics_Events } from './dispatch';
import { toAnalyticsItem, getPriceParams } from './loggedProduct';
import type { LoggedProduct } from './types';

export const logAddToWishlist = (product: LoggedProduct) =>
  Analytics_Events({
    eventName: EVENT_NAME_ADD_TO_WISHLIST,
    params: { ...getPriceParams(product), items: [toAnalyticsItem(product)] },
  });

export function logRemoveFromWishlist(product: LoggedProduct) {
  // Takes out `quantity` alone. Copies under other names, such as `prqt`, stay in the item.
  const { quantity: _, ...item } = toAnalyticsItem(product);
  Analytics_Events({
    eventName: EVENT_NAME_ADD_REMOVE_FROM_WISHLIST,
    params: { ...getPriceParams(product), items: [item] },
  });
}
