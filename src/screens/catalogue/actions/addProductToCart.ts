import { GENERIC_ERROR_MESSAGE } from '#/core/constants/errors';
import { showFeedbackToast } from '#/core/report';
import { createScreenCheck } from '#/core/routes';
import { store } from '#/core/store';

import {
  addItem,
  type AddToCartOptions,
  type AddToCartFeedback,
  showAddToCartFeedback,
  type ItemToAdd,
} from './addItem';

/**
 * Puts a product into the cart and shows what comes next: the screen of its offer, or the sheet.
 * Returns whether the cart took the product; if it did not, the shopper has been told.
 */
export async function addProductToCart(
  item: ItemToAdd,
  { addToExisting, ...next }: AddToCartOptions & AddToCartFeedback = {},
): Promise<boolean> {
  const isStillHere = createScreenCheck();
  const { success, data, error } = await addItem(item, { addToExisting });
  if (success) {
    showAddToCartFeedback(data, item.sku, next, isStillHere);
  } else {
    const message = GENERIC_ERROR_MESSAGE(store.getState().auth.language, error.message);
    showFeedbackToast({ type: 'error', message });
  }
  return success;
}
