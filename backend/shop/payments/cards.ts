/*
 * Turns card details into tokens and charges orders with them. `tokenizeCard` checks the input and
 * keeps only a masked number, expiry and scheme under a random token, which `charge`, `saveCard`
 * and `revokeCardToken` then use. A successful charge goes on to `receivePayment`, which confirms
 * the order. Revoked tokens are kept in a set of their own, as the card details remain.
 */
import { randomUUID } from 'node:crypto';

import { text } from '../../data/text';
import { customers, newId } from '../customers';
import type { Order } from '../orders/order';
import { receivePayment } from '../orders/paying';
import { defineState, ApiError } from '../state';
import type { Shop } from '../state';
import type { Card } from '../types';

/** Tokenized cards. The full number and the CVV are never stored. */
type CardDetails = Pick<Card, 'maskedNumber' | 'expiry' | 'scheme'>;

const tokenizedCards = defineState(() => new Map<string, CardDetails>());

const revokedTokens = defineState(() => new Set<string>());

/** Payment results of test cards, by their last four digits. */
const testCards: Record<string, 'declined' | 'challenge'> = {
  '0002': 'declined',
  '0003': 'challenge',
};

interface CardInput {
  number: string;
  /** As YYMM. */
  expiry: string;
  securityCode: string;
}

/** Validates the card and returns a token to charge it with. */
export function tokenizeCard(shop: Shop, { number, expiry, securityCode }: CardInput): string {
  const month = Number(expiry.slice(2));
  // Compares YYMM as text. In March 2025 the current value is "2503": a card with "2503" is still
  // valid, one with "2502" has expired. The month changes in UTC.
  const isExpired = expiry < shop.now().toISOString().slice(2, 7).replace('-', '');
  if (!/^\d{13,19}$/.test(number) || !passesLuhnCheck(number))
    throw new ApiError('Invalid card number');
  // The pattern comes first, so the month is known to be two digits when its range is checked.
  if (!/^\d{4}$/.test(expiry) || month < 1 || month > 12 || isExpired) {
    throw new ApiError(text('Invalid expiry date', 'تاريخ انتهاء البطاقة غير صحيح'));
  }
  if (!/^\d{3,4}$/.test(securityCode)) throw new ApiError('Invalid CVV');

  const token = `tok_${randomUUID()}`;
  tokenizedCards(shop).set(token, {
    maskedNumber: maskNumber(number),
    expiry,
    scheme: schemeOf(number),
  });
  return token;
}

/**
 * Saved cards are searched too, for tokens that `tokenizeCard` didn't issue in this state.
 */
export const findCardByToken = (shop: Shop, token: string): CardDetails | undefined =>
  tokenizedCards(shop).get(token) ??
  [...customers(shop).values()].flatMap(({ cards }) => cards).find((card) => card.token === token);

/** Returns "challenge" if the bank requires 3-D Secure. */
export function charge(shop: Shop, order: Order, token: string): 'paid' | 'declined' | 'challenge' {
  const card = findCardByToken(shop, token);
  // The lookup still finds revoked cards, hence the separate check. Requiring an unpaid order
  // keeps a repeated charge from booking a second payment.
  if (!card || revokedTokens(shop).has(token) || order.state !== 'unpaid') return 'declined';
  const testResult = testCards[card.maskedNumber.slice(-4)];
  // Declined and challenged cards book nothing, so the order stays unpaid.
  if (!testResult) receivePayment(shop, order);
  return testResult ?? 'paid';
}

/** Saves the card to the customer’s account. */
export function saveCard(shop: Shop, { customerId = '', country }: Order, token: string) {
  const customer = customers(shop).get(customerId);
  const card = tokenizedCards(shop).get(token);
  // Saving the same token again changes nothing, and guests have no account to save to.
  if (!customer || !card || customer.cards.some((each) => each.token === token)) return;
  const holder = `${customer.firstName} ${customer.lastName}`.toUpperCase();
  customer.cards.unshift({ _id: newId(), country, holder, token, ...card });
}

/** Prevents further charges with a deleted card. */
export function revokeCardToken(shop: Shop, token: string) {
  if (!findCardByToken(shop, token)) throw new ApiError('There is no such card', 404);
  revokedTokens(shop).add(token);
}

/**
 * A 16-digit number keeps its first six and last four digits around six asterisks. Numbers under
 * ten digits would make `repeat` throw; `tokenizeCard` demands at least 13.
 */
const maskNumber = (number: string) =>
  number.slice(0, 6) + '*'.repeat(number.length - 10) + number.slice(-4);

function schemeOf(number: string): string | undefined {
  if (number.startsWith('4')) return 'VISA';
  // Matches prefixes 51 to 55 and 22 to 27.
  if (/^5[1-5]|^2[2-7]/.test(number)) return 'MASTERCARD';
  return /^3[47]/.test(number) ? 'AMERICAN EXPRESS' : undefined;
}

/** The Luhn algorithm. */
function passesLuhnCheck(number: string): boolean {
  const sum = [...number].reverse().reduce((total, digit, index) => {
    // Counting from the right, every second digit is doubled. An 8 becomes 16, and taking off 9
    // gives 7, the same as 1 + 6.
    const value = Number(digit) * (index % 2 ? 2 : 1);
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return sum % 10 === 0;
}
