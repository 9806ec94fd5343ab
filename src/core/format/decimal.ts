/**
 * Rounds the number as it is written: 1.005 is 1.01, although its binary value lies below the half.
 */
export function roundHalfUp(value: number, places: number): number {
  const size = Math.abs(value);
  if (size < 1e-6) return 0;
  const rounded = Number(`${Math.round(Number(`${size}e${places}`))}e-${places}`);
  return value < 0 ? -rounded : rounded;
}

/** 1234.5 with two decimals is "1,234.50". */
export function formatDecimal(value: number, places: number): string {
  const [whole = '', fraction] = roundHalfUp(value, places).toFixed(places).split('.');
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, ',');
  return fraction ? `${grouped}.${fraction}` : grouped;
}

/** A number, or a text that reads as one. */
export const isNumber = (value: unknown) =>
  typeof value === 'number' || (typeof value === 'string' && !Number.isNaN(Number(value)));
