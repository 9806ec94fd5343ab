import { randomInt } from 'node:crypto';

import { text } from '../../data/text';
import { HOUR, MINUTE } from '../days';
import { send } from '../outbox';
import { ApiError, defineState } from '../state';
import type { Shop } from '../state';
import type { Language } from '../types';

const LIFETIME = 5 * MINUTE;
const MAX_ATTEMPTS = 5;
/** Limits guessing, as every new code allows new attempts. */
const MAX_CODES_PER_HOUR = 10;

interface SentCode {
  code: string;
  expiresAt: number;
  attemptsLeft: number;
}

const codes = defineState(() => new Map<string, SentCode>());
const sendTimes = defineState(() => new Map<string, number[]>());

/** Sends a one-time code for a purpose, replacing an earlier one. */
export function sendCode(shop: Shop, purpose: string, to: string, language: Language) {
  const now = shop.now().getTime();
  const recent = (sendTimes(shop).get(to) ?? []).filter((time) => time > now - HOUR);
  if (recent.length >= MAX_CODES_PER_HOUR) {
    throw new ApiError(
      text(
        'You’ve requested too many codes. Please try again in an hour.',
        'أرسلنا لك رموزاً كثيرة. يرجى المحاولة بعد ساعة.',
      ),
    );
  }
  sendTimes(shop).set(to, [...recent, now]);

  const code = String(randomInt(100_000)).padStart(5, '0');
  const expiresAt = now + LIFETIME;
  codes(shop).set(`${purpose} ${to}`, { code, expiresAt, attemptsLeft: MAX_ATTEMPTS });
  const messages = {
    en: `${code} is your Velmora Home code. It expires in 5 minutes.`,
    ar: `${code} هو رمزك من فيلمورا هوم، وهو صالح لمدة 5 دقائق.`,
  };
  send(shop, to, messages[language]);
  return { expiresAt: new Date(expiresAt) };
}

/** Codes are deleted once verified. */
export function verifyCode(shop: Shop, purpose: string, to: string, enteredCode: string) {
  const key = `${purpose} ${to}`;
  const sent = codes(shop).get(key);
  if (!sent || sent.expiresAt <= shop.now().getTime() || sent.attemptsLeft <= 0) {
    throw new ApiError(
      text(
        'This code is no longer valid. Please start again to get a new one.',
        'لم يعد هذا الرمز صالحاً. يرجى البدء من جديد للحصول على رمز آخر.',
      ),
    );
  }
  if (sent.code !== enteredCode) {
    sent.attemptsLeft -= 1;
    throw new ApiError(
      text(
        'This code isn’t correct. Please check it and try again.',
        'الرمز غير صحيح. يرجى التحقق منه والمحاولة مرة أخرى.',
      ),
    );
  }
  codes(shop).delete(key);
}
