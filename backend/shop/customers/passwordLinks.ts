/*
 * Lets customers choose a new password through an emailed link, whose random key leads to a
 * customer ID. Callers first resolve the key with `customerOfResetLink` and pass that customer to
 * `resetPassword`, which doesn't check the expiry again.
 */
import { randomBytes } from 'node:crypto';

import { HOUR } from '../days';
import { send } from '../outbox';
import { defineState } from '../state';
import type { Shop } from '../state';
import type { Customer, Language } from '../types';
import { customers, endSessions } from '.';
import { hashPassword, requireStrong } from './passwords';

const LIFETIME = HOUR;

const resetLinks = defineState(() => new Map<string, { customerId: string; expiresAt: Date }>());

/** Emails a single-use link. `address` is the reset page’s URL, including a query string. */
export function sendPasswordResetLink(
  shop: Shop,
  { _id, email }: Customer,
  address: string,
  language: Language,
) {
  const key = randomBytes(24).toString('base64url');
  resetLinks(shop).set(key, {
    customerId: _id,
    expiresAt: new Date(shop.now().getTime() + LIFETIME),
  });
  const messages = {
    en: 'Reset your Velmora Home password here:',
    ar: 'أعد تعيين كلمة مرورك في فيلمورا هوم من هنا:',
  };
  send(shop, email, `${messages[language]} ${address}&key=${key}`);
}

/** Returns undefined if the link was used or has expired. */
export function customerOfResetLink(shop: Shop, key: string): Customer | undefined {
  const link = resetLinks(shop).get(key);
  // A link sent at 10:00 works until just before 11:00. Looking it up doesn't use it up.
  return link && link.expiresAt > shop.now() ? customers(shop).get(link.customerId) : undefined;
}

export function resetPassword(shop: Shop, key: string, customer: Customer, password: string) {
  // Checked first, so that the link still works after a password is rejected.
  requireStrong(password);
  resetLinks(shop).delete(key);
  customer.passwordHash = hashPassword(password);
  // The link was sent to this address, so using it shows that the customer receives email there.
  customer.isEmailVerified = true;
  endSessions(shop, customer);
}
