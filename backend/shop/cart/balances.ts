/*
 * Works out how much of a cart's cost its gift card, points and wallet cover. Each type has an
 * entry in one table, which tells how to find the account and whether the cart uses it.
 * payFromBalances goes through that table and returns negative bill entries, but adds no
 * transactions to the accounts.
 */
import { balanceOf } from '../balanceAccounts';
import type { BalanceAccount } from '../balanceAccounts';
import type { BillEntry } from '../bill';
import { customers, findOrCreateWallet } from '../customers';
import type { MinorUnits } from '../money';
import type { Shop } from '../state';
import type { Country } from '../types';
import type { Cart } from '.';
import { findGiftCard } from './giftCards';

export type BalanceType = 'giftCard' | 'points' | 'wallet';

/** A cart or an order. */
interface Payer {
  customerId?: string;
  country: Country;
  giftCard?: string;
}

interface BalanceSource {
  accountOf(shop: Shop, payer: Payer): BalanceAccount | undefined;
  isSelected(cart: Cart): boolean | undefined;
}

/** Balances are used before the payment method, in this order. */
const balanceSources: Record<BalanceType, BalanceSource> = {
  giftCard: {
    accountOf: (shop, { giftCard = '' }) => findGiftCard(shop, giftCard),
    isSelected: () => true,
  },
  points: {
    accountOf: (shop, { customerId = '' }) => customers(shop).get(customerId)?.loyalty,
    isSelected: ({ usesPoints }) => usesPoints,
  },
  wallet: {
    // Unlike points, the wallet also depends on the country. Guests have none.
    accountOf(shop, { customerId = '', country }) {
      const customer = customers(shop).get(customerId);
      return customer && findOrCreateWallet(customer, country);
    },
    isSelected: ({ usesWallet }) => usesWallet,
  },
};

/**
 * Object.keys keeps the order of the table, so moving an entry there changes which balance is used
 * first.
 */
export const balanceTypes = Object.keys(balanceSources) as BalanceType[];

export const findBalanceAccount = (
  shop: Shop,
  type: BalanceType,
  payer: Payer,
): BalanceAccount | undefined => balanceSources[type].accountOf(shop, payer);

export function payFromBalances(shop: Shop, cart: Cart, due: MinorUnits): BillEntry[] {
  let unpaid = due;
  return balanceTypes.flatMap((type) => {
    const account = balanceSources[type].isSelected(cart) && findBalanceAccount(shop, type, cart);
    // With 10000 due, a gift card of 3000 and points of 8000, the card pays 3000, the points 7000
    // and the wallet nothing. A balance below zero counts as zero, or it would raise the amount
    // due.
    const paid = account ? Math.max(0, Math.min(unpaid, balanceOf(account))) : 0;
    unpaid -= paid;
    return paid > 0 ? [{ kind: type, amount: -paid }] : [];
  });
}
