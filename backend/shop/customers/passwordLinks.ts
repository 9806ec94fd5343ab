import { randomBytes } from 'node:crypto';

import { text } from '../../data/text';
import { HOUR } from '../days';
import { send } from '../outbox';
import { Refusal, part } from '../state';
import type { Shop } from '../state';
import type { Customer, Language } from '../types';
import { customers, endSessions } from '.';
import { hashPassword, requireStrong } from './passwords';

const LIFETIME = HOUR;

const links = part(() => new Map<string, { customerId: string; until: Date }>());

/** Mails a link to the page at `address`, which has a query, good for one new password. */
export function sendPasswordLink(
  shop: Shop,
  { _id, email }: Customer,
  address: string,
  language: Language,
) {
  const key = randomBytes(24).toString('base64url');
  links(shop).set(key, { customerId: _id, until: new Date(shop.now().getTime() + LIFETIME) });
  const words = { en: 'Choose a new password here:', ar: 'اختر كلمة مرور جديدة هنا:' };
  send(shop, email, `${words[language]} ${address}&key=${key}`);
}

export function resetPassword(shop: Shop, key: string, password: string) {
  const link = links(shop).get(key);
  const customer = customers(shop).get(link?.customerId ?? '');
  if (!link || !customer || link.until <= shop.now()) {
    throw new Refusal(
      text(
        'This link is no longer valid. Please ask for a new one.',
        'لم يعد هذا الرابط صالحاً. يرجى طلب رابط جديد.',
      ),
    );
  }
  requireStrong(password);
  links(shop).delete(key);
  customer.passwordHash = hashPassword(password);
  customer.isEmailProved = true;
  endSessions(shop, customer);
}
