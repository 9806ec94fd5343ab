import { UNCONFIRMED_ORDER } from '#/core/constants/storageKeys';
import { cartGraphql } from '#/core/graphql';
import { type CartItem, cartOutput, type CartOutput } from '#/core/records/cart';
import { logError } from '#/core/report';
import { store } from '#/core/store';

import { KorvaGraphqlClient } from '../clients/cart';
import { isRejection, RejectedError, logErrorAs } from '../clients/result';
import { changeCart, fetchCart, getCurrentCartToken, isCartMissing } from './change';
import { ClosedCartError } from './lastSeenCart';

type LineKey = Partial<Pick<CartItem, 'sku' | 'length' | 'width'>>;

/** A made-to-measure product has one line per size. */
export const findLine = ({ sku, length, width }: LineKey, { items }: Partial<CartOutput>) =>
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
export function removeItemFromCart({ itemId }: { itemId: string }) {
  const { _id: cartId, items } = store.getState().cart.cartData;
  const line = items?.find(({ _id }) => _id === itemId);
  return changeCart(
    async (cartToken) => {
      const cart = await sendRemoval(cartToken, itemId).catch((failure) => {
        if (isRejection(failure)) throw failure;
        return fetchCartWithout(itemId, failure);
      });
      // The product may be on another line, if the cart was ordered and refilled on another device.
      if (line && cart._id !== cartId && findLine(line, cart)) throw new ClosedCartError(cart);
      // An ordered cart can’t be changed.
      await UNCONFIRMED_ORDER.remove().catch(logError);
      return cart;
    },
    logErrorAs('REMOVE_ITEM_FROM_CART_CUSTOMER', { itemId }),
    ({ items }) => !items?.some(({ _id }) => _id === itemId),
  );
}

async function sendRemoval(cartToken: string | null, itemId: string): Promise<CartOutput> {
  const variables = { cartToken, itemId };
  const { data, errors } = await KorvaGraphqlClient.requestWithErrors(
    REMOVE_ITEM_FROM_CART,
    variables,
  );
  if (!data?.removeFromCart) throw new RejectedError(errors?.[0]?.message);
  return data.removeFromCart;
}

/**
 * For removals whose response has no cart. The service may delete a cart with its last item, and
 * reject further requests for it.
 */
async function fetchCartWithout(itemId: string, failure: unknown): Promise<CartOutput> {
  const { _id, customerId, country, countryInfo } = store.getState().cart.cartData;
  const cart = await fetchCart(getCurrentCartToken()).catch((error) => {
    if (!isCartMissing(error)) throw error;
  });
  if (cart?.items?.some((line) => line._id === itemId)) throw failure;
  return cart ?? ({ _id, customerId, country, countryInfo, items: [] } as unknown as CartOutput);
}
