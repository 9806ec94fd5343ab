export type Range = [low: number, high: number];

interface Limits {
  min: number;
  max: number;
}

/** The limits of one thumb, which can’t pass the other. */
export const getThumbLimits = ([low, high]: Range, end: 0 | 1, { min, max }: Limits): Limits =>
  end === 0 ? { min, max: high } : { min: low, max };

/** A twentieth of the range, rounded to a whole number. */
export const getStepSize = ({ min, max }: Limits) => Math.max(1, Math.round((max - min) / 20));
