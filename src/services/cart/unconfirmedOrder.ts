import { isFreeGift } from '#/core/cart';
import { isPaidInApp } from '#/core/constants/payments';
import {
  PURCHASED_CART,
  UNCONFIRMED_ORDER,
  type UnconfirmedOrder,
} from '#/core/constants/storageKeys';
import { cartGraphql } from '#/core/graphql';
import { store } from '#/core/store';
import { setGuestToken } from '#/core/store/auth';
import { wait } from '#/core/wait';
import { locks } from '#/platform/locks';

import { RejectedError, toResult } from '../clients/result';
import { getOrdersSince } from '../orders';
import { addEachToCart, toAddToCartItem } from './add';
import { fetchCartWithErrors, isCartNotFound, sendCartRequest } from './change';
import { showLostSelections } from './merge';

const PLACE_ORDER = cartGraphql(`
  mutation PLACE_ORDER($cartToken: String, $additionalInfo: String, $GAclientId: String) {
    placeOrder(cartToken: $cartToken, additionalInfo: $additionalInfo, GAclientId: $GAclientId) {
      token
    }
  }
`);

/** Returns the order token. Repeating the request could place a second order. */
export async function sendOrderRequest(
  cartToken: string | null,
  additionalInfo = {},
): Promise<string> {
  const { placeOrder } = await sendCartRequest(PLACE_ORDER, {
    cartToken,
    additionalInfo: JSON.stringify(additionalInfo),
    GAclientId: store.getState().auth.appInstanceId,
  });
  if (!placeOrder?.token) throw new RejectedError();
  return placeOrder.token;
}

/** Serialises placing an order with checking an unconfirmed one, also across tabs. */
export const withOrderLock = <Result>(task: () => Promise<Result>) =>
  locks.runExclusive('placing an order', task);

/** Persisted before the request, so that the order is found after a lost response or a crash. */
export function saveUnconfirmedOrder(paymentCode: string) {
  const { auth, cart } = store.getState();
  const { _id: cartId, items, createdAt, orderInfo } = cart.cartData;
  return UNCONFIRMED_ORDER.set({
    cartId,
    goods: items?.map(({ sku }) => sku ?? '') ?? [],
    paymentCode,
    country: auth.country,
    cartCreatedAt: createdAt,
    previousOrder: orderInfo?.reference,
    sentAt: Date.now(),
  });
}

/**
 * An order that was placed although its response was lost, until the customer has been notified. If
 * it still had to be paid in the app, its items return to the cart instead.
 */
export async function findUnconfirmedOrder(): Promise<UnconfirmedOrder | undefined> {
  const order = await withOrderLock(checkUnconfirmedOrder);
  if (!order?.paymentCode || !isPaidInApp(order.paymentCode)) return order;
  if (order.country === store.getState().auth.country) await returnItemsToCart(order);
  return undefined;
}

/** Without its token, an order can’t be paid or cancelled. If a request fails, the next check retries. */
async function returnItemsToCart({ cartId }: UnconfirmedOrder) {
  const ordered = await PURCHASED_CART.get();
  if (ordered?.items && ordered._id === cartId) {
    const items = ordered.items.filter((line) => !isFreeGift(line)).map(toAddToCartItem);
    const results = await addEachToCart(items, { quantityMode: 'minimum' });
    if (results.some(({ error }) => error && !error.message)) return;
    showLostSelections({ ...ordered, shipment: null }, store.getState().cart.cartData);
  }
  await clearUnconfirmedOrder();
}

async function checkUnconfirmedOrder(): Promise<UnconfirmedOrder | undefined> {
  const order = await UNCONFIRMED_ORDER.get();
  if (!order || order.isPlaced) return order;
  if (order.country !== store.getState().auth.country) return undefined;
  const { data: isPlaced } = await toResult(() => wasPlaced(order));
  if (isPlaced) await UNCONFIRMED_ORDER.set({ ...order, isPlaced });
  else if (isPlaced === false) await UNCONFIRMED_ORDER.remove();
  return isPlaced ? order : undefined;
}

export const clearUnconfirmedOrder = () => UNCONFIRMED_ORDER.remove();

/** How long it may take until a new order closes its cart and appears in the order history. */
const MAX_DELAY_MS = 15 * 60_000;

/**
 * An open cart hasn’t been ordered. A guest’s closed cart has; for customers, the order history
 * shows it. Instead of a closed cart, the service may return an error, an empty cart or the order’s.
 * Returns undefined while the order may still appear.
 */
async function wasPlaced(order: UnconfirmedOrder, retries = 5): Promise<boolean | undefined> {
  const { cartId, goods, paymentCode, cartCreatedAt, previousOrder, sentAt } = order;
  const notPlaced = Date.now() - sentAt > MAX_DELAY_MS ? false : undefined;
  const isUnpaid = !!paymentCode && isPaidInApp(paymentCode);
  const { authToken, guestToken } = store.getState().auth;
  const isGuest = !authToken;
  const { data, errors } = await fetchCartWithErrors(isGuest ? (cartId ?? '') : null);
  const cart = data?.viewCart;
  const isOpen = cart?._id === cartId && cart?.orderInfo?.reference === previousOrder;
  if (isOpen && cart?.items?.length) {
    // The cart was closed while the payment was pending, and has been reopened since.
    if (isGuest && !guestToken) store.dispatch(setGuestToken(cart._id));
    if (isGuest || !isUnpaid) return notPlaced;
    // The service may still be processing the order. Customers may order this cart on another device
    // next, so its items mustn’t return later.
    if (retries === 0) return false;
    await wait(1000);
    return wasPlaced(order, retries - 1);
  }
  if (isGuest && errors?.length && !errors.some(isCartNotFound))
    throw new Error('The service returned neither the cart nor its status');
  if (isGuest || isUnpaid) return true;
  // Another order may have been placed on another device since.
  const { data: orders } = await getOrdersSince(cartCreatedAt);
  if (!orders) throw new Error('The order history couldn’t be loaded');
  const isListed = orders.some(
    ({ items = [] }) => items.length > 0 && items.every(({ sku }) => goods.includes(sku ?? '')),
  );
  return isListed || notPlaced;
}
