/** Payment providers use hundredths, whatever the currency. */
export const toMinorUnits = (amount: number) => String(Math.round(amount * 100));
