import { threeWayMergeList } from '#/core/threeWayMerge';
import { cartGraphql, type VariablesOf } from '#/core/graphql';
import { type CartItem, cartOutput, type CartOutput } from '#/core/records/cart';
import { store } from '#/core/store';
import { setGuestToken } from '#/core/store/auth';
import { setAddUnconfirmed } from '#/core/store/checkout';

import { KorvaGraphqlClient } from '../clients/cart';
import { isUnauthorized } from '../clients/unauthorized';
import {
  getServiceMessage,
  RejectedError,
  logErrorAs,
  toResult,
  type ResultRecord,
} from '../clients/result';
import { createSessionCheck } from '../session';
import { applyCartUpdate } from './applyCartUpdate';
import {
  fetchCurrentCart,
  getCurrentCartToken,
  enqueueCartChange,
  EMPTY_CART,
  isCartMissing,
  skipStaleCart,
} from './change';
import { ClosedCartError } from './lastSeenCart';
import { findLine, getItemQuantity } from './lines';

const ADD_OR_UPDATE_ITEM_TO_CART = cartGraphql(
  `mutation ADD_OR_UPDATE_ITEM_TO__CART($input: AddToCartInput!) {
    addToCart(input: $input) { success message cart { ...cartOutput } }
  }`,
  [cartOutput],
);

type Items = NonNullable<VariablesOf<typeof ADD_OR_UPDATE_ITEM_TO_CART>['input']['items']>;
export type AddToCartItem = NonNullable<Items[number]> & { sku: string; qty: number };

/** Converts a line item to the input of `addToCart`. */
export const toAddToCartItem = ({
  sku,
  qty,
  options,
  length,
  width,
  uom,
}: CartItem): AddToCartItem => ({
  sku: sku ?? '',
  qty: qty || 1,
  options: options?.flatMap((option) => option?.sku ?? []),
  ...(length && { length, width, uom }),
});

/**
 * What the quantity means if the product is in the cart already: its new quantity, the items to add to
 * it (may be negative), or how many there have to be at least.
 */
export type QuantityMode = 'replace' | 'increase' | 'minimum';

interface AddToCartOptions {
  quantityMode?: QuantityMode;
  /** Rejects the change in any other cart. Defaults to the displayed cart when a line changes. */
  expectedCartId?: string | null;
}

/** Adds products in one request, or changes the quantity and services of existing lines. */
export async function addToCartCustomer(
  { items }: { items: AddToCartItem[] },
  options?: AddToCartOptions,
): Promise<ResultRecord<CartOutput>> {
  const [result] = await addInOrder([items], options);
  return result!;
}

/**
 * Adds products one after the other, as some of them may be rejected, and stores the cart once at the
 * end. Returns a result for each product.
 */
export const addEachToCart = (items: AddToCartItem[], options?: AddToCartOptions) =>
  addInOrder(
    items.map((item) => [item]),
    options,
  );

function addInOrder(requests: AddToCartItem[][], options: AddToCartOptions = {}) {
  const { quantityMode = 'replace' } = options;
  const { cartData } = store.getState().cart;
  const isChange = (item: AddToCartItem) =>
    quantityMode === 'replace' && getItemQuantity(item, cartData) > 0;

  return enqueueCartChange(async () => {
    const results: ResultRecord<CartOutput>[] = [];
    let latest: LatestCart | undefined;

    for (const items of requests) {
      const expectedCartId =
        options.expectedCartId ?? (items.some(isChange) ? cartData._id : undefined);
      const attempt = () =>
        toResult(
          async () => {
            const before = latest?.isCurrentSession() ? latest : await fetchCartBeforeAdd();
            latest = undefined;
            if (expectedCartId && !before.hasFailed && expectedCartId !== before.cart?._id) {
              latest = before;
              throw new ClosedCartError(before.cart);
            }
            const { cart, errorMessage } = await addItems(items, before.cart, quantityMode);
            latest = { ...before, cart };
            if (!cart || errorMessage !== undefined) throw new RejectedError(errorMessage);
            return cart;
          },
          logErrorAs('ADD_TO_CART_CUSTOMER', { cartItem: items }),
        );
      const result = await attempt();
      // A customer whose session has expired continues as a guest; signing in merges the carts.
      const hasExpired =
        result.error && isUnauthorized(result.error) && !store.getState().auth.authToken;
      results.push(hasExpired && !expectedCartId ? await attempt() : result);
    }
    if (latest?.cart && latest.isCurrentSession()) storeCarts(latest.cart, latest.cartBefore);
    return results;
  });
}

/**
 * If the displayed cart has been replaced by another one, stores that without the new items first, to
 * report what has changed.
 */
function storeCarts(cart: CartOutput, cartBefore?: CartOutput) {
  const displayedId = store.getState().cart.cartData._id;
  if (cartBefore && (!displayedId || displayedId !== cartBefore._id)) applyCartUpdate(cartBefore);
  applyCartUpdate(cart);
}

interface LatestCart {
  /** Undefined if there is no cart yet, or if the guest’s cart has expired. */
  cart?: CartOutput;
  /** The same cart without the new items. */
  cartBefore?: CartOutput;
  isCurrentSession: () => boolean;
  /** The cart couldn’t be loaded. If there’s none yet, adding items creates one. */
  hasFailed?: boolean;
}

async function fetchCartBeforeAdd(): Promise<LatestCart> {
  const isCurrentSession = createSessionCheck();
  if (!store.getState().auth.authToken && !getCurrentCartToken()) return { isCurrentSession };
  try {
    const cart = skipStaleCart((await fetchCurrentCart()) ?? EMPTY_CART);
    return { isCurrentSession, cart, cartBefore: cart };
  } catch (failure) {
    const { auth, cart } = store.getState();
    const isDisplayed = !!cart.cartData._id;
    // The quantities can’t be calculated from any cart.
    const isUnknown = !isDisplayed && !getServiceMessage(failure);
    if (isUnknown || isUnauthorized(failure as Error)) throw failure;
    return { isCurrentSession, hasFailed: isDisplayed || !!auth.authToken };
  }
}

interface AddResult {
  cart?: CartOutput;
  /** Set if the items were rejected; empty if the service gave no reason. */
  errorMessage?: string;
}

async function addItems(
  items: AddToCartItem[],
  cart: CartOutput | undefined,
  quantityMode: QuantityMode,
): Promise<AddResult> {
  const { cartData: displayed, isAddUnconfirmed } = store.getState().cart;
  // If the last add got no response, a retry calculates its quantities from the displayed cart, so
  // that nothing is added twice. So does an add if the cart couldn’t be loaded.
  const base = (displayed._id && (isAddUnconfirmed || !cart) ? displayed : cart) ?? {};
  const updatedItems = items.map((item) => ({
    ...item,
    qty: getNewQuantity(item, base, quantityMode),
    options: mergeServices(item, base),
  }));
  const isUnchanged = updatedItems.every(isIn(base));
  try {
    const cartToken = getCurrentCartToken();
    let result = await sendItems(updatedItems, cartToken);
    // A guest’s cart that was ordered or deleted is replaced by a new one.
    const isClosed = !result.errorMessage || isCartMissing({ message: result.errorMessage });
    if (cartToken && !cart?._id && !result.cart && isClosed)
      result = await sendItems(updatedItems, null);
    const { cart: after, errorMessage } = result;
    if (!after && errorMessage === undefined)
      throw new Error('The cart service returned neither a cart nor an error');
    // An error may concern another part of the cart, although the items were added.
    if (after && !isUnchanged && updatedItems.every(isIn(after))) return { cart: after };
    return { cart: after ?? cart, errorMessage };
  } catch (failure) {
    // The response may be lost although the items were added, so check the cart first.
    const after = isUnchanged ? null : await fetchCurrentCart().catch(() => null);
    if (after && updatedItems.every(isIn(after))) return { cart: after };
    store.dispatch(setAddUnconfirmed());
    throw failure;
  }
}

/**
 * Changes made on another device since the cart was displayed are kept; a line that was removed
 * there is added again.
 */
function getNewQuantity(
  item: AddToCartItem,
  cart: Partial<CartOutput>,
  quantityMode: QuantityMode,
) {
  const current = getItemQuantity(item, cart);
  if (quantityMode === 'minimum') return Math.max(current, item.qty);
  const displayed =
    quantityMode === 'increase' || !current
      ? 0
      : getItemQuantity(item, store.getState().cart.cartData);
  return Math.max(0, current + item.qty - displayed);
}

/** Merges the selected services with changes made on another device since the cart was displayed. */
function mergeServices(item: AddToCartItem, cart: Partial<CartOutput>) {
  const line = findLine(item, cart);
  if (!item.options || !line) return item.options;
  const displayedLine = findLine(item, store.getState().cart.cartData);
  const services = threeWayMergeList({
    current: toAddToCartItem(line).options ?? [],
    base: (displayedLine && toAddToCartItem(displayedLine).options) ?? [],
    edited: item.options,
  });
  const allowsSeveral = line.product?.coreFields?.installation_option_multiselect;
  return allowsSeveral ? services : services.slice(-1);
}

async function sendItems(items: AddToCartItem[], cartToken: string | null): Promise<AddResult> {
  const { authToken, country } = store.getState().auth;
  const { data, errors } = await KorvaGraphqlClient.requestWithErrors(ADD_OR_UPDATE_ITEM_TO_CART, {
    input: { items, cartToken },
  });
  const { cart, success, message } = data?.addToCart ?? {};
  const errorMessage = errors?.[0]?.message ?? (success === false ? (message ?? '') : undefined);

  // If the guest has signed in meanwhile, this cart gets merged, but not into another country’s.
  const isNew = !authToken && cart?._id && cart._id !== cartToken;
  if (isNew && country === store.getState().auth.country) store.dispatch(setGuestToken(cart._id));
  return { cart: cart ?? undefined, errorMessage };
}

const isIn = (cart: Partial<CartOutput>) => (item: AddToCartItem) =>
  getItemQuantity(item, cart) === item.qty;
