/** Rounds the decimal notation, so that 1.005 becomes 1.01 despite its lower binary value. */
export function roundHalfUp(value: number, decimals: number): number {
  const magnitude = Math.abs(value);
  if (magnitude < 1e-6) return 0;
  const rounded = Number(`${Math.round(Number(`${magnitude}e${decimals}`))}e-${decimals}`);
  return value < 0 ? -rounded : rounded;
}

/** 1234.5 with two decimals becomes "1,234.50". */
export function formatDecimal(value: number, decimals: number): string {
  const [integer = '', fraction] = roundHalfUp(value, decimals).toFixed(decimals).split('.');
  const grouped = integer.replace(/\B(?=(\d{3})+$)/g, ',');
  return fraction ? `${grouped}.${fraction}` : grouped;
}

/** True for numbers and numeric strings. */
export const isNumber = (value: unknown) =>
  typeof value === 'number' || (typeof value === 'string' && !Number.isNaN(Number(value)));
