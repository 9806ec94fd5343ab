/*
 * Sends one-time codes and checks them, with the purpose and recipient together as the key. A new
 * code for the same pair replaces the previous one.
 */
import { randomInt } from 'node:crypto';

import { text } from '../../data/text';
import { send } from '../outbox';
import { ApiError, defineState } from '../state';
import type { Shop } from '../state';
import type { Language } from '../types';

/** The last code for each purpose and recipient. */
const codes = defineState(() => new Map<string, string>());

export function sendCode(shop: Shop, purpose: string, to: string, language: Language) {
  // The upper limit is exclusive, so five digits are enough; 42 becomes "00042".
  const code = String(randomInt(100_000)).padStart(5, '0');
  codes(shop).set(`${purpose} ${to}`, code);
  const messages = {
    en: `${code} is your Velmora Home code.`,
    ar: `${code} هو رمزك من فيلمورا هوم.`,
  };
  send(shop, to, messages[language]);
}

/** Throws if the code is wrong. Each code works once. */
export function verifyCode(shop: Shop, purpose: string, to: string, enteredCode = '') {
  const key = `${purpose} ${to}`;
  // Without the default for enteredCode, a missing entry would equal a missing code, as both would
  // be undefined.
  if (codes(shop).get(key) !== enteredCode) {
    throw new ApiError(
      text(
        'This code isn’t correct. Please check it and try again.',
        'الرمز غير صحيح. يرجى التحقق منه والمحاولة مرة أخرى.',
      ),
    );
  }
  codes(shop).delete(key);
}
