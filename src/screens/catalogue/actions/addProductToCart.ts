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

/** Adds a product, then shows the feedback or an error. Returns whether it was added. */
export async function addProductToCart(
  item: ItemToAdd,
  { addToExisting, ...feedback }: AddToCartOptions & AddToCartFeedback = {},
): Promise<boolean> {
  const isStillOnScreen = createScreenCheck();
  const { success, data, error } = await addItem(item, { addToExisting });
  if (success) {
    showAddToCartFeedback(data, item.sku, feedback, isStillOnScreen);
  } else {
    const message = GENERIC_ERROR_MESSAGE(store.getState().auth.language, error.message);
    showFeedbackToast({ type: 'error', message });
  }
  return success;
}
