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
  const merging = getGuestCartToMerge() ? await mergeCarts() : undefined;
  const result = await refreshCart(logErrorAs('VIEW_CART'));
  store.dispatch(removeCartLoader());
  // Nobody should read that their cart is empty while what they chose still waits to join it.
  const looksLost = getGuestCartToMerge() && result.success && !result.data.items?.length;
  return merging && looksLost ? merging : result;
}

const ADD_OR_UPDATE_ITEM_TO_CART = cartGraphql(
  `mutation ADD_OR_UPDATE_ITEM_TO__CART($input: AddToCartInput!) {
    addToCart(input: $input) { success message cart { ...cartOutput } }
  }`,
  [cartOutput],
);

type Items = NonNullable<VariablesOf<typeof ADD_OR_UPDATE_ITEM_TO_CART>['input']['items']>;
export type AddToCartItem = NonNullable<Items[number]> & { sku: string; qty: number };

/** A line as it is asked for. */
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

interface AddingOptions {
  /** False while more adds follow: `viewCart` then shows them all at once. */
  storeCart?: boolean;
  /** The quantities come on top of what the cart holds, or off it; else they are what it is to hold. */
  addToExisting?: boolean;
  /** What the cart holds counts already: where that is enough, it stays as it is. */
  isMinimumQuantity?: boolean;
  /** The only cart that the change is for; by default the one in which the shopper saw its lines. */
  expectedCartId?: string | null;
  /** It comes right after another add, whose answer tells what the cart holds. */
  reuseLastResponse?: boolean;
}

/** Adds products, or changes the quantity and the services of those that are there. */
export function addToCartCustomer(
  { items }: { items: AddToCartItem[] },
  {
    storeCart = true,
    addToExisting = false,
    isMinimumQuantity = false,
    reuseLastResponse,
    expectedCartId,
  }: AddingOptions = {},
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
          reuseLastResponse && latest?.isCurrentSession() ? latest.cart : await cartBefore();
        latest = undefined;
        const { cart, errorMessage } = await add(items, before, {
          addToExisting,
          isMinimumQuantity,
          expectedCartId: cartId,
        });
        if (cart) latest = { cart, isCurrentSession };
        if (cart && storeCart && isCurrentSession()) applyCartUpdate(cart);
        if (!cart || errorMessage !== undefined) throw new RejectedError(errorMessage);
        return cart;
      },
      logErrorAs('ADD_TO_CART_CUSTOMER', { cartItem: items }),
    );

  return enqueueCartChange(async () => {
    const result = await attempt();
    // A customer whose session has ended goes on as a guest; signing in joins the carts again.
    const hasEnded =
      result.error && isUnauthorized(result.error) && !store.getState().auth.authToken;
    return hasEnded && !cartId ? attempt() : result;
  });
}

type Counting = Pick<AddingOptions, 'addToExisting' | 'isMinimumQuantity' | 'expectedCartId'>;

interface Added {
  cart?: CartOutput | null;
  /** Why the cart did not take it, in words if there are any. */
  errorMessage?: string;
}

/** What the last add was answered with. */
let latest: { cart: CartOutput; isCurrentSession: () => boolean } | undefined;

/** The cart as the shopper saw it when a change got no answer: what differs may be that change. */
let unheard: Partial<CartOutput> | undefined;

async function add(
  items: AddToCartItem[],
  cart: CartOutput | undefined,
  { expectedCartId, ...counting }: Counting,
): Promise<Added> {
  if (expectedCartId && expectedCartId !== cart?._id)
    return { cart, errorMessage: getClosedCartMessage(cart) };

  const seen = store.getState().cart.cartData;
  const present = (seen._id && seen === unheard ? seen : cart) ?? {};
  const wanted = items.map((item) => ({
    ...item,
    qty: totalOf(item, present, counting),
    options: servicesOf(item, present),
  }));
  try {
    const answer = await send(wanted);
    return { ...answer, cart: answer.cart ?? cart };
  } catch (failure) {
    // A shopper who heard of a failure would add it once more.
    const after = wanted.every(isIn(present)) ? null : await fetchCurrentCart().catch(() => null);
    if (after && wanted.every(isIn(after))) return { cart: after };
    unheard = seen;
    throw failure;
  }
}

/** What is in the cart by now, also from another device or tab; nothing where it is gone. */
async function cartBefore() {
  if (!store.getState().auth.authToken && !getCurrentCartToken()) return undefined;
  try {
    return (await fetchCurrentCart()) ?? EMPTY_CART;
  } catch (failure) {
    // A guest whose cart has expired goes on with a new one.
    if (isCartNotFound(failure as Error)) return undefined;
    throw failure;
  }
}

/**
 * How many the line is to have. What came in elsewhere since the shopper looked stays; a line that was
 * taken out is asked for anew.
 */
function totalOf(
  item: AddToCartItem,
  cart: Partial<CartOutput>,
  { addToExisting, isMinimumQuantity }: Counting,
) {
  const present = getItemQuantity(item, cart);
  if (isMinimumQuantity) return Math.max(present, item.qty);
  const seen =
    addToExisting || !present ? 0 : getItemQuantity(item, store.getState().cart.cartData);
  return Math.max(0, present + item.qty - seen);
}

/** All services of the line, with those that came in elsewhere since the shopper looked. */
function servicesOf(item: AddToCartItem, cart: Partial<CartOutput>) {
  const line = lineOf(item, cart);
  if (!item.options || !line) return item.options;
  const seen = lineOf(item, store.getState().cart.cartData);
  const services = threeWayMergeList({
    current: toAddToCartItem(line).options ?? [],
    base: (seen && toAddToCartItem(seen).options) ?? [],
    edited: item.options,
  });
  // Of a line that takes one alone, the last one counts.
  return line.product?.coreFields?.installation_option_multiselect ? services : services.slice(-1);
}

async function send(items: AddToCartItem[]): Promise<Added> {
  const { authToken, country } = store.getState().auth;
  const cartToken = getCurrentCartToken();
  const { data, errors } = await KorvaGraphqlClient.requestWithErrors(ADD_OR_UPDATE_ITEM_TO_CART, {
    input: { items, cartToken },
  });
  const { cart, success, message } = data?.addToCart ?? {};
  const refusal = errors?.[0]?.message ?? (success === false ? (message ?? '') : undefined);
  if (!cart && refusal === undefined) throw new Error('The cart service does not tell what it did');

  // A guest who signed in meanwhile takes this cart along, but not to another country.
  const isNew = !authToken && cart?._id && cart._id !== cartToken;
  if (isNew && country === store.getState().auth.country) store.dispatch(setGuestToken(cart._id));
  return { cart, errorMessage: refusal };
}

const isIn = (cart: Partial<CartOutput>) => (item: AddToCartItem) =>
  getItemQuantity(item, cart) === item.qty;

type Goods = Pick<AddToCartItem, 'sku' | 'length' | 'width'>;

/** What is made to measure has a line for each size. */
const lineOf = ({ sku, length, width }: Goods, { items }: Partial<CartOutput>) =>
  items?.find(
    (line) => line.sku === sku && (!length || (line.length === length && line.width === width)),
  );

export const getItemQuantity = (goods: Goods, cart: Partial<CartOutput>) =>
  lineOf(goods, cart)?.qty ?? 0;

const REMOVE_ITEM_FROM_CART = cartGraphql(
  `mutation REMOVE_ITEM_FROM_CART($cartToken: String, $itemId: String!) {
    removeFromCart(cartToken: $cartToken, itemId: $itemId) { ...cartOutput }
  }`,
  [cartOutput],
);

/** Takes a line off the cart, by the line's own id. */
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
