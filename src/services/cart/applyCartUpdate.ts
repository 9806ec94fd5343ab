import { LAST_SEEN_CART } from '#/core/constants/storageKeys';
import type { CartOutput } from '#/core/records/cart';
import { logError, warningToast } from '#/core/report';
import { store } from '#/core/store';
import { setCartData } from '#/core/store/checkout';

import { getCartChangeMessages } from './changeMessages';
import { getExpiredDiscountMessages } from './expiredDiscounts';
import { getLostGiftMessages, getOrderedMessages, toSnapshot } from './lastSeenCart';

/** Stores a cart returned by the service, and shows what has changed in it automatically. */
export function applyCartUpdate(cart: CartOutput) {
  const previous = store.getState().cart.cartData;
  store.dispatch(setCartData(cart));
  showWarnings([
    ...getCartChangeMessages(previous, cart),
    ...getExpiredDiscountMessages(previous, cart),
    ...(previous._id ? getLostGiftMessages(toSnapshot(previous), cart) : []),
  ]);
  // On the first load, the persisted snapshot shows what has changed while the app was closed.
  LAST_SEEN_CART.update((snapshot) => {
    showWarnings([
      ...(previous._id ? [] : getLostGiftMessages(snapshot, cart)),
      ...getOrderedMessages(snapshot, cart),
    ]);
    return toSnapshot(cart);
  }).catch(logError);
}

const showWarnings = (messages: string[]) => messages.forEach((message) => warningToast(message));
