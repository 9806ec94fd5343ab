import { isFreeGift, isGiftOffered } from '#/core/cart';
import { cartGraphql } from '#/core/graphql';
import { type CartItem, cartOutput, type CartOutput } from '#/core/records/cart';
import { store } from '#/core/store';
import { setGuestToken } from '#/core/store/auth';

import { RejectedError, logErrorAs, toResult, type ResultRecord } from '../clients/result';
import { createSessionCheck } from '../session';
import { sendCartRequest, fetchCartWithErrors, enqueueCartChange } from './change';
import { applyCoupon } from './coupons';
import { addToCartCustomer, getItemQuantity, toAddToCartItem, viewCart } from './lines';
import { applyCartUpdate } from './cartUpdate';
import { updateGiftCardInformation } from './redemptions';

const RESTORE_CART = cartGraphql(
  `mutation RESTORE_CART($orderToken: String!) {
    restoreCart(orderToken: $orderToken) { ...cartOutput }
  }`,
  [cartOutput],
);

const ask = async (orderToken: string) =>
  (await sendCartRequest(RESTORE_CART, { orderToken })).restoreCart;

/** Ends the payment of an order that was made without a cart. */
export const cancelUnpaidOrder = (orderToken: string) =>
  toResult(() => ask(orderToken), logErrorAs('RESTORE_CART'));

/**
 * Brings back the cart of an order that was not paid. What a customer has put into another one since
 * is there already; a guest's carts are unknown to their service, and are put together here.
 */
export async function restoreCart(orderToken: string): Promise<ResultRecord<CartOutput>> {
  const { data, error } = await enqueueCartChange(() =>
    toResult(() => bringBack(orderToken), logErrorAs('RESTORE_CART')),
  );
  if (error) return { success: false, data: null, error };
  return data.newer
    ? addTo(data.newer, data.cart)
    : { success: true, data: data.cart, error: null };
}

async function bringBack(orderToken: string) {
  const isCurrentSession = createSessionCheck();
  const { authToken: customer, country } = store.getState().auth;
  const cart = await ask(orderToken);
  if (!cart) throw new RejectedError('The cart did not come back');
  // It is asked for again where it belongs.
  if (country !== store.getState().auth.country)
    throw new Error('The shopper has left the country');

  const { authToken, guestToken } = store.getState().auth;
  if (!authToken && guestToken && guestToken !== cart._id) {
    const newer = (await fetchCartWithErrors(guestToken)).data?.viewCart;
    if (newer?.items?.length) {
      applyCartUpdate(newer);
      return { cart, newer };
    }
  }
  // A guest who signed in meanwhile takes this cart along.
  if (!customer && cart._id) store.dispatch(setGuestToken(cart._id));
  if (isCurrentSession()) applyCartUpdate(cart);
  return { cart };
}

/** Done again after a failure, it adds nothing twice: what the newer cart holds counts already. */
async function addTo(newer: CartOutput, { items, coupon, giftCard }: CartOutput) {
  for (const line of items ?? []) {
    if (isFreeGift(line) || leftOf(line) === 0) continue;
    const { success, error } = await add(line);
    // What the shop refuses has sold out.
    if (!success && !error.message) return { success, data: null, error };
  }
  // The goods have to earn them again.
  for (const line of (items ?? []).filter(isFreeGift)) {
    if (isGiftOffered(store.getState().cart.cartData, line.sku)) await add(line);
  }
  if (coupon?.code && !newer.coupon?.code) await applyCoupon({ couponCode: coupon.code });
  if (giftCard?.giftVoucherNumber && !newer.giftCard?.giftVoucherNumber) {
    await updateGiftCardInformation(giftCard);
  }
  return viewCart();
}

const leftOf = ({ product }: CartItem) => product?.inventoryStock?.qty ?? Infinity;

function add(line: CartItem) {
  const { options, ...item } = toAddToCartItem({
    ...line,
    qty: Math.min(line.qty ?? 1, leftOf(line)),
  });
  // What lies in the newer cart keeps the services that were seen last.
  const isThere = getItemQuantity(item, store.getState().cart.cartData) > 0;
  return addToCartCustomer(
    { items: [isThere ? item : { ...item, options }] },
    { isMinimumQuantity: true },
  );
}
