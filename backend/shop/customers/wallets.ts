import { newId } from '.';
import { DAY } from '../days';
import { toAmount, toCoins } from '../money';
import type { Coins } from '../money';
import { part } from '../state';
import type { Shop } from '../state';
import type { Country, Customer } from '../types';

/** Money that came into a wallet or left it. */
export interface WalletMove {
  id: string;
  number: string;
  title: string;
  mode: 'credit' | 'debit';
  amount: Coins;
  /** What the wallet held afterwards. */
  balance: Coins;
  status: 'completed' | 'pending';
  createdAt: string;
  expiryAt?: string;
}

const moves = part(() => new Map<string, WalletMove[]>());

export const walletBalance = ({ wallets }: Customer, country: Country): Coins =>
  toCoins(wallets[country]?.balance ?? 0, country);

/** The moves of a customer's wallet, newest first. */
export function walletMoves(shop: Shop, customer: Customer, country: Country): WalletMove[] {
  const wallet = customer.wallets[country];
  if (!wallet) return [];
  const known = moves(shop).get(wallet.walletId);
  if (known) return known;
  const past = pastMoves(shop, walletBalance(customer, country));
  moves(shop).set(wallet.walletId, past);
  return past;
}

/** Puts money into the wallet, or takes it out where `amount` is below 0. */
export function moveMoney(
  shop: Shop,
  customer: Customer,
  country: Country,
  { amount, title }: { amount: Coins; title: string },
) {
  const past = walletMoves(shop, customer, country);
  const wallet = (customer.wallets[country] ??= { walletId: newId(), balance: 0 });
  const balance = toCoins(wallet.balance, country) + amount;
  wallet.balance = toAmount(balance, country);
  moves(shop).set(wallet.walletId, [
    describeMove(past.length, { amount, title, balance, createdAt: shop.now() }),
    ...past,
  ]);
}

type Move = { amount: Coins; title: string; balance: Coins; createdAt: Date };

const describeMove = (index: number, { amount, createdAt, ...move }: Move): WalletMove => ({
  ...move,
  id: newId(),
  number: `WT${String(100001 + index)}`,
  mode: amount < 0 ? 'debit' : 'credit',
  amount: Math.abs(amount),
  status: 'completed',
  createdAt: createdAt.toISOString(),
});

/** A believable past that leads to today's balance: refunds, each spent on the next order. */
function pastMoves(shop: Shop, today: Coins): WalletMove[] {
  const amounts = Array.from({ length: 12 }, (_, index) => (index + 2) * 1500).flatMap((each) => [
    each,
    -each,
  ]);
  let balance = 0;
  const past = [...amounts, today].map((amount, index, all) => {
    const days = (all.length - index) * 9;
    return describeMove(index, {
      amount,
      title: amount < 0 ? 'Paid for an order' : 'Refund of a return',
      balance: (balance += amount),
      createdAt: new Date(shop.now().getTime() - days * DAY),
    });
  });
  return past.toReversed();
}
