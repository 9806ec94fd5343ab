import { cartGraphql, type VariablesOf } from '#/core/graphql';
import { type CartItem, cartOutput, type CartOutput } from '#/core/records/cart';
import { store } from '#/core/store';

import { KorvaGraphqlClient } from '../clients/cart';
import { logErrorAs, RejectedError, type ResultRecord, toResult } from '../clients/result';
import { changeCart, refreshCart, withCartToken } from './change';
import { getItemQuantity } from './lines';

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
}

/** Adds products in one request, or changes the quantity and services of existing lines. */
export async function addToCartCustomer(
  { items }: { items: AddToCartItem[] },
  options?: AddToCartOptions,
): Promise<ResultRecord<CartOutput>> {
  const [result] = await addInOrder([items], options);
  return result!;
}

/** Adds products one after the other, as some of them may be rejected. Returns a result for each. */
export const addEachToCart = (items: AddToCartItem[], options?: AddToCartOptions) =>
  addInOrder(
    items.map((item) => [item]),
    options,
  );

/** Stores the cart once at the end. */
async function addInOrder(
  requests: AddToCartItem[][],
  { quantityMode = 'replace' }: AddToCartOptions = {},
) {
  if (requests.length === 0) return [];
  // Customers can’t replace a quantity that they haven’t seen.
  const isDisplayed = !!store.getState().cart.cartData._id;
  const mode = quantityMode === 'replace' && !isDisplayed ? 'increase' : quantityMode;
  const results: ResultRecord<CartOutput>[] = [];

  await changeCart(async () => {
    let cart: CartOutput | undefined;
    for (const items of requests) {
      const result = await toResult(
        async () => sendItems(items, cart ?? (await getDisplayedCart()), mode),
        logErrorAs('ADD_TO_CART_CUSTOMER', { cartItem: items }),
      );
      if (result.success) cart = result.data;
      results.push(result);
    }
    return cart;
  });
  return results;
}

/** Loads the cart if none is displayed. Without the current quantities, 3 items could become 1. */
async function getDisplayedCart(): Promise<Partial<CartOutput>> {
  const { cartData } = store.getState().cart;
  if (cartData._id) return cartData;
  const { data, error } = await refreshCart();
  // Customers without a cart may get an error.
  const hasResponse = !error || error.message || error.isTechnical;
  if (!hasResponse) throw new Error('The cart couldn’t be loaded');
  return data ?? {};
}

const sendItems = (
  items: AddToCartItem[],
  currentCart: Partial<CartOutput>,
  quantityMode: QuantityMode,
) =>
  withCartToken(async (cartToken) => {
    const input = {
      items: items.map((item) => ({
        ...item,
        qty: getNewQuantity(item, currentCart, quantityMode),
      })),
      cartToken,
    };
    const { data, errors } = await KorvaGraphqlClient.requestWithErrors(
      ADD_OR_UPDATE_ITEM_TO_CART,
      { input },
    );
    const { cart, success, message } = data?.addToCart ?? {};
    if (!cart || success === false) throw new RejectedError(errors?.[0]?.message ?? message ?? '');
    return cart;
  });

function getNewQuantity(
  item: AddToCartItem,
  cart: Partial<CartOutput>,
  quantityMode: QuantityMode,
): number {
  const current = getItemQuantity(item, cart);
  if (quantityMode === 'increase') return Math.max(0, current + item.qty);
  return quantityMode === 'minimum' ? Math.max(current, item.qty) : item.qty;
}
