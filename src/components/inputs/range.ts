export type Range = [low: number, high: number];

interface Limits {
  min: number;
  max: number;
}

/** How far one end may go: never past the other. */
export const getThumbLimits = ([low, high]: Range, end: 0 | 1, { min, max }: Limits): Limits =>
  end === 0 ? { min, max: high } : { min: low, max };

/** One press of a key moves a twentieth of the way, in whole numbers. */
export const getStepSize = ({ min, max }: Limits) => Math.max(1, Math.round((max - min) / 20));
