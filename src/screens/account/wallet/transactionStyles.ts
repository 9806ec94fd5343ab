import { type IconName, palette } from '#/components';

interface Mode {
  icon: IconName;
  sign: string;
  color: string;
}

/** How money that comes into the wallet is told from what goes out of it. */
export const transactionStyles: Record<'credit' | 'debit', Mode> = {
  credit: { icon: 'plus', sign: '+', color: palette.green_3 },
  debit: { icon: 'minus', sign: '-', color: palette.red },
};
