import { GENERIC_ERROR_MESSAGE } from '#/core/constants/errors';
import { formatList } from '#/core/format';
import type { CartOutput } from '#/core/records/cart';
import { showFeedbackToast } from '#/core/report';
import { createScreenCheck } from '#/core/routes';
import { store } from '#/core/store';
import { viewCart } from '#/services/cart';

import {
  addItem,
  type AddToCartOptions,
  type AddToCartFeedback,
  showAddToCartFeedback,
  type ItemToAdd,
} from './addItem';
import { findSkusWithRequiredOptions } from './requiredOptions';

interface AddAllOptions extends AddToCartOptions {
  /** Leaves out products that require options, such as a size. */
  skipRequiredOptions?: boolean;
  /** The items complete an offer: they're only added to the cart that has it. */
  completesOffer?: boolean;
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
  {
    addToExisting = false,
    skipRequiredOptions = false,
    completesOffer = false,
    getFeedback,
    getErrorMessage,
  }: AddAllOptions = {},
): Promise<Result> {
  const isStillOnScreen = createScreenCheck();
  const expectedCartId = completesOffer ? store.getState().cart.cartData._id : undefined;
  const skusWithOptions = skipRequiredOptions
    ? await findSkusWithRequiredOptions(items.map(({ sku }) => sku))
    : [];
  const result: Result = {
    added: [],
    failed: items.filter(({ sku }) => skusWithOptions.includes(sku)),
  };
  let cart: CartOutput | undefined;
  let reason = '';
  for (const item of items.filter(({ sku }) => !skusWithOptions.includes(sku))) {
    // Adding to existing quantities needs the latest cart in the store each time. Otherwise it's
    // loaded once at the end.
    const response = await addItem(item, {
      addToExisting,
      storeCart: addToExisting,
      expectedCartId,
      reuseLastResponse: cart !== undefined,
    });
    if (response.success) cart = response.data;
    else reason = response.error.message || reason;
    result[response.success ? 'added' : 'failed'].push(item);
  }
  if (!addToExisting) await viewCart();

  const last = result.added.at(-1);
  if (cart && last && getFeedback)
    showAddToCartFeedback(cart, last.sku, getFeedback(last), isStillOnScreen);
  if (result.failed.length > 0) {
    const message = getErrorMessage?.(result) ?? getErrorText(result, reason);
    showFeedbackToast({ type: 'error', message });
  }
  return result;
}

const couldNotAdd: Record<string, string> = {
  en: 'Couldn’t be added to your cart',
  ar: 'تعذّرت إضافة ما يلي إلى سلتك',
};

function getErrorText({ added, failed }: Result, reason: string) {
  const { language } = store.getState().auth;
  if (added.length === 0) return GENERIC_ERROR_MESSAGE(language, reason);
  const names = formatList(failed.map(({ name, sku }) => name || sku));
  return `${couldNotAdd[language] ?? couldNotAdd.en}: ${names}`;
}
