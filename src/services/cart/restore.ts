import { isFreeGift } from '#/core/cart';
import { cartGraphql } from '#/core/graphql';
import { cartOutput, type CartOutput } from '#/core/records/cart';
import { store } from '#/core/store';

import { KorvaGraphqlClient } from '../clients/cart';
import { logErrorAs, type ResultRecord, toResult } from '../clients/result';
import { createSessionCheck } from '../session';
import { addEachToCart, toAddToCartItem } from './add';
import { runCartChange } from './change';
import { getItemQuantity } from './lines';

const RESTORE_CART = cartGraphql(
  `mutation RESTORE_CART($orderToken: String!) {
    restoreCart(orderToken: $orderToken) { ...cartOutput }
  }`,
  [cartOutput],
);

/**
 * Cancels an unpaid order and restores its cart. That replaces the displayed cart, so the items that it
 * had more of are added again.
 */
export async function restoreCart(orderToken: string): Promise<ResultRecord<CartOutput>> {
  const isCurrentSession = createSessionCheck();
  let replaced: Partial<CartOutput> = {};
  const result = await toResult(
    () =>
      runCartChange(async () => {
        replaced = store.getState().cart.cartData;
        return (await KorvaGraphqlClient.request(RESTORE_CART, { orderToken })).restoreCart;
      }),
    logErrorAs('RESTORE_CART'),
  );
  if (!result.success || !isCurrentSession()) return result;

  const missingItems = (replaced.items ?? []).flatMap((line) => {
    const qty = Math.min(line.qty ?? 0, line.product?.inventoryStock?.qty ?? Infinity);
    const isMissing = qty > getItemQuantity(line, result.data) && !isFreeGift(line);
    return isMissing ? { ...toAddToCartItem(line), qty } : [];
  });
  await addEachToCart(missingItems, { quantityMode: 'minimum' });
  return result;
}
