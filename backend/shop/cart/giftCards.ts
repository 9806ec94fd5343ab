import { randomInt } from 'node:crypto';

import { text } from '../../data/text';
import { MINUTE } from '../days';
import { toCoins } from '../money';
import type { Coins } from '../money';
import { Refusal, part } from '../state';
import type { Shop } from '../state';
import type { Country } from '../types';

export interface GiftCard {
  number: string;
  /** An "E-Gift" card is spent only by who knows its PIN. */
  type: 'E-Gift' | 'Plastic';
  pin?: string;
  country: Country;
  amount: Coins;
  balance: Coins;
  validUpTo: string;
}

const giftCards = part((shop) => {
  const validUpTo = yearsFrom(shop.now(), 1);
  return new Map(
    seeds.map(({ amount, spent = 0, ...card }) => {
      const coins = toCoins(amount, card.country);
      const balance = coins - toCoins(spent, card.country);
      return [card.number, { ...card, amount: coins, balance, validUpTo }];
    }),
  );
});

/** Who has shown the PIN of a card, and wrong attempts at it. */
const unlocked = part(() => new Map<string, { by: string; until: number }>());
const misses = part(() => new Map<string, number>());

export const findGiftCard = (shop: Shop, number: string): GiftCard | undefined =>
  giftCards(shop).get(number.replace(/[\s-]/g, '').toUpperCase());

/** Whether the PIN is right. It opens the card for its caller for a quarter of an hour. */
export function enterPin(
  { shop, bearer }: { shop: Shop; bearer: string },
  number: string,
  pin: string,
): boolean {
  const card = findGiftCard(shop, number);
  if (!card?.pin) return false;
  const missed = misses(shop).get(card.number) ?? 0;
  if (missed >= 5)
    throw new Refusal(
      text(
        'Too many attempts. Please contact our customer care.',
        'محاولات كثيرة. يرجى التواصل مع خدمة العملاء.',
      ),
    );
  if (card.pin !== pin) {
    misses(shop).set(card.number, missed + 1);
    return false;
  }
  misses(shop).delete(card.number);
  unlocked(shop).set(card.number, { by: bearer, until: shop.now().getTime() + 15 * MINUTE });
  return true;
}

/** The card, if its caller may pay with it in this country. */
export function openGiftCard(
  { shop, bearer }: { shop: Shop; bearer: string },
  number: string,
  country: Country,
): GiftCard {
  const card = findGiftCard(shop, number);
  const pass = unlocked(shop).get(card?.number ?? '');
  if (!card)
    throw new Refusal(text('This gift card does not exist', 'بطاقة الهدايا هذه غير موجودة'));
  if (card.country !== country)
    throw new Refusal(
      text('This gift card belongs to another country', 'بطاقة الهدايا هذه تخص بلداً آخر'),
    );
  if (new Date(card.validUpTo) < shop.now())
    throw new Refusal(text('This gift card has expired', 'انتهت صلاحية بطاقة الهدايا هذه'));
  if (card.pin && !(pass?.by === bearer && pass.until > shop.now().getTime())) {
    throw new Refusal(
      text('Please enter the PIN of this gift card', 'يرجى إدخال الرقم السري لبطاقة الهدايا'),
    );
  }
  if (card.balance <= 0)
    throw new Refusal(
      text('There is no balance left on this gift card', 'لم يتبق رصيد في بطاقة الهدايا هذه'),
    );
  return card;
}

export function issueGiftCard(shop: Shop, country: Country, amount: Coins): GiftCard {
  const digits = (length: number) => String(randomInt(10 ** length)).padStart(length, '0');
  const card: GiftCard = {
    number: `VG${digits(10)}`,
    type: 'E-Gift',
    pin: digits(4),
    country,
    amount,
    balance: amount,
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

type Seed = Omit<GiftCard, 'amount' | 'balance' | 'validUpTo'> & { amount: number; spent?: number };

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
