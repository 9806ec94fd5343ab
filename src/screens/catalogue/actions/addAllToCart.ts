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

interface AddingAll extends AddToCartOptions {
  /** Nobody has looked yet which of them are to be chosen on their pages: those are left out. */
  skipRequiredOptions?: boolean;
  /** They complete an offer of the cart, and go into no other. */
  completesOffer?: boolean;
  /** What follows once all have been asked for; `last` is the last one that the cart took. */
  getFeedback?: (last: ItemToAdd) => AddToCartFeedback;
  /** The message when the cart refused some or all; by default it names them. */
  getErrorMessage?: (result: Result) => string;
}

interface Result {
  added: ItemToAdd[];
  failed: ItemToAdd[];
}

/**
 * Puts products into the cart one after the other. What the cart refuses stops nothing, and the
 * shopper hears of it.
 */
export async function addAllToCart(
  items: ItemToAdd[],
  {
    addToExisting = false,
    skipRequiredOptions = false,
    completesOffer = false,
    getFeedback,
    getErrorMessage,
  }: AddingAll = {},
): Promise<Result> {
  const isStillHere = createScreenCheck();
  const onlyIn = completesOffer ? store.getState().cart.cartData._id : undefined;
  const toChoose = skipRequiredOptions
    ? await findSkusWithRequiredOptions(items.map(({ sku }) => sku))
    : [];
  const result: Result = { added: [], failed: items.filter(({ sku }) => toChoose.includes(sku)) };
  let cart: CartOutput | undefined;
  let reason = '';
  for (const wish of items.filter(({ sku }) => !toChoose.includes(sku))) {
    // Adding on top needs the cart in the store each time, otherwise once at the end will do.
    const follows = cart !== undefined;
    const answer = await addItem(wish, {
      addToExisting,
      storeCart: addToExisting,
      expectedCartId: onlyIn,
      reuseLastResponse: follows,
    });
    if (answer.success) cart = answer.data;
    else reason = answer.error.message || reason;
    result[answer.success ? 'added' : 'failed'].push(wish);
  }
  if (!addToExisting) await viewCart();

  const last = result.added.at(-1);
  if (cart && last && getFeedback)
    showAddToCartFeedback(cart, last.sku, getFeedback(last), isStillHere);
  if (result.failed.length > 0) {
    const message = getErrorMessage?.(result) ?? textFor(result, reason);
    showFeedbackToast({ type: 'error', message });
  }
  return result;
}

const notAdded: Record<string, string> = {
  en: 'Couldn’t be added to your cart',
  ar: 'تعذّرت إضافة ما يلي إلى سلتك',
};

function textFor({ added, failed }: Result, reason: string) {
  const { language } = store.getState().auth;
  if (added.length === 0) return GENERIC_ERROR_MESSAGE(language, reason);
  const names = formatList(failed.map(({ name, sku }) => name || sku));
  return `${notAdded[language] ?? notAdded.en}: ${names}`;
}
