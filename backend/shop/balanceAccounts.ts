import type { MinorUnits } from './money';
import type { Shop } from './state';

/** What somebody has with the shop. It is the sum of what came and went. */
export interface BalanceAccount {
  number: string;
  /** The newest first. */
  transactions: Transaction[];
}

export interface Transaction {
  /** Below 0 when it leaves. */
  amount: MinorUnits;
  type: 'loaded' | 'earned' | 'paid' | 'refunded' | 'reversed';
  /** The order that it was for. */
  order?: string;
  at: Date;
  /** Until when it had to be spent. */
  expiresAt?: Date;
}

export const balanceOf = ({ transactions }: Pick<BalanceAccount, 'transactions'>): MinorUnits =>
  transactions.reduce((sum, { amount }) => sum + amount, 0);

export function addTransaction(
  shop: Shop,
  { transactions }: Pick<BalanceAccount, 'transactions'>,
  about: Omit<Transaction, 'at'>,
) {
  if (about.amount !== 0) transactions.unshift({ ...about, at: shop.now() });
}
