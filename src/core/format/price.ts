import type { KnownCountry } from '#/core/constants/countries';
import { store } from '#/core/store';

import { formatDecimal, roundHalfUp } from './decimal';
import { isolateLtr, replaceVariables } from './text';

/** How many decimals an amount with a fraction shows: in lists, and where money changes hands. */
const decimals: Record<KnownCountry, { plain: number; checkout: number }> = {
  ae: { plain: 0, checkout: 2 },
  qa: { plain: 0, checkout: 2 },
  bh: { plain: 2, checkout: 3 },
  om: { plain: 2, checkout: 3 },
  kw: { plain: 2, checkout: 3 },
};

type Amount = number | string | null | undefined;
type Currency = string | null | undefined;

/** The text of an amount, without its currency. Whole amounts show no decimals. */
export function espTransform(amount: Amount, { atCheckout = false } = {}): string {
  // Five times 86.4 is 432.00000000000006 in binary.
  const value = roundHalfUp(Number(amount ?? 0), 6);
  if (!Number.isFinite(value)) return formatDecimal(digitsOf(String(amount)), 0);
  if (Number.isInteger(value)) return formatDecimal(value, 0);
  const places = decimals[store.getState().auth.country];
  return formatDecimal(value, places[atCheckout ? 'checkout' : 'plain']);
}

/** An amount to be paid, told to the coin, with its currency on the same line. */
export const formatMoney = (currency: Currency, amount: Amount) =>
  withCurrency(currency, espTransform(amount, { atCheckout: true }));

/** What a product costs in a list of them, with fewer decimals or none. */
export const formatRoundedMoney = (currency: Currency, amount: Amount) =>
  withCurrency(currency, espTransform(amount));

const withCurrency = (currency: Currency, amount: string) =>
  `${currency ?? ''}\u00a0${amount}`.trim();

/** What comes off a sum: "- AED 50", with its sign in front in Arabic too. */
export const formatDeduction = (amount: string) => isolateLtr(`-\u00a0${amount}`);

const digitsOf = (text: string) => Number.parseFloat(text.replace(/[^\d.-]/g, '')) || 0;

const savedLabels: Record<string, string> = {
  en: '{percentage}% OFF - You Saved {currency} {youSaved}',
  ar: 'خصم {percentage}% - وفّرت {currency} {youSaved}',
};

/** "25% OFF - You Saved AED 50", or nothing where nothing is saved. */
export function youSavedLabel({
  wasPrice,
  nowPrice,
  currency,
  label = savedLabels[store.getState().auth.language] ?? savedLabels.en,
}: {
  wasPrice?: number | null;
  nowPrice?: number | null;
  currency?: string | null;
  label?: string;
}): string {
  const saving = roundHalfUp((wasPrice ?? 0) - (nowPrice ?? 0), 2);
  if (!wasPrice || !(saving > 0)) return '';
  return replaceVariables(label, {
    percentage: getDiscountPercent({ was: wasPrice, saving }),
    currency,
    youSaved: espTransform(saving),
  });
}

interface Priced {
  selectedPrice?: ServicePrice | null;
  defaultPrice?: ServicePrice | null;
}

interface ServicePrice {
  specialPrice?: number | null;
  currency?: string | null;
}

export interface Price {
  now: number;
  /** Without any reduction. */
  was: number;
  /** 0 or less where the price is not reduced. */
  saving: number;
  currency?: string | null;
}

/**
 * What so many pieces of a product cost. Where only one of its prices is known, nothing is saved;
 * without any it counts as 0.
 */
export function getPrice({ selectedPrice, defaultPrice }: Priced, count = 1): Price {
  const now = selectedPrice?.specialPrice ?? defaultPrice?.specialPrice ?? 0;
  const was = defaultPrice?.specialPrice ?? now;
  return createPrice(now * count, was * count, defaultPrice?.currency ?? selectedPrice?.currency);
}

/** What products cost together, each as often as its `qty` tells. */
export function getTotalPrice(products: readonly (Priced & { qty?: number | null })[]): Price {
  const prices = products.map((product) => getPrice(product, product.qty ?? NaN));
  const sumOf = (part: 'now' | 'was') => prices.reduce((sum, price) => sum + price[part], 0);
  return createPrice(sumOf('now'), sumOf('was'), prices[0]?.currency);
}

/** A price before and after; the saving is rounded to coins, which binary fractions miss. */
export const createPrice = (now: number, was: number, currency?: string | null): Price => ({
  now,
  was,
  saving: roundHalfUp(was - now, 3),
  currency,
});

const roundings = { down: Math.trunc, nearest: Math.round, up: Math.ceil };

/**
 * The percentage of a saving. It is rounded to a tenth first: amounts are whole coins, so 35 per cent
 * off may come to 34.998.
 */
export const getDiscountPercent = (
  { was, saving }: Pick<Price, 'was' | 'saving'>,
  rounding: keyof typeof roundings = 'down',
) => (saving > 0 ? roundings[rounding](roundHalfUp((saving / was) * 100, 1)) : 0);
