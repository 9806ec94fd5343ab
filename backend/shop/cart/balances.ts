import { balanceOf, addTransaction } from '../balanceAccounts';
import type { BalanceAccount } from '../balanceAccounts';
import type { BillEntry } from '../bill';
import { customers } from '../customers';
import type { MinorUnits } from '../money';
import type { Shop } from '../state';
import type { Country } from '../types';
import type { Cart } from '.';
import { findGiftCard, extendGiftCard } from './giftCards';

export type BalanceType = 'giftCard' | 'points' | 'wallet';

/** Whose money it is: a cart tells, and so does its order. */
interface Payer {
  customerId?: string;
  country: Country;
  giftCard?: string;
}

interface Purse {
  accountOf(shop: Shop, payer: Payer): BalanceAccount | undefined;
  /** Whether the shopper wants to pay with it. */
  isSelected(cart: Cart): boolean | undefined;
  /** It may have ended since it paid: what comes back can be spent. */
  reopen?(shop: Shop, payer: Payer): void;
}

/** What pays before any payment method does, one after the other. */
const purses: Record<BalanceType, Purse> = {
  giftCard: {
    accountOf: (shop, { giftCard = '' }) => findGiftCard(shop, giftCard),
    isSelected: () => true,
    reopen: (shop, { giftCard = '' }) => extendGiftCard(shop, giftCard),
  },
  points: {
    accountOf: (shop, { customerId = '' }) => customers(shop).get(customerId)?.loyalty,
    isSelected: ({ usesPoints }) => usesPoints,
  },
  wallet: {
    accountOf: (shop, { customerId = '', country }) =>
      customers(shop).get(customerId)?.wallets[country],
    isSelected: ({ usesWallet }) => usesWallet,
  },
};

export const balanceTypes = Object.keys(purses) as BalanceType[];

export const findBalanceAccount = (
  shop: Shop,
  name: BalanceType,
  payer: Payer,
): BalanceAccount | undefined => purses[name].accountOf(shop, payer);

/** Pays back to a purse what it has paid for an order. Tells whether the purse is still there. */
export function refundToBalance(
  shop: Shop,
  name: BalanceType,
  order: Payer & { reference: string },
  amount: MinorUnits,
): boolean {
  const purse = findBalanceAccount(shop, name, order);
  if (!purse) return false;
  addTransaction(shop, purse, { amount, type: 'refunded', order: order.reference });
  if (amount > 0) purses[name].reopen?.(shop, order);
  return true;
}

/** Each pays what those before it have left open. */
export function payFromBalances(shop: Shop, cart: Cart, due: MinorUnits): BillEntry[] {
  let open = due;
  return balanceTypes.flatMap((kind) => {
    const purse = purses[kind].isSelected(cart) && findBalanceAccount(shop, kind, cart);
    const paid = purse ? Math.max(0, Math.min(open, balanceOf(purse))) : 0;
    open -= paid;
    return paid > 0 ? [{ kind, amount: -paid }] : [];
  });
}
