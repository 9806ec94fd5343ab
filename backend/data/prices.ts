import type { Country } from '../shop/types';

const rates: Record<Country, number> = { ae: 1, bh: 0.1, qa: 1, om: 0.1 };

/** A price in AED as it stands on the label in each country. */
export const pricesFrom = (aed: number) =>
  inEachCountry((country) => Math.round(aed * rates[country] * 10) / 10);

/** A price from which five, ten or more per cent can be taken without a remainder. */
export const roundPrice = (aed: number) => Math.max(1, Math.round(aed / 20)) * 20;

export function inEachCountry<T>(give: (country: Country) => T): Record<Country, T> {
  return { ae: give('ae'), bh: give('bh'), qa: give('qa'), om: give('om') };
}

/** Exact to the smallest coin. */
export function sumBy<T>(items: T[], amount: (item: T) => number): number {
  return Math.round(items.reduce((sum, item) => sum + amount(item), 0) * 1000) / 1000;
}
