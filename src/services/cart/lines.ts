import { cartGraphql } from '#/core/graphql';
import { type CartItem, cartOutput, type CartOutput } from '#/core/records/cart';

import { KorvaGraphqlClient } from '../clients/cart';
import { logErrorAs, RejectedError } from '../clients/result';
import { changeCart } from './change';

type LineKey = Partial<Pick<CartItem, 'sku' | 'length' | 'width'>>;

/** A made-to-measure product has one line per size. */
export const getItemQuantity = (
  { sku, length, width }: LineKey,
  { items }: Partial<CartOutput>,
): number =>
  items?.find(
    (line) => line.sku === sku && (!length || (line.length === length && line.width === width)),
  )?.qty ?? 0;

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
  );
