import type { Country } from '../shop/types';

const rates: Record<Country, number> = { ae: 1, bh: 0.1, qa: 1, om: 0.1 };

/** Converts a price in AED to the prices in all countries. */
export const pricesFrom = (aed: number) =>
  inEachCountry((country) => Math.round(aed * rates[country] * 10) / 10);

/** Rounds to a price that stays whole after discounts in steps of five per cent. */
export const roundPrice = (aed: number) => Math.max(1, Math.round(aed / 20)) * 20;

export function inEachCountry<T>(getValue: (country: Country) => T): Record<Country, T> {
  return { ae: getValue('ae'), bh: getValue('bh'), qa: getValue('qa'), om: getValue('om') };
}

/** Rounded to three decimals, as used in Bahrain and Oman. */
export function sumBy<T>(items: T[], amount: (item: T) => number): number {
  return Math.round(items.reduce((sum, item) => sum + amount(item), 0) * 1000) / 1000;
}
