/*
 * Keeps the gift cards of a shop and decides who may put one on a cart. The cards live in a map by
 * number, filled from the seeds and extended by `issueGiftCard`. A card with a PIN takes two
 * steps: `verifyPin` remembers the caller and the card, and `applyGiftCard` then accepts that
 * pair. Applying stores the card’s number on the cart and leaves its balance untouched.
 */
import { randomInt } from 'node:crypto';

import { normalizeCode } from '#/core/format/input';

import { text } from '../../data/text';
import type { BalanceAccount, Transaction } from '../balanceAccounts';
import type { Caller } from '../customers';
import { toMinorUnits } from '../money';
import type { MinorUnits } from '../money';
import { ApiError, defineState } from '../state';
import type { Shop } from '../state';
import type { Country } from '../types';
import type { Cart } from '.';

export interface GiftCard extends BalanceAccount {
  /** E-gift cards require a PIN. */
  type: 'E-Gift' | 'Plastic';
  pin?: string;
  country: Country;
  /** The initial balance. */
  amount: MinorUnits;
  validUpTo: string;
}

const giftCards = defineState((shop) => {
  const validUpTo = yearsFrom(shop.now(), 1);
  return new Map(
    seeds.map(({ amount, spent = 0, ...card }): [string, GiftCard] => {
      const value = toMinorUnits(amount, card.country);
      const transactions: Transaction[] = [{ amount: value, type: 'loaded', at: shop.now() }];
      if (spent) {
        // Payments go in front of the loading and are negative. For 150 loaded and 29.25 spent,
        // the transactions add up to 120.75, while `amount` stays at 150.
        transactions.unshift({
          amount: -toMinorUnits(spent, card.country),
          type: 'paid',
          at: shop.now(),
        });
      }
      return [card.number, { ...card, amount: value, transactions, validUpTo }];
    }),
  );
});

/** The customers and guests that have verified a card with its PIN. */
const verifiedCallers = defineState(() => new Set<string>());

/**
 * Includes the card number, so verifying one card doesn’t unlock another for the same caller.
 */
const callerKey = ({ bearer }: Caller, { number }: GiftCard) => `${number} ${bearer}`;

export const findGiftCard = (shop: Shop, number: string): GiftCard | undefined =>
  giftCards(shop).get(normalizeCode(number));

/** If the PIN is correct, the caller can apply the card. */
export function verifyPin(caller: Caller, number: string, pin: string): boolean {
  const card = findGiftCard(caller.shop, number);
  // A card without a PIN fails here too, but `applyGiftCard` doesn’t ask for verification then.
  if (!card?.pin || card.pin !== pin) return false;
  verifiedCallers(caller.shop).add(callerKey(caller, card));
  return true;
}

export function applyGiftCard(caller: Caller, cart: Cart, number: string) {
  const card = findGiftCard(caller.shop, number);
  if (!card)
    throw new ApiError(text('We couldn’t find this gift card', 'بطاقة الهدايا هذه غير موجودة'));
  // A card’s amounts are in the currency of its country, so they can’t be set against a cart in
  // another one.
  if (card.country !== cart.country)
    throw new ApiError(
      text('This gift card can’t be used in this country', 'بطاقة الهدايا هذه تخص بلداً آخر'),
    );
  if (card.pin && !verifiedCallers(caller.shop).has(callerKey(caller, card)))
    throw new ApiError(
      text('Please enter the PIN of this gift card', 'يرجى إدخال الرقم السري لبطاقة الهدايا'),
    );
  cart.giftCard = card.number;
}

export function issueGiftCard(shop: Shop, country: Country, amount: MinorUnits): GiftCard {
  // The upper bound is exclusive, so 4 digits cover 0 to 9999; padding turns 42 into "0042".
  const digits = (length: number) => String(randomInt(10 ** length)).padStart(length, '0');
  const card: GiftCard = {
    number: `VG${digits(10)}`,
    type: 'E-Gift',
    pin: digits(4),
    country,
    amount,
    transactions: [{ amount, type: 'loaded', at: shop.now() }],
    validUpTo: yearsFrom(shop.now(), 1),
  };
  giftCards(shop).set(card.number, card);
  return card;
}

function yearsFrom(start: Date, years: number): string {
  // Works on a copy, because `setFullYear` changes the date in place. 29 February plus one year
  // becomes 1 March.
  const end = new Date(start);
  end.setFullYear(end.getFullYear() + years);
  return end.toISOString();
}

type Seed = Pick<GiftCard, 'number' | 'type' | 'pin' | 'country'> & {
  /**
   * In whole currency units, unlike the `amount` of a gift card.
   */
  amount: number;
  spent?: number;
};

const seeds: Seed[] = [
  { number: 'VG1000000001', type: 'Plastic', country: 'ae', amount: 200 },
  { number: 'VG1000000002', type: 'E-Gift', pin: '2468', country: 'ae', amount: 500 },
  { number: 'VG1000000003', type: 'Plastic', country: 'ae', amount: 100, spent: 100 },
  { number: 'VG1000000004', type: 'Plastic', country: 'ae', amount: 150, spent: 29.25 },
  { number: 'VG2000000001', type: 'Plastic', country: 'bh', amount: 20 },
  { number: 'VG2000000002', type: 'E-Gift', pin: '2468', country: 'bh', amount: 50 },
  { number: 'VG3000000001', type: 'Plastic', country: 'qa', amount: 200 },
  { number: 'VG4000000001', type: 'Plastic', country: 'om', amount: 20 },
];
