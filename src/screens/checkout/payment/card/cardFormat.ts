import { cvv, expirationDate, number } from 'card-validator';

import type { CardInput } from '#/services/payments/cards';

const digitsOf = (text: string) => text.replace(/\D/g, '');

/** The brand of a card as far as its first digits tell: "american-express". */
const brandOf = (typed: string) => number(digitsOf(typed)).card;

/** With an ordinary space the groups of digits would change places in Arabic text. */
const GAP = '\u00a0';

/** With the gaps that the card's brand prints on it. */
export function formatCardNumber(input: string): string {
  const { gaps = [4, 8, 12], lengths = [19] } = brandOf(input) ?? {};
  const digits = digitsOf(input).slice(0, Math.max(...lengths));
  return [...digits].map((digit, place) => (gaps.includes(place) ? GAP + digit : digit)).join('');
}

/** "9/27", "0927" and what phones fill in, "2027-09" or "09/2027", become "09/27". */
export function formatExpiry(input: string): string {
  const [, year, month] = /^(\d{4})-(\d{2})$/.exec(input) ?? [];
  const text = year ? `${month}${year}` : input.replace(/^(\d)\s*\//, '0$1');
  const digits = digitsOf(text)
    .replace(/^(\d\d)20(\d\d)$/, '$1$2')
    .slice(0, 4);
  return digits.length > 2 ? `${digits.slice(0, 2)}/${digits.slice(2)}` : digits;
}

export const formatCvc = (input: string, cardNumber: string) =>
  digitsOf(input).slice(0, codeLength(cardNumber) ?? 4);

const codeLength = (cardNumber: string) => brandOf(cardNumber)?.code.size;

export const getCardBrand = (cardNumber: string) => brandOf(cardNumber)?.type.replace(/-/g, '');

type Check = (card: CardInput) => { isValid: boolean; isPotentiallyValid: boolean };

/** Tells of each field whether it is right, and whether typing on could make it so. */
export const cardValidators: Record<keyof CardInput, Check> = {
  number: (card) => number(digitsOf(card.number)),
  expiry: ({ expiry }) => expirationDate(expiry),
  cvc: (card) => cvv(card.cvc, codeLength(card.number) ?? [3, 4]),
};
