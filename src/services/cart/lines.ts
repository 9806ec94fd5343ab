import { countInCart } from '#/core/cart';
import { cartGraphql, type VariablesOf } from '#/core/graphql';
import { type CartItem, cartOutput, type CartOutput } from '#/core/records/cart';
import { store } from '#/core/store';
import { setGuestToken } from '#/core/store/auth';
import { removeCartLoader, setCartData } from '#/core/store/checkout';

import { KorvaGraphqlClient } from '../clients/cart';
import { isUnauthorized } from '../clients/unauthorized';
import { Refusal, reported, resultOf, type ResultRecord } from '../clients/result';
import { clearCurrentCartData, rememberSession } from '../session';
import { askForCart, changeCart, currentCart, currentCartToken, inTurn, isNoCart } from './change';
import { showCart } from './losses';
import { mergeCarts, waitingCart } from './merge';

export async function viewCart(): Promise<ResultRecord<CartOutput>> {
  const merging = waitingCart() ? await mergeCarts() : undefined;
  const result = await currentCart(reported('VIEW_CART'));
  store.dispatch(removeCartLoader());
  // Nobody should read that their cart is empty while what they chose still waits to join it.
  const looksLost = waitingCart() && result.data?.items?.length === 0;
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
export const itemOf = ({ sku, qty, options, length, width, uom }: CartItem): AddToCartItem => ({
  sku: sku ?? '',
  qty: qty || 1,
  options: options?.flatMap((option) => option?.sku ?? []),
  ...(length && { length, width, uom }),
});

interface AddingOptions {
  /** False while more adds follow: `viewCart` then shows them all at once. */
  storeCart?: boolean;
  /** The quantities come on top of what the cart holds; else they are what it is to hold. */
  onTop?: boolean;
  /** What the cart holds counts already: where that is enough, it stays as it is. */
  atLeast?: boolean;
  /** The cart whose offer asks for the products: in any other they would cost more. */
  offeredBy?: string;
}

type Count = (present: number, wanted: number) => number;
const onTopOf: Count = (present, wanted) => present + wanted;

/** Adds products, or changes the quantity and the services of those that are there. */
export function addToCartCustomer(
  { items }: { items: AddToCartItem[] },
  { storeCart = true, onTop = false, atLeast = false, offeredBy }: AddingOptions = {},
): Promise<ResultRecord<CartOutput>> {
  const { cartData } = store.getState().cart;
  // While the cart is unknown, a quantity cannot tell what a line is to hold in all.
  const isOnTop = onTop || !cartData._id;
  const count = atLeast ? Math.max : isOnTop ? onTopOf : undefined;
  const isNew = isOnTop || !items.some(({ sku }) => countInCart(cartData, sku));

  const attempt = () =>
    resultOf(
      async () => {
        const isCurrentSession = rememberSession();
        const { cart, success, message } = await add(items, count, offeredBy);
        if (cart && storeCart && isCurrentSession()) showCart(cart);
        if (!cart || success === false) throw new Refusal(message ?? '');
        return cart;
      },
      reported('ADD_TO_CART_CUSTOMER', { cartItem: items }),
    );

  return inTurn(async () => {
    const result = await attempt();
    // A customer whose session has ended goes on as a guest; signing in joins the carts again.
    const hasEnded =
      result.error && isUnauthorized(result.error) && !store.getState().auth.authToken;
    return hasEnded && isNew && !offeredBy ? attempt() : result;
  });
}

async function add(items: AddToCartItem[], count?: Count, offeredBy?: string): Promise<Added> {
  if (count) await knowCart();
  if (offeredBy && offeredBy !== store.getState().cart.cartData._id) throw new Refusal();
  const { authToken, country } = store.getState().auth;
  const cartToken = currentCartToken();
  const wanted = count ? items.map((item) => withPresent(item, count)) : items;
  const { data, errors = [] } = await KorvaGraphqlClient.requestWithErrors(
    ADD_OR_UPDATE_ITEM_TO_CART,
    { input: { items: wanted, cartToken } },
  ).catch(async (failure) => {
    const cart = await cartWith(wanted).catch(() => undefined);
    if (!cart) throw failure;
    return { data: { addToCart: { cart, success: true, message: null } }, errors: [] };
  });
  // A guest whose cart has expired goes on with a new one.
  if (cartToken && errors.some(isNoCart)) {
    clearCurrentCartData();
    return add(items, count, offeredBy);
  }

  const { cart, success, message } = data?.addToCart ?? {};
  // A guest who signed in meanwhile takes this cart along, but not to another country.
  const isNew = !authToken && cart?._id && cart._id !== cartToken;
  if (isNew && country === store.getState().auth.country) store.dispatch(setGuestToken(cart._id));
  return { cart, success, message: errors[0]?.message ?? message };
}

interface Added {
  cart?: CartOutput | null;
  success?: boolean | null;
  message?: string | null;
}

/**
 * The cart, if it has come to hold what was asked for though no answer told so: a shopper who
 * heard of a failure would add it once more.
 */
async function cartWith(wanted: AddToCartItem[]): Promise<CartOutput | undefined> {
  if (wanted.every(isInCart(store.getState().cart.cartData))) return undefined;
  const cart = (await askForCart(currentCartToken())).data?.viewCart;
  return cart && wanted.every(isInCart(cart)) ? cart : undefined;
}

const isInCart = (cart: Partial<CartOutput>) => (item: AddToCartItem) =>
  countOf(item, cart) === item.qty;

/** What is made to measure has a line for each size. */
export const countOf = ({ sku, length, width }: AddToCartItem, { items }: Partial<CartOutput>) =>
  items?.find(
    (line) => line.sku === sku && (!length || (line.length === length && line.width === width)),
  )?.qty ?? 0;

/** Looks into a cart that has not loaded yet, or could not: it may hold something already. */
async function knowCart() {
  const { auth, cart } = store.getState();
  const cartToken = currentCartToken();
  if (cart.cartData._id || !(auth.authToken || cartToken)) return;
  const isCurrentSession = rememberSession();
  const { data, errors = [] } = await askForCart(cartToken);
  if (data?.viewCart && isCurrentSession()) store.dispatch(setCartData(data.viewCart));
  else if (errors.some(isNoCart)) clearCurrentCartData();
  else throw new Refusal(errors[0]?.message);
}

function withPresent(item: AddToCartItem, count: Count): AddToCartItem {
  const present = countOf(item, store.getState().cart.cartData);
  return { ...item, qty: count(present, item.qty) };
}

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
      if (!data?.removeFromCart) throw new Refusal(errors?.[0]?.message);
      return data.removeFromCart;
    },
    reported('REMOVE_ITEM_FROM_CART_CUSTOMER', { itemId }),
    ({ items }) => !items?.some(({ _id }) => _id === itemId),
  );
