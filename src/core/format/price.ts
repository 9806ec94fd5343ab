import type { KnownCountry } from '#/core/constants/countries';
import { store } from '#/core/store';

import { formatDecimal, roundHalfUp } from './decimal';
import { isolateLtr, replaceVariables } from './text';

/** Decimals of fractional amounts, in product lists and in cart, checkout and orders. */
const decimals: Record<KnownCountry, { plain: number; checkout: number }> = {
  ae: { plain: 0, checkout: 2 },
  qa: { plain: 0, checkout: 2 },
  bh: { plain: 2, checkout: 3 },
  om: { plain: 2, checkout: 3 },
  kw: { plain: 2, checkout: 3 },
};

type Amount = number | string | null | undefined;
type Currency = string | null | undefined;

/** Formats an amount without its currency. Whole amounts have no decimals. */
export function espTransform(amount: Amount, { atCheckout = false } = {}): string {
  // 86.4 * 5 is 432.00000000000006.
  const value = roundHalfUp(Number(amount ?? 0), 6);
  if (!Number.isFinite(value)) return formatDecimal(parseAmount(String(amount)), 0);
  if (Number.isInteger(value)) return formatDecimal(value, 0);
  const countryDecimals = decimals[store.getState().auth.country];
  return formatDecimal(value, countryDecimals[atCheckout ? 'checkout' : 'plain']);
}

/** Exact amount with currency, for cart, checkout and orders. */
export const formatMoney = (currency: Currency, amount: Amount) =>
  addCurrency(currency, espTransform(amount, { atCheckout: true }));

/** Amount with currency and fewer decimals, for product lists. */
export const formatRoundedMoney = (currency: Currency, amount: Amount) =>
  addCurrency(currency, espTransform(amount));

const addCurrency = (currency: Currency, amount: string) =>
  `${currency ?? ''}\u00a0${amount}`.trim();

/** "- AED 50", with the minus sign in front in Arabic too. */
export const formatDeduction = (amount: string) => isolateLtr(`-\u00a0${amount}`);

const parseAmount = (text: string) => Number.parseFloat(text.replace(/[^\d.-]/g, '')) || 0;

const savedLabels: Record<string, string> = {
  en: '{percentage}% OFF - You Saved {currency} {youSaved}',
  ar: 'خصم {percentage}% - وفّرت {currency} {youSaved}',
};

/** "25% OFF - You Saved AED 50", or an empty string if the price isn’t reduced. */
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

interface ProductPrices {
  selectedPrice?: ServicePrice | null;
  defaultPrice?: ServicePrice | null;
}

interface ServicePrice {
  specialPrice?: number | null;
  currency?: string | null;
}

export interface Price {
  now: number;
  /** The regular price. */
  was: number;
  /** 0 or negative if the price isn’t reduced. */
  saving: number;
  currency?: string | null;
}

/** The price for a quantity. If one of the two prices is missing, the other is used for both. */
export function getPrice({ selectedPrice, defaultPrice }: ProductPrices, count = 1): Price {
  const now = selectedPrice?.specialPrice ?? defaultPrice?.specialPrice ?? 0;
  const was = defaultPrice?.specialPrice ?? now;
  return createPrice(now * count, was * count, defaultPrice?.currency ?? selectedPrice?.currency);
}

export function getTotalPrice(
  products: readonly (ProductPrices & { qty?: number | null })[],
): Price {
  const prices = products.map((product) => getPrice(product, product.qty ?? NaN));
  const sumOf = (part: 'now' | 'was') => prices.reduce((sum, price) => sum + price[part], 0);
  return createPrice(sumOf('now'), sumOf('was'), prices[0]?.currency);
}

/** Calculates the saving, rounded to remove floating-point errors. */
export const createPrice = (now: number, was: number, currency?: string | null): Price => ({
  now,
  was,
  saving: roundHalfUp(was - now, 3),
  currency,
});

const roundingModes = { down: Math.trunc, nearest: Math.round, up: Math.ceil };

/** Rounds to a tenth first: with prices in whole fils, a 35% discount may come to 34.998%. */
export const getDiscountPercent = (
  { was, saving }: Pick<Price, 'was' | 'saving'>,
  rounding: keyof typeof roundingModes = 'down',
) => (saving > 0 ? roundingModes[rounding](roundHalfUp((saving / was) * 100, 1)) : 0);
