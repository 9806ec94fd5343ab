import { balanceOf } from '../accounts';
import type { Account } from '../accounts';
import type { Entry } from '../bill';
import { customers } from '../customers';
import type { Coins } from '../money';
import type { Shop } from '../state';
import type { Country } from '../types';
import type { Cart } from '.';
import { findGiftCard } from './giftCards';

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
}

/** What pays before any payment method does, one after the other. */
const purses: Record<PurseName, Purse> = {
  giftCard: {
    accountOf: (shop, { giftCard = '' }) => findGiftCard(shop, giftCard),
    isChosen: () => true,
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
