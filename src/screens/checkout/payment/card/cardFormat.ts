import { cvv, expirationDate, number } from 'card-validator';

import type { CardInput } from '#/services/payments/cards';

export const getDigits = (text: string) => text.replace(/\D/g, '');

const getCardType = (cardNumber: string) => number(getDigits(cardNumber)).card;

/** Non-breaking: regular spaces would reorder the groups of digits in Arabic text. */
const GAP = '\u00a0';

/** Groups the digits as printed on the card. */
export function formatCardNumber(input: string): string {
  const { gaps = [4, 8, 12] } = getCardType(input) ?? {};
  return [...getDigits(input)]
    .map((digit, index) => (gaps.includes(index) ? GAP + digit : digit))
    .join('');
}

/** Formats input such as "0927", and autofilled dates such as "2027-09" or "09/2027", as "09/27". */
export const formatExpiry = (input: string) =>
  input
    .replace(/^(\d{4})-(\d\d)$/, '$2/$1')
    .replace(/[^\d/]/g, '')
    .replace(/^(\d\d)(?=\d+$)/, '$1/')
    .replace(/\/+/, '/')
    .replace(/\/20(\d\d)$/, '/$1');

/** Also completes the month of "9/27", which is ambiguous while typing. */
export const normalizeExpiry = (input: string) => formatExpiry(input).replace(/^\d\//, '0$&');

export const getCvcLength = (cardNumber: string) => getCardType(cardNumber)?.code.size;

export const getCardBrand = (cardNumber: string) => getCardType(cardNumber)?.type.replace(/-/g, '');

type Validator = (card: CardInput) => { isValid: boolean; isPotentiallyValid: boolean };

/** `isPotentiallyValid` is true if the value could become valid with further input. */
export const cardValidators: Record<keyof CardInput, Validator> = {
  number: (card) => number(getDigits(card.number)),
  expiry: ({ expiry }) => expirationDate(expiry),
  cvc: (card) => cvv(card.cvc, getCvcLength(card.number) ?? [3, 4]),
};
