import type { Coins } from './money';
import type { Shop } from './state';

/** What somebody has with the shop. It is the sum of what came and went. */
export interface Account {
  number: string;
  /** The newest first. */
  moves: Move[];
}

export interface Move {
  /** Below 0 when it leaves. */
  amount: Coins;
  why: 'loaded' | 'earned' | 'paid' | 'given back' | 'taken back';
  /** The order that it was for. */
  order?: string;
  at: Date;
  /** Until when it had to be spent. */
  expiresAt?: Date;
}

export const balanceOf = ({ moves }: Pick<Account, 'moves'>): Coins =>
  moves.reduce((sum, { amount }) => sum + amount, 0);

export function move(shop: Shop, { moves }: Pick<Account, 'moves'>, about: Omit<Move, 'at'>) {
  if (about.amount !== 0) moves.unshift({ ...about, at: shop.now() });
}
