/** An amount as payment providers take it: in hundredths, whatever the currency. */
export const toMinorUnits = (amount: number) => String(Math.round(amount * 100));
