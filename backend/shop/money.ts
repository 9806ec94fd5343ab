import type { Country, Currency } from './types';

/**
 * An amount inside the shop: a whole number of the currency's smallest coin, so that sums stay
 * exact. Only what leaves the shop is written in whole currency units.
 */
export type MinorUnits = number;

export const currencies: Record<Country, Currency> = { ae: 'AED', bh: 'BHD', qa: 'QAR', om: 'OMR' };

export const toMinorUnits = (amount: number, country: Country): MinorUnits =>
  Math.round(Number((amount * coinsPerUnit[country]).toFixed(4)));

export const fromMinorUnits = (coins: MinorUnits, country: Country): number =>
  coins / coinsPerUnit[country];

/** What a point of the loyalty programme stands for: a tenth of a dirham, a hundredth of a dinar. */
export const POINT_VALUE: MinorUnits = 10;

export const formatAmount = (coins: MinorUnits, country: Country): string =>
  fromMinorUnits(coins, country).toFixed(digitsIn(country));

/** For those who read it: "AED 1,250.00". */
export function formatMoney(coins: MinorUnits, country: Country): string {
  const digits = digitsIn(country);
  const exactly = { minimumFractionDigits: digits, maximumFractionDigits: digits };
  return `${currencies[country]} ${fromMinorUnits(coins, country).toLocaleString('en', exactly)}`;
}

/** The same within a longer text, where it stays on one line. */
export const formatMoneyInline = (coins: MinorUnits, country: Country): string =>
  formatMoney(coins, country).replace(' ', '\u00a0');

const digitsIn = (country: Country) => Math.log10(coinsPerUnit[country]);

const coinsPerUnit: Record<Country, number> = { ae: 100, bh: 1000, qa: 100, om: 1000 };

/** The share of `total` that falls to each weight; the shares add up to `total`. */
export function allocate(total: MinorUnits, weights: MinorUnits[]): MinorUnits[] {
  let left = total;
  let weight = weights.reduce((sum, each) => sum + each, 0);
  return weights.map((each) => {
    const share = weight > 0 ? Math.round((left * each) / weight) : 0;
    left -= share;
    weight -= each;
    return share;
  });
}
