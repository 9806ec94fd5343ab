import { cartGraphql } from '#/core/graphql';
import { cartOutput, type CartOutput } from '#/core/records/cart';
import { formatList } from '#/core/format';
import { warningToast } from '#/core/report';
import { store } from '#/core/store';
import { setGuestToken } from '#/core/store/auth';

import { RejectedError, logErrorAs } from '../clients/result';
import { sendCartRequest, changeCart, fetchCartWithErrors, isCartNotFound } from './change';
import { findLine } from './lines';
import { getMissingSelections } from './selections';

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
      const cart = mergeCart ?? (await fetchCartWithErrors(null)).data?.viewCart;
      const isMerged = mergeCart ?? before.items?.every((line) => cart && findLine(line, cart));
      if (!cart || !isMerged) throw new RejectedError();
      clearGuestCart();
      return cart;
    } catch (failure) {
      const isEmpty = before._id === cartToken && !before.items?.length;
      if (!isEmpty && !isCartNotFound(failure as Error)) throw failure;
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

/** After sign-in: what is missing from the guest’s cart, and what the customer’s cart had already. */
function showMergeWarnings(guest: Partial<CartOutput>, merged: CartOutput) {
  if (!guest.items?.length) return;
  showLostSelections(guest, merged);
  const { fromPreviousVisit } = texts[store.getState().auth.language];
  const older = getMissingSelections(merged, guest);
  if (older.length > 0) warningToast(`${fromPreviousVisit}: ${formatList(older)}`);
}

/** Names what couldn’t be moved from one cart to another. */
export function showLostSelections(from: Partial<CartOutput>, to: Partial<CartOutput>) {
  const { notMoved } = texts[store.getState().auth.language];
  const lost = getMissingSelections(from, to);
  if (lost.length > 0) warningToast(`${notMoved}: ${formatList(lost)}`);
}

const texts = {
  en: {
    notMoved: 'Couldn’t be moved to your cart',
    fromPreviousVisit: 'Also in your cart from a previous visit',
  },
  ar: {
    notMoved: 'تعذّر نقل ما يلي إلى سلتك',
    fromPreviousVisit: 'في سلتك أيضاً من قبل',
  },
};
