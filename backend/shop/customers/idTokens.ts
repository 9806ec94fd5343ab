/*
 * Issues and checks ID tokens that carry a customer's identity. Both functions sign with the same
 * HMAC key, kept per shop, so a token verifies only with the shop state that issued it. Expiry is
 * set and checked by the shop's clock.
 */
import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';

import { text } from '../../data/text';
import { ApiError, defineState } from '../state';
import type { Shop } from '../state';

/** The owner of a Google or Apple account. */
export interface Identity {
  provider: 'google' | 'apple';
  email: string;
  firstName: string;
  lastName: string;
}

const key = defineState(() => randomBytes(32));

/** A signed ID token (JWT), valid for an hour. */
export function issueIdToken(shop: Shop, identity: Identity, nonce?: string): string {
  const { provider, email, firstName, lastName } = identity;
  // In whole seconds: 1,700,000,000.9 becomes 1,700,003,600.
  const exp = Math.floor(shop.now().getTime() / 1000) + 3600;
  const names = { given_name: firstName, family_name: lastName };
  // JSON drops an undefined `nonce`, so the claim is then absent.
  const claims = { iss: provider, sub: email, email, ...names, nonce, exp };
  const signed = [{ alg: 'HS256', typ: 'JWT' }, claims].map(encode).join('.');
  return `${signed}.${signature(shop, signed)}`;
}

export function verifyIdToken(shop: Shop, token: string): Identity {
  const end = token.lastIndexOf('.');
  // Without a dot, `end` is -1, and a plain slice would cut off the last character instead of
  // returning nothing.
  const signed = token.slice(0, Math.max(end, 0));
  const actual = Buffer.from(token.slice(end + 1));
  const expected = Buffer.from(signature(shop, signed));
  // The lengths are compared first because `timingSafeEqual` throws if they differ.
  const isValid = actual.length === expected.length && timingSafeEqual(actual, expected);
  // Parsed only after the signature matches, so a forged payload ends in the same error as an
  // expired token.
  const claims = isValid && JSON.parse(Buffer.from(signed.split('.')[1]!, 'base64url').toString());
  if (!claims || claims.exp * 1000 < shop.now().getTime()) {
    throw new ApiError(
      text(
        'We could not verify this account. Please try again.',
        'تعذر التحقق من هذا الحساب. يرجى المحاولة مرة أخرى.',
      ),
    );
  }
  const { iss: provider, email, given_name: firstName, family_name: lastName } = claims;
  return { provider, email, firstName, lastName };
}

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');

const signature = (shop: Shop, text: string) =>
  createHmac('sha256', key(shop)).update(text).digest('base64url');
