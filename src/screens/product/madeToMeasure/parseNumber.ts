/** What may be typed as a measure; a comma is a decimal point too. Nothing for any other text. */
export function sanitizeDecimal(text: string): string | undefined {
  const typed = text.replace(/[,٫]/, '.');
  return /^\d*\.?\d*$/.test(typed) ? typed : undefined;
}

/** An empty field counts as 0, and so does a lone point. */
export const parseNumber = (text: string) => Number(text) || 0;
