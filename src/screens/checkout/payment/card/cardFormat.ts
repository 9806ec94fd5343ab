import { cvv, expirationDate, number } from 'card-validator';

import type { CardInput } from '#/services/payments/cards';

const getDigits = (text: string) => text.replace(/\D/g, '');

const getCardType = (cardNumber: string) => number(getDigits(cardNumber)).card;

/** Non-breaking: regular spaces would reorder the groups of digits in Arabic text. */
const GAP = '\u00a0';

/** Groups the digits as printed on the card. */
export function formatCardNumber(input: string): string {
  const { gaps = [4, 8, 12], lengths = [19] } = getCardType(input) ?? {};
  const digits = getDigits(input).slice(0, Math.max(...lengths));
  return [...digits].map((digit, index) => (gaps.includes(index) ? GAP + digit : digit)).join('');
}

/**
 * Formats input such as "9/27" or "0927", and autofilled dates such as "2027-09" or "09/2027", as
 * "09/27".
 */
export function formatExpiry(input: string): string {
  const [, year, month] = /^(\d{4})-(\d{2})$/.exec(input) ?? [];
  const text = year ? `${month}${year}` : input.replace(/^(\d)\s*\//, '0$1');
  const digits = getDigits(text)
    .replace(/^(\d\d)20(\d\d)$/, '$1$2')
    .slice(0, 4);
  return digits.length > 2 ? `${digits.slice(0, 2)}/${digits.slice(2)}` : digits;
}

export const formatCvc = (input: string, cardNumber: string) =>
  getDigits(input).slice(0, getCvcLength(cardNumber) ?? 4);

const getCvcLength = (cardNumber: string) => getCardType(cardNumber)?.code.size;

export const getCardBrand = (cardNumber: string) => getCardType(cardNumber)?.type.replace(/-/g, '');

type Validator = (card: CardInput) => { isValid: boolean; isPotentiallyValid: boolean };

/** `isPotentiallyValid` is true if the value could become valid with further input. */
export const cardValidators: Record<keyof CardInput, Validator> = {
  number: (card) => number(getDigits(card.number)),
  expiry: ({ expiry }) => expirationDate(expiry),
  cvc: (card) => cvv(card.cvc, getCvcLength(card.number) ?? [3, 4]),
};
