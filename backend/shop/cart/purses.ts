import { balanceOf, move } from '../accounts';
import type { Account } from '../accounts';
import type { Entry } from '../bill';
import { customers } from '../customers';
import type { Coins } from '../money';
import type { Shop } from '../state';
import type { Country } from '../types';
import type { Cart } from '.';
import { findGiftCard, prolongGiftCard } from './giftCards';

export type PurseName = 'giftCard' | 'points' | 'wallet';

/** Whose money it is: a cart tells, and so does its order. */
interface Payer {
  customerId?: string;
  country: Country;
  giftCard?: string;
}

interface Purse {
  accountOf(shop: Shop, payer: Payer): Account | undefined;
  /** Whether the shopper wants to pay with it. */
  isChosen(cart: Cart): boolean | undefined;
  /** It may have ended since it paid: what comes back can be spent. */
  reopen?(shop: Shop, payer: Payer): void;
}

/** What pays before any payment method does, one after the other. */
const purses: Record<PurseName, Purse> = {
  giftCard: {
    accountOf: (shop, { giftCard = '' }) => findGiftCard(shop, giftCard),
    isChosen: () => true,
    reopen: (shop, { giftCard = '' }) => prolongGiftCard(shop, giftCard),
  },
  points: {
    accountOf: (shop, { customerId = '' }) => customers(shop).get(customerId)?.loyalty,
    isChosen: ({ usesPoints }) => usesPoints,
  },
  wallet: {
    accountOf: (shop, { customerId = '', country }) =>
      customers(shop).get(customerId)?.wallets[country],
    isChosen: ({ usesWallet }) => usesWallet,
  },
};

export const purseNames = Object.keys(purses) as PurseName[];

export const purseOf = (shop: Shop, name: PurseName, payer: Payer): Account | undefined =>
  purses[name].accountOf(shop, payer);

/** Pays back to a purse what it has paid for an order. Tells whether the purse is still there. */
export function giveBack(
  shop: Shop,
  name: PurseName,
  order: Payer & { reference: string },
  amount: Coins,
): boolean {
  const purse = purseOf(shop, name, order);
  if (!purse) return false;
  move(shop, purse, { amount, why: 'given back', order: order.reference });
  if (amount > 0) purses[name].reopen?.(shop, order);
  return true;
}

/** Each pays what those before it have left open. */
export function payFromPurses(shop: Shop, cart: Cart, due: Coins): Entry[] {
  let open = due;
  return purseNames.flatMap((kind) => {
    const purse = purses[kind].isChosen(cart) && purseOf(shop, kind, cart);
    const paid = purse ? Math.max(0, Math.min(open, balanceOf(purse))) : 0;
    open -= paid;
    return paid > 0 ? [{ kind, amount: -paid }] : [];
  });
}
