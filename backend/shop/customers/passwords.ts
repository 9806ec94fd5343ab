/*
 * Hashes and checks passwords with scrypt, and emails links for choosing a new one. Each hash
 * carries its own salt, which `isPassword` reads back to repeat the calculation.
 */
import { randomBytes, scryptSync } from 'node:crypto';

import { send } from '../outbox';
import { defineState } from '../state';
import type { Shop } from '../state';
import type { Customer, Language } from '../types';

/**
 * A new salt per call gives equal passwords different hashes. By default, the result is 32 hex
 * digits of salt, a dot and 64 digits of hash.
 */
export function hashPassword(password: string, salt = randomBytes(16).toString('hex')): string {
  return `${salt}.${scryptSync(password, salt, 32).toString('hex')}`;
}

export const isPassword = (password: string, hash = '') =>
  hashPassword(password, hash.split('.')[0]) === hash;

/** The customers who can choose a new password, by the key in the link. */
export const resetLinks = defineState(() => new Map<string, Customer>());

export function sendPasswordResetLink(shop: Shop, customer: Customer, language: Language) {
  const key = randomBytes(24).toString('base64url');
  resetLinks(shop).set(key, customer);
  const messages = {
    en: 'Reset your Velmora Home password here:',
    ar: 'أعد تعيين كلمة مرورك في فيلمورا هوم من هنا:',
  };
  const url = `${shop.address}/web/reset-password?language=${language}&key=${key}`;
  send(shop, customer.email, `${messages[language]} ${url}`);
}
