import type { MinorUnits } from './money';
import type { Shop } from './state';

/** A balance of gift card, points or wallet: the sum of its transactions. */
export interface BalanceAccount {
  number: string;
  /** Newest first. */
  transactions: Transaction[];
}

export interface Transaction {
  /** Negative for payments and reversals. */
  amount: MinorUnits;
  type: 'loaded' | 'earned' | 'paid' | 'refunded' | 'reversed';
  /** Order reference. */
  order?: string;
  at: Date;
  expiresAt?: Date;
}

export const balanceOf = ({ transactions }: Pick<BalanceAccount, 'transactions'>): MinorUnits =>
  transactions.reduce((sum, { amount }) => sum + amount, 0);

export function addTransaction(
  shop: Shop,
  { transactions }: Pick<BalanceAccount, 'transactions'>,
  transaction: Omit<Transaction, 'at'>,
) {
  if (transaction.amount !== 0) transactions.unshift({ ...transaction, at: shop.now() });
}
