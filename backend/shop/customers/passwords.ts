import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

import { passwordMessage, passwordPattern } from '../../data/accountRules';
import { text } from '../../data/text';
import { MINUTE } from '../days';
import { ApiError, defineState } from '../state';
import type { Shop } from '../state';

const MAX_FAILURES = 5;
const LOCKOUT = 15 * MINUTE;

const failures = defineState(() => new Map<string, { count: number; expiresAt: Date }>());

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
  if (!new RegExp(passwordPattern).test(password)) throw new ApiError(passwordMessage);
}

/** Throws if the password is wrong, and locks the account for a while after repeated failures. */
export function checkPassword(
  shop: Shop,
  account: string,
  password: string,
  hash?: string,
  errorMessage = SIGN_IN_FAILED,
) {
  const recentFailures = failures(shop).get(account);
  const isRecent = recentFailures && recentFailures.expiresAt > shop.now();
  if (isRecent && recentFailures.count >= MAX_FAILURES) {
    throw new ApiError(
      text(
        'Too many attempts. Please try again in 15 minutes.',
        'محاولات كثيرة. يرجى المحاولة بعد 15 دقيقة.',
      ),
    );
  }
  if (!isPassword(password, hash)) {
    const expiresAt = new Date(shop.now().getTime() + LOCKOUT);
    failures(shop).set(account, { count: (isRecent ? recentFailures.count : 0) + 1, expiresAt });
    throw new ApiError(errorMessage);
  }
  failures(shop).delete(account);
}

/** Doesn’t reveal whether the account exists. */
const SIGN_IN_FAILED = text(
  'Incorrect email, mobile number or password.',
  'البريد الإلكتروني أو رقم الجوال أو كلمة المرور غير صحيحة.',
);
