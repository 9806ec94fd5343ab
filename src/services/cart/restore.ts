import { getAssemblySellerIds, isFreeGift, isGiftOffered } from '#/core/cart';
import { cartGraphql } from '#/core/graphql';
import { type CartItem, cartOutput, type CartOutput } from '#/core/records/cart';
import { store } from '#/core/store';
import { setGuestToken } from '#/core/store/auth';

import { RejectedError, logErrorAs, toResult, type ResultRecord } from '../clients/result';
import { createSessionCheck } from '../session';
import { sendCartRequest, fetchCartWithErrors, enqueueCartChange } from './change';
import { applyCoupon } from './coupons';
import { addEachToCart, toAddToCartItem } from './add';
import { applyCartUpdate } from './applyCartUpdate';
import { setSupplierIdsForAssemblyCharges } from './delivery';
import { findLine, getItemQuantity } from './lines';
import { updateGiftCardInformation } from './redemptions';
import { viewCart } from './viewCart';

const RESTORE_CART = cartGraphql(
  `mutation RESTORE_CART($orderToken: String!) {
    restoreCart(orderToken: $orderToken) { ...cartOutput }
  }`,
  [cartOutput],
);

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
  const { restoreCart: cart } = await sendCartRequest(RESTORE_CART, { orderToken });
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
async function mergeInto(newer: CartOutput, restored: CartOutput) {
  const { coupon, giftCard } = restored;
  const lines = (restored.items ?? []).filter((line) => getStock(line) > 0);
  const results = await addLines(lines.filter((line) => !isFreeGift(line)));
  // An item that is rejected has sold out, so the others are still restored.
  const failure = results.find(({ error }) => error && !error.message);
  if (failure) return failure;
  // Free gifts come last, as the other items have to qualify for them.
  const { cartData } = store.getState().cart;
  await addLines(lines.filter((line) => isFreeGift(line) && isGiftOffered(cartData, line.sku)));
  const assemblySellers = getAssemblySellerIds(restored).filter((id) =>
    lines.some((line) => needsAssembly(line, id) && !findLine(line, newer)),
  );
  if (assemblySellers.length > 0) {
    const selected = getAssemblySellerIds(store.getState().cart.cartData);
    await setSupplierIdsForAssemblyCharges({ ids: [...selected, ...assemblySellers] });
  }
  if (coupon?.code && !newer.coupon?.code) await applyCoupon({ couponCode: coupon.code });
  if (giftCard?.giftVoucherNumber && !newer.giftCard?.giftVoucherNumber) {
    await updateGiftCardInformation(giftCard);
  }
  return viewCart();
}

const needsAssembly = ({ sellerId, product }: CartItem, id: string) =>
  sellerId === id && !!product?.coreFields?.assembly_required;

const getStock = ({ product }: CartItem) => product?.inventoryStock?.qty ?? Infinity;

function addLines(lines: CartItem[]) {
  const { cartData } = store.getState().cart;
  const items = lines.map((line) => {
    const { options, ...item } = toAddToCartItem(line);
    // A line that is in the newer cart keeps its services.
    const services = getItemQuantity(item, cartData) > 0 ? {} : { options };
    return { ...item, ...services, qty: Math.min(item.qty, getStock(line)) };
  });
  return addEachToCart(items, { quantityMode: 'minimum' });
}
