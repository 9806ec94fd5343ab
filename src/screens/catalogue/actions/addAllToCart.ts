import { GENERIC_ERROR_MESSAGE } from '#/core/constants/errors';
import { listed } from '#/core/format';
import type { CartOutput } from '#/core/records/cart';
import { showFeedbackToast } from '#/core/report';
import { rememberScreen } from '#/core/routes';
import { store } from '#/core/store';
import { viewCart } from '#/services/cart';

import { add, type AddingOptions, type Next, showNext, type Wish } from './adding';
import { skusToChoose } from './chooseFirst';

interface AddingAll extends AddingOptions {
  /** Nobody has looked yet which of them are to be chosen on their pages: those are left out. */
  areUnseen?: boolean;
  /** They complete an offer of the cart, and go into no other. */
  areOffered?: boolean;
  /** What follows once all have been asked for; `last` is the last one that the cart took. */
  next?: (last: Wish) => Next;
  /** The message when the cart refused some or all; by default it names them. */
  refusalText?: (result: Result) => string;
}

interface Result {
  added: Wish[];
  refused: Wish[];
}

/**
 * Puts products into the cart one after the other. What the cart refuses stops nothing, and the
 * shopper hears of it.
 */
export async function addAllToCart(
  wishes: Wish[],
  { onTop = false, areUnseen = false, areOffered = false, next, refusalText }: AddingAll = {},
): Promise<Result> {
  const isStillHere = rememberScreen();
  const onlyIn = areOffered ? store.getState().cart.cartData._id : undefined;
  const toChoose = areUnseen ? await skusToChoose(wishes.map(({ sku }) => sku)) : [];
  const result: Result = { added: [], refused: wishes.filter(({ sku }) => toChoose.includes(sku)) };
  let cart: CartOutput | undefined;
  let reason = '';
  for (const wish of wishes.filter(({ sku }) => !toChoose.includes(sku))) {
    // Adding on top needs the cart in the store each time, otherwise once at the end will do.
    const follows = cart !== undefined;
    const answer = await add(wish, { onTop, storeCart: onTop, onlyIn, follows });
    if (answer.success) cart = answer.data;
    else reason = answer.error.message || reason;
    result[answer.success ? 'added' : 'refused'].push(wish);
  }
  if (!onTop) await viewCart();

  const last = result.added.at(-1);
  if (cart && last && next) showNext(cart, last.sku, next(last), isStillHere);
  if (result.refused.length > 0) {
    const message = refusalText?.(result) ?? textFor(result, reason);
    showFeedbackToast({ type: 'error', message });
  }
  return result;
}

const notAdded: Record<string, string> = {
  en: 'Not added to your cart',
  ar: 'تعذّرت إضافة ما يلي إلى سلتك',
};

function textFor({ added, refused }: Result, reason: string) {
  const { language } = store.getState().auth;
  if (added.length === 0) return GENERIC_ERROR_MESSAGE(language, reason);
  const names = listed(refused.map(({ name, sku }) => name || sku));
  return `${notAdded[language] ?? notAdded.en}: ${names}`;
}
