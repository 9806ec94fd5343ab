import { getAssemblySellerIds, isFreeGift, isGiftOffered } from '#/core/cart';
import { LAST_SEEN_CART } from '#/core/constants/storageKeys';
import { cartGraphql } from '#/core/graphql';
import { type CartItem, cartOutput, type CartOutput } from '#/core/records/cart';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setGuestToken } from '#/core/store/auth';

import { RejectedError, logErrorAs, toResult, type ResultRecord } from '../clients/result';
import { createSessionCheck } from '../session';
import {
  enqueueCartChange,
  fetchCart,
  fetchCartWithErrors,
  getCurrentCartToken,
  isCartMissing,
  sendCartRequest,
} from './change';
import { applyCoupon } from './coupons';
import { addEachToCart, toAddToCartItem } from './add';
import { applyCartUpdate } from './applyCartUpdate';
import { setSupplierIdsForAssemblyCharges } from './delivery';
import { findLine, getItemQuantity } from './lines';
import { showLostSelections } from './merge';
import { updateGiftCardInformation } from './redemptions';
import { viewCart } from './viewCart';

const RESTORE_CART = cartGraphql(
  `mutation RESTORE_CART($orderToken: String!) {
    restoreCart(orderToken: $orderToken) { ...cartOutput }
  }`,
  [cartOutput],
);

/** Restores the cart of an unpaid order, and merges it with the current one. */
export async function restoreCart(
  orderToken: string,
  cartId?: string | null,
): Promise<ResultRecord<CartOutput>> {
  const { data, error } = await enqueueCartChange(() =>
    toResult(() => reopenCart(orderToken, cartId), logErrorAs('RESTORE_CART')),
  );
  if (error) return { success: false, data: null, error };
  const { cart, newer, replaced } = data;
  if (newer) return mergeInto(newer, cart);
  if (!replaced) return { success: true, data: cart, error: null };
  const { data: merged } = await mergeInto(cart, replaced);
  showLostSelections({ ...replaced, shipment: null }, merged ?? store.getState().cart.cartData);
  return { success: true, data: merged ?? cart, error: null };
}

interface ReopenedCart {
  cart: CartOutput;
  /** The guest’s current cart, if it has items. */
  newer?: CartOutput;
  /** The customer’s previous cart, if it had items. The service may have replaced it. */
  replaced?: CartOutput;
}

async function reopenCart(orderToken: string, cartId?: string | null): Promise<ReopenedCart> {
  const isCurrentSession = createSessionCheck();
  const { authToken: customer, country } = store.getState().auth;
  const current = await fetchCurrentItems();
  let { restoreCart: cart } = await sendCartRequest(RESTORE_CART, { orderToken });
  if (!cart) {
    // The order may be cancelled nevertheless, so that its cart can be loaded.
    const { data } = await fetchCartWithErrors(customer ? null : (cartId ?? null));
    if (data?.viewCart?.items?.length && data.viewCart._id !== current?._id) cart = data.viewCart;
  }
  if (!cart) throw new RejectedError('The service returned no cart');
  // The payment stays pending, so its cart is restored once the customer is back in that country.
  if (country !== store.getState().auth.country)
    throw new Error('The country changed while the cart was being restored');

  const other = current && current._id !== cart._id && isCurrentSession() ? current : undefined;
  if (!customer && other) {
    applyCartUpdate(other);
    return { cart, newer: other };
  }
  // If the guest has signed in meanwhile, this cart gets merged.
  if (!customer && cart._id) store.dispatch(setGuestToken(cart._id));
  if (other) await LAST_SEEN_CART.remove().catch(logError);
  if (isCurrentSession()) applyCartUpdate(cart);
  return { cart, replaced: other };
}

/** The current cart if it has items, or the displayed one if it can’t be loaded. */
async function fetchCurrentItems(): Promise<CartOutput | undefined> {
  const { auth, cart } = store.getState();
  if (!auth.authToken && !auth.guestToken) return undefined;
  const current = await fetchCart(getCurrentCartToken()).catch((failure) =>
    isCartMissing(failure) ? undefined : (cart.cartData as CartOutput),
  );
  return current?.items?.length ? current : undefined;
}

/** Adds what `cart` lacks, so a retry after a failure adds nothing twice. */
async function mergeInto(cart: CartOutput, other: CartOutput) {
  const { coupon, giftCard } = other;
  const lines = (other.items ?? []).filter(
    (line) => getStock(line) > 0 && getItemQuantity(line, cart) < (line.qty ?? 1),
  );
  const results = await addLines(lines.filter((line) => !isFreeGift(line)));
  // An item that is rejected has sold out, so the others are still added.
  const failure = results.find(({ error }) => error && !error.message);
  if (failure) return failure;
  // Free gifts come last, as the other items have to qualify for them.
  const { cartData } = store.getState().cart;
  await addLines(lines.filter((line) => isFreeGift(line) && isGiftOffered(cartData, line.sku)));
  const assemblySellers = getAssemblySellerIds(other).filter((id) =>
    lines.some((line) => needsAssembly(line, id) && !findLine(line, cart)),
  );
  if (assemblySellers.length > 0) {
    const selected = getAssemblySellerIds(store.getState().cart.cartData);
    await setSupplierIdsForAssemblyCharges({ ids: [...selected, ...assemblySellers] });
  }
  if (coupon?.code && !cart.coupon?.code) await applyCoupon({ couponCode: coupon.code });
  if (giftCard?.giftVoucherNumber && !cart.giftCard?.giftVoucherNumber) {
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
