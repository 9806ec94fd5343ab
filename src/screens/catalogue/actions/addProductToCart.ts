import { GENERIC_ERROR_MESSAGE } from '#/core/constants/errors';
import { showFeedbackToast } from '#/core/report';
import { rememberScreen } from '#/core/routes';
import { store } from '#/core/store';

import { add, type AddingOptions, type Next, showNext, type Wish } from './adding';

/**
 * Puts a product into the cart and shows what comes next: the screen of its offer, or the sheet.
 * Returns whether the cart took the product; if it did not, the shopper has been told.
 */
export async function addProductToCart(
  wish: Wish,
  { onTop, ...next }: AddingOptions & Next = {},
): Promise<boolean> {
  const isStillHere = rememberScreen();
  const { success, data, error } = await add(wish, { onTop });
  if (success) {
    showNext(data, wish.sku, next, isStillHere);
  } else {
    const message = GENERIC_ERROR_MESSAGE(store.getState().auth.language, error.message);
    showFeedbackToast({ type: 'error', message });
  }
  return success;
}
