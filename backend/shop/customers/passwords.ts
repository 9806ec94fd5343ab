import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

import { text } from '../../data/text';
import { MINUTE } from '../days';
import { ApiError, defineState } from '../state';
import type { Shop } from '../state';

const FAILURES = 5;
const PAUSE = 15 * MINUTE;

const failures = defineState(() => new Map<string, { count: number; until: Date }>());

export function hashPassword(password: string): string {
  const salt = randomBytes(16);
  return `${salt.toString('hex')}.${scryptSync(password, salt, 32).toString('hex')}`;
}

function isPassword(password: string, hash = ''): boolean {
  const [salt = '', expected = ''] = hash.split('.');
  const actual = scryptSync(password, Buffer.from(salt, 'hex'), 32);
  return expected.length === 64 && timingSafeEqual(actual, Buffer.from(expected, 'hex'));
}

export function requireStrong(password: string) {
  if (password.length < 8)
    throw new ApiError(
      text(
        'Your password must have at least 8 characters.',
        'يجب أن تتكون كلمة المرور من 8 أحرف أو أكثر.',
      ),
    );
}

/** Refuses a wrong password, and after a few of them any password for a while. */
export function checkPassword(
  shop: Shop,
  account: string,
  password: string,
  hash?: string,
  refusal = SIGN_IN_REFUSED,
) {
  const failed = failures(shop).get(account);
  const paused = failed && failed.until > shop.now();
  if (paused && failed.count >= FAILURES) {
    throw new ApiError(
      text(
        'Too many attempts. Please try again in 15 minutes.',
        'محاولات كثيرة. يرجى المحاولة بعد 15 دقيقة.',
      ),
    );
  }
  if (!isPassword(password, hash)) {
    const until = new Date(shop.now().getTime() + PAUSE);
    failures(shop).set(account, { count: (paused ? failed.count : 0) + 1, until });
    throw new ApiError(refusal);
  }
  failures(shop).delete(account);
}

/** Does not tell which of them is wrong. */
const SIGN_IN_REFUSED = text(
  'Incorrect email, mobile number or password.',
  'البريد الإلكتروني أو رقم الجوال أو كلمة المرور غير صحيحة.',
);
