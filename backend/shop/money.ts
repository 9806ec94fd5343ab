import type { Country, Currency } from './types';

/**
 * An amount in the currency’s smallest unit, such as fils, so that sums stay exact. Only API
 * responses use whole currency units.
 */
export type MinorUnits = number;

export const currencies: Record<Country, Currency> = { ae: 'AED', bh: 'BHD', qa: 'QAR', om: 'OMR' };

export const toMinorUnits = (amount: number, country: Country): MinorUnits =>
  Math.round(Number((amount * minorUnitsPerUnit[country]).toFixed(4)));

export const fromMinorUnits = (amount: MinorUnits, country: Country): number =>
  amount / minorUnitsPerUnit[country];

/** The value of a loyalty point: AED 0.10 or BHD 0.010. */
export const POINT_VALUE: MinorUnits = 10;

export const formatAmount = (amount: MinorUnits, country: Country): string =>
  fromMinorUnits(amount, country).toFixed(fractionDigitsIn(country));

/** Example: "AED 1,250.00". */
export function formatMoney(amount: MinorUnits, country: Country): string {
  const digits = fractionDigitsIn(country);
  const fractionOptions = { minimumFractionDigits: digits, maximumFractionDigits: digits };
  return `${currencies[country]} ${fromMinorUnits(amount, country).toLocaleString('en', fractionOptions)}`;
}

const fractionDigitsIn = (country: Country) => Math.log10(minorUnitsPerUnit[country]);

const minorUnitsPerUnit: Record<Country, number> = { ae: 100, bh: 1000, qa: 100, om: 1000 };

/** Splits an amount in proportion to the weights, without losing a unit to rounding. */
export function allocate(total: MinorUnits, weights: MinorUnits[]): MinorUnits[] {
  let remaining = total;
  let remainingWeight = weights.reduce((sum, each) => sum + each, 0);
  return weights.map((each) => {
    const share = remainingWeight > 0 ? Math.round((remaining * each) / remainingWeight) : 0;
    remaining -= share;
    remainingWeight -= each;
    return share;
  });
}
