import { threeWayMergeList } from '#/core/threeWayMerge';
import { cartGraphql, type VariablesOf } from '#/core/graphql';
import { type CartItem, cartOutput, type CartOutput } from '#/core/records/cart';
import { store } from '#/core/store';
import { setGuestToken } from '#/core/store/auth';
import { removeCartLoader } from '#/core/store/checkout';

import { KorvaGraphqlClient } from '../clients/cart';
import { isUnauthorized } from '../clients/unauthorized';
import { RejectedError, logErrorAs, toResult, type ResultRecord } from '../clients/result';
import { createSessionCheck } from '../session';
import {
  fetchCurrentCart,
  changeCart,
  refreshCart,
  getCurrentCartToken,
  enqueueCartChange,
  isCartNotFound,
  EMPTY_CART,
} from './change';
import { applyCartUpdate, getClosedCartMessage } from './cartUpdate';
import { mergeCarts, getGuestCartToMerge } from './merge';

export async function viewCart(): Promise<ResultRecord<CartOutput>> {
  const mergeResult = getGuestCartToMerge() ? await mergeCarts() : undefined;
  const result = await refreshCart(logErrorAs('VIEW_CART'));
  store.dispatch(removeCartLoader());
  // Show an error rather than an empty cart while the guest’s items still have to be merged.
  const isMissingItems = getGuestCartToMerge() && result.success && !result.data.items?.length;
  return mergeResult && isMissingItems ? mergeResult : result;
}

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

interface AddToCartOptions {
  /** False while more items follow, so that `viewCart` shows them all in one update. */
  storeCart?: boolean;
  /** Adds the quantity to the line’s current one instead of replacing it. It may be negative. */
  addToExisting?: boolean;
  /** Only adds what the line lacks to reach the quantity. */
  isMinimumQuantity?: boolean;
  /** Rejects the change in any other cart. Defaults to the displayed cart when a line changes. */
  expectedCartId?: string | null;
  /** Reuses the response to the previous add instead of fetching the cart first. */
  reuseLastResponse?: boolean;
}

/** Adds products, or changes the quantity and services of existing lines. */
export function addToCartCustomer(
  { items }: { items: AddToCartItem[] },
  {
    storeCart = true,
    addToExisting = false,
    isMinimumQuantity = false,
    reuseLastResponse,
    expectedCartId,
  }: AddToCartOptions = {},
): Promise<ResultRecord<CartOutput>> {
  const { cartData } = store.getState().cart;
  const isChange =
    !addToExisting &&
    !isMinimumQuantity &&
    items.some((item) => getItemQuantity(item, cartData) > 0);
  const cartId = expectedCartId ?? (isChange ? cartData._id : undefined);

  const attempt = () =>
    toResult(
      async () => {
        const isCurrentSession = createSessionCheck();
        const before =
          reuseLastResponse && lastAdd?.isCurrentSession()
            ? lastAdd.cart
            : await fetchCartBeforeAdd();
        lastAdd = undefined;
        const { cart, errorMessage } = await addItems(items, before, {
          addToExisting,
          isMinimumQuantity,
          expectedCartId: cartId,
        });
        if (cart) lastAdd = { cart, isCurrentSession };
        if (cart && storeCart && isCurrentSession()) applyCartUpdate(cart);
        if (!cart || errorMessage !== undefined) throw new RejectedError(errorMessage);
        return cart;
      },
      logErrorAs('ADD_TO_CART_CUSTOMER', { cartItem: items }),
    );

  return enqueueCartChange(async () => {
    const result = await attempt();
    // A customer whose session has expired continues as a guest; signing in merges the carts.
    const hasExpired =
      result.error && isUnauthorized(result.error) && !store.getState().auth.authToken;
    return hasExpired && !cartId ? attempt() : result;
  });
}

type QuantityOptions = Pick<AddToCartOptions, 'addToExisting' | 'isMinimumQuantity'>;

interface AddResult {
  cart?: CartOutput | null;
  /** Set if the items were rejected; empty if the service gave no reason. */
  errorMessage?: string;
}

let lastAdd: { cart: CartOutput; isCurrentSession: () => boolean } | undefined;

/**
 * The cart that was displayed when an add got no response. A retry calculates its quantities from
 * this cart, so that nothing is added twice if the first attempt succeeded after all.
 */
let unconfirmedCart: Partial<CartOutput> | undefined;

async function addItems(
  items: AddToCartItem[],
  cart: CartOutput | undefined,
  { expectedCartId, ...quantityOptions }: QuantityOptions & { expectedCartId?: string | null },
): Promise<AddResult> {
  if (expectedCartId && expectedCartId !== cart?._id)
    return { cart, errorMessage: getClosedCartMessage(cart) };

  const displayed = store.getState().cart.cartData;
  const base = (displayed._id && displayed === unconfirmedCart ? displayed : cart) ?? {};
  const updatedItems = items.map((item) => ({
    ...item,
    qty: getNewQuantity(item, base, quantityOptions),
    options: mergeServices(item, base),
  }));
  try {
    const result = await sendItems(updatedItems);
    return { ...result, cart: result.cart ?? cart };
  } catch (failure) {
    // The response may be lost although the items were added, so check the cart first.
    const after = updatedItems.every(isIn(base))
      ? null
      : await fetchCurrentCart().catch(() => null);
    if (after && updatedItems.every(isIn(after))) return { cart: after };
    unconfirmedCart = displayed;
    throw failure;
  }
}

/** Undefined if there is no cart yet, or if the guest’s cart has expired. */
async function fetchCartBeforeAdd() {
  if (!store.getState().auth.authToken && !getCurrentCartToken()) return undefined;
  try {
    return (await fetchCurrentCart()) ?? EMPTY_CART;
  } catch (failure) {
    if (isCartNotFound(failure as Error)) return undefined;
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
  { addToExisting, isMinimumQuantity }: QuantityOptions,
) {
  const current = getItemQuantity(item, cart);
  if (isMinimumQuantity) return Math.max(current, item.qty);
  const displayed =
    addToExisting || !current ? 0 : getItemQuantity(item, store.getState().cart.cartData);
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

async function sendItems(items: AddToCartItem[]): Promise<AddResult> {
  const { authToken, country } = store.getState().auth;
  const cartToken = getCurrentCartToken();
  const { data, errors } = await KorvaGraphqlClient.requestWithErrors(ADD_OR_UPDATE_ITEM_TO_CART, {
    input: { items, cartToken },
  });
  const { cart, success, message } = data?.addToCart ?? {};
  const errorMessage = errors?.[0]?.message ?? (success === false ? (message ?? '') : undefined);
  if (!cart && errorMessage === undefined)
    throw new Error('The cart service returned neither a cart nor an error');

  // If the guest has signed in meanwhile, this cart gets merged, but not into another country’s.
  const isNew = !authToken && cart?._id && cart._id !== cartToken;
  if (isNew && country === store.getState().auth.country) store.dispatch(setGuestToken(cart._id));
  return { cart, errorMessage };
}

const isIn = (cart: Partial<CartOutput>) => (item: AddToCartItem) =>
  getItemQuantity(item, cart) === item.qty;

type LineKey = Pick<AddToCartItem, 'sku' | 'length' | 'width'>;

/** A made-to-measure product has one line per size. */
const findLine = ({ sku, length, width }: LineKey, { items }: Partial<CartOutput>) =>
  items?.find(
    (line) => line.sku === sku && (!length || (line.length === length && line.width === width)),
  );

export const getItemQuantity = (item: LineKey, cart: Partial<CartOutput>) =>
  findLine(item, cart)?.qty ?? 0;

const REMOVE_ITEM_FROM_CART = cartGraphql(
  `mutation REMOVE_ITEM_FROM_CART($cartToken: String, $itemId: String!) {
    removeFromCart(cartToken: $cartToken, itemId: $itemId) { ...cartOutput }
  }`,
  [cartOutput],
);

/** `itemId` is the ID of the line, not the SKU. */
export const removeItemFromCart = ({ itemId }: { itemId: string }) =>
  changeCart(
    async (cartToken) => {
      const { data, errors } = await KorvaGraphqlClient.requestWithErrors(REMOVE_ITEM_FROM_CART, {
        cartToken,
        itemId,
      });
      if (!data?.removeFromCart) throw new RejectedError(errors?.[0]?.message);
      return data.removeFromCart;
    },
    logErrorAs('REMOVE_ITEM_FROM_CART_CUSTOMER', { itemId }),
    ({ items }) => !items?.some(({ _id }) => _id === itemId),
  );
