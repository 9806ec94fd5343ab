import { UNCONFIRMED_ORDER } from '#/core/constants/storageKeys';
import { cartGraphql } from '#/core/graphql';
import { cartOutput } from '#/core/records/cart';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setGuestToken } from '#/core/store/auth';

import { KorvaGraphqlClient } from '../clients/cart';
import { logErrorAs, toResult } from '../clients/result';
import { isCartNotFound, runCartChange } from './change';

const MERGE_CARTS = cartGraphql(
  `mutation MERGE_CARTS($cartToken: String!) {
    mergeCart(cartToken: $cartToken) { ...cartOutput }
  }`,
  [cartOutput],
);

/** Merges the guest’s cart into the customer’s. If that fails, the next `viewCart` tries again. */
export const mergeCarts = () => toResult(() => runCartChange(sendMerge), logErrorAs('MERGE_CART'));

async function sendMerge() {
  const cartToken = getGuestCartToMerge();
  if (!cartToken) return null;
  const forgetGuestCart = () => {
    if (getGuestCartToMerge() === cartToken) store.dispatch(setGuestToken());
  };
  try {
    const { mergeCart } = await KorvaGraphqlClient.request(MERGE_CARTS, { cartToken });
    if (!mergeCart) return null;
    forgetGuestCart();
    // An open cart hasn’t been ordered.
    await UNCONFIRMED_ORDER.remove().catch(logError);
    return mergeCart;
  } catch (failure) {
    if (isCartNotFound(failure)) forgetGuestCart();
    throw failure;
  }
}

/** The guest’s cart that hasn’t been merged since the customer signed in. */
export function getGuestCartToMerge(): string | undefined {
  const { authToken, guestCartToMerge, guestToken } = store.getState().auth;
  return authToken ? guestCartToMerge || guestToken : undefined;
}
