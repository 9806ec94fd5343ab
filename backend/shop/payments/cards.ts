import { randomUUID } from 'node:crypto';

import { text } from '../../data/text';
import { customers, newId } from '../customers';
import type { Order } from '../orders/order';
import { receivePayment } from '../orders/paying';
import { defineState, ApiError } from '../state';
import type { Shop } from '../state';
import type { Card } from '../types';

/** What a token stands for. Neither the whole number nor the security code is ever kept. */
type KnownCard = Pick<Card, 'maskedNumber' | 'expiry' | 'scheme'>;

const known = defineState(() => new Map<string, KnownCard>());

const retired = defineState(() => new Set<string>());

/** Cards to try the shop with: what becomes of a payment is told by their last four digits. */
const trials: Record<string, 'declined' | 'challenge'> = {
  '0002': 'declined',
  '0003': 'challenge',
};

interface TypedCard {
  number: string;
  /** Year and month: "3009". */
  expiry: string;
  securityCode: string;
}

/** Takes a card as it was typed, and gives the token by which it can be charged. */
export function tokenizeCard(shop: Shop, { number, expiry, securityCode }: TypedCard): string {
  const month = Number(expiry.slice(2));
  const isOver = expiry < shop.now().toISOString().slice(2, 7).replace('-', '');
  if (!/^\d{13,19}$/.test(number) || !addsUp(number)) throw new ApiError('Invalid card number');
  if (!/^\d{4}$/.test(expiry) || month < 1 || month > 12 || isOver) {
    throw new ApiError(text('Invalid expiry date', 'تاريخ انتهاء البطاقة غير صحيح'));
  }
  if (!/^\d{3,4}$/.test(securityCode)) throw new ApiError('Invalid CVV');

  const token = `tok_${randomUUID()}`;
  known(shop).set(token, { maskedNumber: mask(number), expiry, scheme: schemeOf(number) });
  return token;
}

export const findCardByToken = (shop: Shop, token: string): KnownCard | undefined =>
  known(shop).get(token) ??
  [...customers(shop).values()].flatMap(({ cards }) => cards).find((card) => card.token === token);

/** Charges an order to a card. A bank that asks first is answered on a page of its own. */
export function charge(shop: Shop, order: Order, token: string): 'paid' | 'declined' | 'challenge' {
  const card = findCardByToken(shop, token);
  if (!card || retired(shop).has(token) || order.state !== 'unpaid') return 'declined';
  const trial = trials[card.maskedNumber.slice(-4)];
  if (!trial) receivePayment(shop, order);
  return trial ?? 'paid';
}

/** The customer of an order wants to pay with the same card again. */
export function saveCard(shop: Shop, { customerId = '', country }: Order, token: string) {
  const customer = customers(shop).get(customerId);
  const card = known(shop).get(token);
  if (!customer || !card || customer.cards.some((each) => each.token === token)) return;
  const holder = `${customer.firstName} ${customer.lastName}`.toUpperCase();
  customer.cards.unshift({ _id: newId(), country, holder, token, ...card });
}

/** A card that its owner no longer wants to pay with is not charged again. */
export function revokeCardToken(shop: Shop, token: string) {
  if (!findCardByToken(shop, token)) throw new ApiError('There is no such card', 404);
  retired(shop).add(token);
}

const mask = (number: string) =>
  number.slice(0, 6) + '*'.repeat(number.length - 10) + number.slice(-4);

function schemeOf(number: string): string | undefined {
  if (number.startsWith('4')) return 'VISA';
  if (/^5[1-5]|^2[2-7]/.test(number)) return 'MASTERCARD';
  return /^3[47]/.test(number) ? 'AMERICAN EXPRESS' : undefined;
}

/** Every second digit from the right counts twice, and the sum ends in 0. */
function addsUp(number: string): boolean {
  const sum = [...number].reverse().reduce((total, digit, place) => {
    const value = Number(digit) * (place % 2 ? 2 : 1);
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return sum % 10 === 0;
}
