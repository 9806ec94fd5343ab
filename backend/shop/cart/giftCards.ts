import { randomInt } from 'node:crypto';

import { normalizeCode } from '#/core/format/input';

import { text } from '../../data/text';
import { balanceOf } from '../balanceAccounts';
import type { BalanceAccount, Transaction } from '../balanceAccounts';
import type { Caller } from '../customers';
import { MINUTE } from '../days';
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

/** Time until which a caller may use a card after entering its PIN. */
const verifiedUntil = defineState(() => new Map<string, number>());

/** Wrong PINs by card number. */
const failedAttempts = defineState(() => new Map<string, number>());

const verificationKey = ({ bearer }: Caller, { number }: GiftCard) => `${number} ${bearer}`;

export const findGiftCard = (shop: Shop, number: string): GiftCard | undefined =>
  giftCards(shop).get(normalizeCode(number));

/** If the PIN is correct, the caller may use the card for 15 minutes. */
export function verifyPin(caller: Caller, number: string, pin: string): boolean {
  const { shop } = caller;
  const card = findGiftCard(shop, number);
  if (!card?.pin) return false;
  const failures = failedAttempts(shop).get(card.number) ?? 0;
  if (failures >= 5)
    throw new ApiError(
      text(
        'Too many attempts. Please contact customer care.',
        'محاولات كثيرة. يرجى التواصل مع خدمة العملاء.',
      ),
    );
  if (card.pin !== pin) {
    failedAttempts(shop).set(card.number, failures + 1);
    return false;
  }
  failedAttempts(shop).delete(card.number);
  verifiedUntil(shop).set(verificationKey(caller, card), shop.now().getTime() + 15 * MINUTE);
  return true;
}

/** Applies a gift card to the cart. Its PIN has to be entered again for the next use. */
export function applyGiftCard(caller: Caller, cart: Cart, number: string) {
  const { shop } = caller;
  const card = findGiftCard(shop, number);
  if (!card)
    throw new ApiError(text('We couldn’t find this gift card', 'بطاقة الهدايا هذه غير موجودة'));
  if (card.number === cart.giftCard) return;
  if (card.country !== cart.country)
    throw new ApiError(
      text('This gift card can’t be used in this country', 'بطاقة الهدايا هذه تخص بلداً آخر'),
    );
  if (new Date(card.validUpTo) < shop.now())
    throw new ApiError(text('This gift card has expired', 'انتهت صلاحية بطاقة الهدايا هذه'));
  const expiresAt = verifiedUntil(shop).get(verificationKey(caller, card)) ?? 0;
  if (card.pin && expiresAt <= shop.now().getTime()) {
    throw new ApiError(
      text('Please enter the PIN of this gift card', 'يرجى إدخال الرقم السري لبطاقة الهدايا'),
    );
  }
  if (balanceOf(card) <= 0)
    throw new ApiError(
      text('This gift card has no balance left', 'لم يتبق رصيد في بطاقة الهدايا هذه'),
    );
  verifiedUntil(shop).delete(verificationKey(caller, card));
  cart.giftCard = card.number;
}

export function issueGiftCard(shop: Shop, country: Country, amount: MinorUnits): GiftCard {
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
  const end = new Date(start);
  end.setFullYear(end.getFullYear() + years);
  return end.toISOString();
}

type Seed = Pick<GiftCard, 'number' | 'type' | 'pin' | 'country'> & {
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
