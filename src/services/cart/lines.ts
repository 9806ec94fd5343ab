import { cartGraphql } from '#/core/graphql';
import { type CartItem, cartOutput, type CartOutput } from '#/core/records/cart';
import { store } from '#/core/store';

import { KorvaGraphqlClient } from '../clients/cart';
import { RejectedError, logErrorAs } from '../clients/result';
import { changeCart } from './change';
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
  const line = store.getState().cart.cartData.items?.find(({ _id }) => _id === itemId);
  return changeCart(
    async (cartToken) => {
      const { data, errors } = await KorvaGraphqlClient.requestWithErrors(REMOVE_ITEM_FROM_CART, {
        cartToken,
        itemId,
      });
      const cart = data?.removeFromCart;
      if (!cart) throw new RejectedError(errors?.[0]?.message);
      // The product may be on another line, if the cart was ordered and refilled on another device.
      if (line && findLine(line, cart)) throw new ClosedCartError(cart);
      return cart;
    },
    logErrorAs('REMOVE_ITEM_FROM_CART_CUSTOMER', { itemId }),
    ({ items }) => !items?.some(({ _id }) => _id === itemId),
  );
}
