import type { Country, Currency } from './types';

/**
 * An amount inside the shop: a whole number of the currency's smallest coin, so that sums stay
 * exact. Only what leaves the shop is written in whole currency units.
 */
export type Coins = number;

export const currencies: Record<Country, Currency> = { ae: 'AED', bh: 'BHD', qa: 'QAR', om: 'OMR' };

export const toCoins = (amount: number, country: Country): Coins =>
  Math.round(Number((amount * coinsPerUnit[country]).toFixed(4)));

export const toAmount = (coins: Coins, country: Country): number => coins / coinsPerUnit[country];

/** What a point of the loyalty programme stands for: a tenth of a dirham, a hundredth of a dinar. */
export const POINT: Coins = 10;

export const writeAmount = (coins: Coins, country: Country): string =>
  toAmount(coins, country).toFixed(digitsIn(country));

/** For those who read it: "AED 1,250.00". */
export function writeMoney(coins: Coins, country: Country): string {
  const digits = digitsIn(country);
  const exactly = { minimumFractionDigits: digits, maximumFractionDigits: digits };
  return `${currencies[country]} ${toAmount(coins, country).toLocaleString('en', exactly)}`;
}

/** The same within a longer text, where it stays on one line. */
export const writeMoneyInText = (coins: Coins, country: Country): string =>
  writeMoney(coins, country).replace(' ', '\u00a0');

const digitsIn = (country: Country) => Math.log10(coinsPerUnit[country]);

const coinsPerUnit: Record<Country, number> = { ae: 100, bh: 1000, qa: 100, om: 1000 };

/** The share of `total` that falls to each weight; the shares add up to `total`. */
export function shareOut(total: Coins, weights: Coins[]): Coins[] {
  let left = total;
  let weight = weights.reduce((sum, each) => sum + each, 0);
  return weights.map((each) => {
    const share = weight > 0 ? Math.round((left * each) / weight) : 0;
    left -= share;
    weight -= each;
    return share;
  });
}
