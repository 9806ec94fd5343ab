import { formatList } from '#/core/format';
import { showFeedbackToast } from '#/core/report';
import { createScreenCheck } from '#/core/routes';
import { store } from '#/core/store';
import { addEachToCart, getCartErrorMessage, type QuantityMode } from '#/services/cart';
import type { ActionError } from '#/services/clients/result';

import { type AddToCartFeedback, showAddToCartFeedback } from './addToCartFeedback';
import { type ItemToAdd, logAddFailure, toItemInput } from './itemToAdd';

interface AddAllOptions {
  quantityMode?: QuantityMode;
  /** The feedback once all items were processed; `last` is the last one that was added. */
  getFeedback?: (last: ItemToAdd) => AddToCartFeedback;
  /** The error message if some or all items failed. Names them by default. */
  getErrorMessage?: (result: Result) => string;
}

interface Result {
  added: ItemToAdd[];
  failed: ItemToAdd[];
}

/** Adds products one after the other, and reports those that failed in a toast at the end. */
export async function addAllToCart(
  items: ItemToAdd[],
  { quantityMode, getFeedback, getErrorMessage }: AddAllOptions = {},
): Promise<Result> {
  const isStillOnScreen = createScreenCheck();
  const responses = await addEachToCart(items.map(toItemInput), {
    quantityMode,
  });
  responses.forEach(({ error }, index) => {
    if (error) logAddFailure(items[index]!, error);
  });
  const added = items.filter((_, index) => responses[index]?.success);
  const result: Result = { added, failed: items.filter((item) => !added.includes(item)) };

  const cart = responses.findLast(({ success }) => success)?.data;
  const last = result.added.at(-1);
  if (cart && last && getFeedback)
    showAddToCartFeedback(cart, last.sku, getFeedback(last), isStillOnScreen);
  if (result.failed.length > 0) {
    const message =
      getErrorMessage?.(result) ??
      getErrorText(result, responses.findLast(({ error }) => error?.message)?.error);
    showFeedbackToast({ type: 'error', message });
  }
  return result;
}

const couldNotAdd: Record<string, string> = {
  en: 'Couldn’t be added to your cart',
  ar: 'تعذّرت إضافة ما يلي إلى سلتك',
};

function getErrorText({ added, failed }: Result, error?: ActionError | null) {
  if (added.length === 0) return getCartErrorMessage(error);
  const { language } = store.getState().auth;
  const names = formatList(failed.map(({ name, sku }) => name || sku));
  return `${couldNotAdd[language] ?? couldNotAdd.en}: ${names}`;
}
