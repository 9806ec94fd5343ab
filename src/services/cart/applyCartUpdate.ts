import { type CartSnapshot, LAST_SEEN_CART } from '#/core/constants/storageKeys';
import type { CartOutput } from '#/core/records/cart';
import { logError, warningToast } from '#/core/report';
import { store } from '#/core/store';
import { setCartData } from '#/core/store/checkout';

import { findOrderPayment } from '../payments/orderPayments';
import { getCartChangeMessages } from './changeMessages';
import { getExpiredDiscountMessages } from './expiredDiscounts';
import { getLostGiftMessages, getOrderedMessages, toSnapshot } from './lastSeenCart';

/** Stores a cart returned by the service, and shows what has changed in it automatically. */
export function applyCartUpdate(cart: CartOutput) {
  const previous = store.getState().cart.cartData;
  // Not every response has the shipments.
  const isSameCart = previous._id === cart._id && previous.country === cart.country;
  const shipment = cart.shipment ?? (isSameCart ? previous.shipment : undefined);
  store.dispatch(setCartData({ ...cart, shipment }));
  showWarnings([
    ...getCartChangeMessages(previous, cart),
    ...getExpiredDiscountMessages(previous, cart),
    ...(previous._id ? getLostGiftMessages(toSnapshot(previous), cart) : []),
  ]);
  // On the first load, the persisted snapshot shows what has changed while the app was closed.
  LAST_SEEN_CART.update((snapshot) => {
    if (!previous._id) showWarnings(getLostGiftMessages(snapshot, cart));
    void showOrderedWarning(snapshot, cart);
    return toSnapshot(cart);
  }).catch(logError);
}

async function showOrderedWarning(snapshot: CartSnapshot | undefined, cart: CartOutput) {
  const messages = getOrderedMessages(snapshot, cart);
  if (messages.length === 0) return;
  // The service may close a cart some time after it was ordered on this device.
  const ownOrder = await findOrderPayment(({ cartId }) => cartId === snapshot?.cartId);
  if (!ownOrder || ownOrder.outcome === 'cancelled') showWarnings(messages);
}

const showWarnings = (messages: string[]) => messages.forEach((message) => warningToast(message));
