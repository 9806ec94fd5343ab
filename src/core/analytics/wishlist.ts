import {
  EVENT_NAME_ADD_REMOVE_FROM_WISHLIST,
  EVENT_NAME_ADD_TO_WISHLIST,
} from '#/core/constants/events';

import { Analytics_Events } from './dispatch';
import { itemOf, priceParams } from './loggedProduct';
import type { LoggedProduct } from './types';

export const logAddToWishlist = (product: LoggedProduct) =>
  Analytics_Events({
    eventName: EVENT_NAME_ADD_TO_WISHLIST,
    params: { ...priceParams(product), items: [itemOf(product)] },
  });

export function logRemoveFromWishlist(product: LoggedProduct) {
  const { quantity: _, ...item } = itemOf(product);
  Analytics_Events({
    eventName: EVENT_NAME_ADD_REMOVE_FROM_WISHLIST,
    params: { ...priceParams(product), items: [item] },
  });
}
