import { isFreeGift } from '#/core/cart';
import { isPaidInApp } from '#/core/constants/payments';
import { UNCONFIRMED_ORDER, type UnconfirmedOrder } from '#/core/constants/storageKeys';
import { store } from '#/core/store';
import { locks } from '#/platform/locks';

import { clearOrderedCart } from '../session';
import { addEachToCart, toAddToCartItem } from './add';
import { enqueueCartChange, fetchCart, isCartNotFound } from './change';
import { getGuestCartToMerge } from './merge';

/** An order that another browser tab is still placing isn’t unconfirmed: its items mustn’t return to the cart. */
export const withOrderLock = <Result>(task: () => Promise<Result>) =>
  enqueueCartChange(() => locks.runExclusive('placing an order', task));

/** Persisted before the request, so that the order is found after a lost response or a crash. */
export function saveUnconfirmedOrder(paymentCode: string) {
  const { auth, cart } = store.getState();
  const { _id: cartId, items } = cart.cartData;
  return UNCONFIRMED_ORDER.set({
    cartId: cartId ?? '',
    items: items ?? [],
    paymentCode,
    country: auth.country,
    sentAt: Date.now(),
  });
}

export const clearUnconfirmedOrder = () => UNCONFIRMED_ORDER.remove();

/**
 * An order that was placed although its response was lost, until the customer has been notified. If
 * it still had to be paid in the app, its items return to the cart instead.
 */
export async function findUnconfirmedOrder(): Promise<UnconfirmedOrder | undefined> {
  const order = await withOrderLock(findPlacedOrder);
  if (!order || !isPaidInApp(order.paymentCode)) return order;
  await returnItemsToCart(order);
  return undefined;
}

const DAY = 24 * 60 * 60 * 1000;

async function findPlacedOrder(): Promise<UnconfirmedOrder | undefined> {
  const order = await UNCONFIRMED_ORDER.get();
  // A guest’s order is checked by merging its cart after sign-in.
  if (order?.country !== store.getState().auth.country || getGuestCartToMerge()) return undefined;
  if (Date.now() - order.sentAt > DAY) await clearUnconfirmedOrder();
  // Read again: browsers show with a delay that another tab has just confirmed the order.
  else if (await isClosed(order.cartId)) return UNCONFIRMED_ORDER.get();
  return undefined;
}

/** An ordered cart is closed, which may take some time. False if the service doesn’t respond. */
async function isClosed(cartId: string): Promise<boolean> {
  try {
    const cart = await fetchCart(store.getState().auth.authToken ? null : cartId);
    return !!cart && cart._id !== cartId;
  } catch (failure) {
    return isCartNotFound(failure);
  }
}

/** Without its token, an order can’t be paid or cancelled. If a request fails, the next check retries. */
async function returnItemsToCart({ cartId, items }: UnconfirmedOrder) {
  clearOrderedCart(cartId);
  const purchasedItems = items.filter((line) => !isFreeGift(line)).map(toAddToCartItem);
  const results = await addEachToCart(purchasedItems, { quantityMode: 'minimum' });
  // Items that are rejected have sold out.
  if (results.every(({ error }) => !error || error.message)) await clearUnconfirmedOrder();
}
