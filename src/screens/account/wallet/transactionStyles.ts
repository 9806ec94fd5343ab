import { type IconName, palette } from '#/components';

interface TransactionStyle {
  icon: IconName;
  sign: string;
  color: string;
}

export const transactionStyles: Record<'credit' | 'debit', TransactionStyle> = {
  credit: { icon: 'plus', sign: '+', color: palette.green_3 },
  debit: { icon: 'minus', sign: '-', color: palette.red },
};
