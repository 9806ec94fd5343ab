import { showFeedbackToast } from '#/core/report';
import { createScreenCheck } from '#/core/routes';
import { addToCartCustomer, getCartErrorMessage, type QuantityMode } from '#/services/cart';
import type { ActionError } from '#/services/clients/result';

import { type AddToCartFeedback, showAddToCartFeedback } from './addToCartFeedback';
import { type ItemToAdd, logAddFailure, toItemInput } from './itemToAdd';

interface Options extends AddToCartFeedback {
  quantityMode?: QuantityMode;
  getErrorMessage?: (error: ActionError) => string;
}

/** Adds a product, then shows the feedback or an error. Returns whether it was added. */
export async function addProductToCart(
  item: ItemToAdd,
  { quantityMode, getErrorMessage = getCartErrorMessage, ...feedback }: Options = {},
): Promise<boolean> {
  const isStillOnScreen = createScreenCheck();
  const { success, data, error } = await addToCartCustomer(
    { items: [toItemInput(item)] },
    { quantityMode },
  );
  if (success) {
    showAddToCartFeedback(data, item.sku, feedback, isStillOnScreen);
  } else {
    logAddFailure(item, error);
    showFeedbackToast({ type: 'error', message: getErrorMessage(error) });
  }
  return success;
}
