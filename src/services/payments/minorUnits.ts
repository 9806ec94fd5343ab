import { roundHalfUp } from '#/core/format/decimal';

/** An amount as payment providers take it, in hundredths whatever the currency. */
export const toMinorUnits = (amount: number) => String(Math.round(roundHalfUp(amount, 2) * 100));
