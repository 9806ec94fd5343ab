import { store } from '#/core/store';

import { decimalText, roundHalfUp } from './decimal';
import { replaceVariables } from './text';

/** How many decimals an amount with a fraction shows: in lists, and where money changes hands. */
const decimals: Record<string, { plain: number; checkout: number }> = {
  ae: { plain: 0, checkout: 2 },
  qa: { plain: 0, checkout: 2 },
  bh: { plain: 2, checkout: 3 },
  om: { plain: 2, checkout: 3 },
  kw: { plain: 2, checkout: 3 },
};

/** The text of an amount, without its currency. Whole amounts show no decimals. */
export function espTransform(
  amount: number | string | null | undefined,
  { atCheckout = false } = {},
): string {
  const value = Number(amount ?? 0);
  if (!Number.isFinite(value)) return decimalText(digitsOf(String(amount)), 0);
  if (Number.isInteger(value)) return decimalText(value, 0);
  const places = decimals[store.getState().auth.country];
  return decimalText(value, places?.[atCheckout ? 'checkout' : 'plain'] ?? 0);
}

/** An amount to be paid, with its currency. */
export const money = (currency: string | null | undefined, amount: number | string): string =>
  `${currency ?? ''} ${espTransform(amount, { atCheckout: true })}`.trim();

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
    percentage: wholePercent(saving, wasPrice),
    currency,
    youSaved: espTransform(saving),
  });
}

/**
 * The percentage of a saving without its fraction. It is rounded far behind the point first: 0.29
 * of 1 is 28.999999999999996 per cent in binary.
 */
export const wholePercent = (saving: number, wasPrice: number) =>
  Math.trunc(roundHalfUp((saving / wasPrice) * 100, 6));
