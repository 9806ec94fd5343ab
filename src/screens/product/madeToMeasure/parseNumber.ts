/**
 * Returns a valid decimal, or the beginning of one, with a decimal point instead of a comma.
 * Returns undefined for any other text.
 */
export function sanitizeDecimal(text: string): string | undefined {
  const number = text.replace(/[,٫]/, '.');
  return /^\d*\.?\d*$/.test(number) ? number : undefined;
}

/** Returns 0 for an empty field or a lone decimal point. */
export const parseNumber = (text: string) => Number(text) || 0;

export const roundUp = (text: string) => text && String(Math.ceil(parseNumber(text)));
