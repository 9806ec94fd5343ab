import { randomBytes } from 'node:crypto';

import { HOUR } from '../days';
import { send } from '../outbox';
import { defineState } from '../state';
import type { Shop } from '../state';
import type { Customer, Language } from '../types';
import { customers, endSessions } from '.';
import { hashPassword, requireStrong } from './passwords';

const LIFETIME = HOUR;

const links = defineState(() => new Map<string, { customerId: string; until: Date }>());

/** Mails a link to the page at `address`, which has a query, good for one new password. */
export function sendPasswordResetLink(
  shop: Shop,
  { _id, email }: Customer,
  address: string,
  language: Language,
) {
  const key = randomBytes(24).toString('base64url');
  links(shop).set(key, { customerId: _id, until: new Date(shop.now().getTime() + LIFETIME) });
  const words = { en: 'Reset your Velmora Home password here:', ar: 'اختر كلمة مرور جديدة هنا:' };
  send(shop, email, `${words[language]} ${address}&key=${key}`);
}

/** Whose password a link may change; nobody's once it was used or is too old. */
export function customerOfResetLink(shop: Shop, key: string): Customer | undefined {
  const link = links(shop).get(key);
  return link && link.until > shop.now() ? customers(shop).get(link.customerId) : undefined;
}

export function resetPassword(shop: Shop, key: string, customer: Customer, password: string) {
  requireStrong(password);
  links(shop).delete(key);
  customer.passwordHash = hashPassword(password);
  customer.isEmailVerified = true;
  endSessions(shop, customer);
}
