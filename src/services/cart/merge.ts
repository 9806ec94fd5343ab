import { cartGraphql } from '#/core/graphql';
import { cartOutput } from '#/core/records/cart';
import { store } from '#/core/store';
import { setGuestToken } from '#/core/store/auth';

import { RejectedError, logErrorAs } from '../clients/result';
import { sendCartRequest, changeCart, isCartNotFound } from './change';
import { showMergeWarnings } from './cartUpdate';

const MERGE_CARTS = cartGraphql(
  `mutation MERGE_CARTS($cartToken: String!) {
    mergeCart(cartToken: $cartToken) { ...cartOutput }
  }`,
  [cartOutput],
);

/** Merges the guest’s cart into the customer’s. If that fails, the next `viewCart` tries again. */
export async function mergeCarts() {
  const before = store.getState().cart.cartData;
  const result = await changeCart(async () => {
    const cartToken = getGuestCartToMerge();
    if (!cartToken) throw new RejectedError();
    const clearGuestCart = () => {
      if (getGuestCartToMerge() === cartToken) store.dispatch(setGuestToken());
    };
    try {
      const { mergeCart } = await sendCartRequest(MERGE_CARTS, { cartToken });
      if (!mergeCart) throw new RejectedError();
      clearGuestCart();
      return mergeCart;
    } catch (failure) {
      if (!isCartNotFound(failure as Error)) throw failure;
      clearGuestCart();
      throw new RejectedError();
    }
  }, logErrorAs('MERGE_CART'));
  if (result.success) showMergeWarnings(before, result.data);
  return result;
}

/** The guest’s cart that hasn’t been merged since the customer signed in. */
export function getGuestCartToMerge(): string | undefined {
  const { authToken, guestCartToMerge, guestToken } = store.getState().auth;
  return authToken ? guestCartToMerge || guestToken : undefined;
}
