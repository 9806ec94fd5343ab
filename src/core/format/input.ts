/** Characters without a width, such as direction marks. They’re pasted along with other text. */
const invisibleCharacters = /[\u00ad\u061c\u200b-\u200f\u202a-\u202e\u2060-\u206f\ufeff]/g;

/** Converts Arabic (٠–٩) and Persian (۰–۹) digits. */
export const toLatinDigits = (text: string) =>
  text.replace(/[٠-٩۰-۹]/g, (digit) => String(digit.charCodeAt(0) % 16));

/**
 * Removes what customers can’t see, and converts digits. For values that are looked up, such as
 * email addresses and codes, but not for passwords, names and messages.
 */
export const normalizeInput = (text: string) =>
  toLatinDigits(text.replace(invisibleCharacters, '')).trim();

export const normalizeEmail = (text: string) => normalizeInput(text).toLowerCase();

/** Accepts any address whose domain has at least two parts. */
export const emailPattern = /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/;

/**
 * For comparing coupon codes and the numbers of gift cards and orders. Ignores case, spaces,
 * hyphens and a leading "#".
 */
export const normalizeCode = (text: string) =>
  normalizeInput(text)
    .replace(/[\s#\-\u2010-\u2015]/g, '')
    .toUpperCase();
