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

const requestCart = async (orderToken: string) =>
  (await sendCartRequest(RESTORE_CART, { orderToken })).restoreCart;

/** Cancels an order that was placed without a cart, such as a gift card. */
export const cancelUnpaidOrder = (orderToken: string) =>
  toResult(() => requestCart(orderToken), logErrorAs('RESTORE_CART'));

/**
 * Restores the cart of an unpaid order. The service merges it with a customer’s current cart; a
 * guest’s carts are merged here.
 */
export async function restoreCart(orderToken: string): Promise<ResultRecord<CartOutput>> {
  const { data, error } = await enqueueCartChange(() =>
    toResult(() => reopenCart(orderToken), logErrorAs('RESTORE_CART')),
  );
  if (error) return { success: false, data: null, error };
  return data.newer
    ? mergeInto(data.newer, data.cart)
    : { success: true, data: data.cart, error: null };
}

async function reopenCart(orderToken: string) {
  const isCurrentSession = createSessionCheck();
  const { authToken: customer, country } = store.getState().auth;
  const cart = await requestCart(orderToken);
  if (!cart) throw new RejectedError('The service returned no cart');
  // The payment stays pending, so its cart is restored once the customer is back in that country.
  if (country !== store.getState().auth.country)
    throw new Error('The country changed while the cart was being restored');

  const { authToken, guestToken } = store.getState().auth;
  if (!authToken && guestToken && guestToken !== cart._id) {
    const newer = (await fetchCartWithErrors(guestToken)).data?.viewCart;
    if (newer?.items?.length) {
      applyCartUpdate(newer);
      return { cart, newer };
    }
  }
  // If the guest has signed in meanwhile, this cart gets merged.
  if (!customer && cart._id) store.dispatch(setGuestToken(cart._id));
  if (isCurrentSession()) applyCartUpdate(cart);
  return { cart };
}

/** Adds what the newer cart lacks, so a retry after a failure adds nothing twice. */
async function mergeInto(newer: CartOutput, { items, coupon, giftCard }: CartOutput) {
  for (const line of items ?? []) {
    if (isFreeGift(line) || getStock(line) === 0) continue;
    const { success, error } = await add(line);
    // An item that is rejected has sold out, so the others are still added.
    if (!success && !error.message) return { success, data: null, error };
  }
  // Free gifts come last, as the other items have to qualify for them.
  for (const line of (items ?? []).filter(isFreeGift)) {
    if (isGiftOffered(store.getState().cart.cartData, line.sku)) await add(line);
  }
  if (coupon?.code && !newer.coupon?.code) await applyCoupon({ couponCode: coupon.code });
  if (giftCard?.giftVoucherNumber && !newer.giftCard?.giftVoucherNumber) {
    await updateGiftCardInformation(giftCard);
  }
  return viewCart();
}

const getStock = ({ product }: CartItem) => product?.inventoryStock?.qty ?? Infinity;

function add(line: CartItem) {
  const { options, ...item } = toAddToCartItem({
    ...line,
    qty: Math.min(line.qty ?? 1, getStock(line)),
  });
  // A line that is in the newer cart keeps its services.
  const isInCart = getItemQuantity(item, store.getState().cart.cartData) > 0;
  return addToCartCustomer(
    { items: [isInCart ? item : { ...item, options }] },
    { isMinimumQuantity: true },
  );
}
