import { cartGraphql } from '#/core/graphql';
import { cartOutput } from '#/core/records/cart';
import { store } from '#/core/store';
import { setGuestToken } from '#/core/store/auth';

import { Refusal, reported } from '../clients/result';
import { askCart, changeCart, isNoCart } from './change';
import { tellOfMerge } from './losses';

const MERGE_CARTS = cartGraphql(
  `mutation MERGE_CARTS($cartToken: String!) {
    mergeCart(cartToken: $cartToken) { ...cartOutput }
  }`,
  [cartOutput],
);

/**
 * Puts what the shopper gathered as a guest into the customer's cart. When that fails, the next
 * `viewCart` tries again.
 */
export async function mergeCarts() {
  const before = store.getState().cart.cartData;
  const result = await changeCart(async () => {
    const cartToken = waitingCart();
    if (!cartToken) throw new Refusal();
    const forget = () => {
      if (waitingCart() === cartToken) store.dispatch(setGuestToken());
    };
    try {
      const { mergeCart } = await askCart(MERGE_CARTS, { cartToken });
      if (!mergeCart) throw new Refusal();
      forget();
      return mergeCart;
    } catch (failure) {
      if (!isNoCart(failure as Error)) throw failure;
      forget();
      throw new Refusal();
    }
  }, reported('MERGE_CART'));
  if (result.success) tellOfMerge(before, result.data);
  return result;
}

/** The guest's cart that a customer has not taken over yet. */
export function waitingCart(): string | undefined {
  const { authToken, guestCartToMerge, guestToken } = store.getState().auth;
  return authToken ? guestCartToMerge || guestToken : undefined;
}
