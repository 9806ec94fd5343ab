import { randomBytes } from 'node:crypto';

import { countryList, countryPhoneCode } from '#/core/constants/countries';

import { text } from '../../data/text';
import { DAY } from '../days';
import { ApiError, UNAUTHORIZED, defineState } from '../state';
import type { Shop } from '../state';
import type { Country, Customer } from '../types';
import { demoCustomers } from './demo';
import { hashPassword } from './passwords';

const SESSION = 30 * DAY;

/** Every customer by id. */
export const customers = defineState(
  (shop) =>
    new Map(
      // Copies: what one customer of a shop changes, the next shop must not find.
      structuredClone(demoCustomers(shop.now())).map((customer): [string, Customer] => [
        customer._id,
        customer,
      ]),
    ),
);

/** Who is signed in, by token. */
const sessions = defineState(() => new Map<string, { customerId: string; until: Date }>());

/** Whoever calls, known by the token of the request. */
export type Caller = { shop: Shop; bearer: string };

export function customerOf({ shop, bearer }: Caller): Customer | undefined {
  const session = sessions(shop).get(bearer);
  if (!session || session.until <= shop.now()) return undefined;
  return customers(shop).get(session.customerId);
}

export function requireCustomer(caller: Caller): Customer {
  const customer = customerOf(caller);
  if (!customer) throw new ApiError(UNAUTHORIZED, 401);
  return customer;
}

export function openSession(shop: Shop, customer: Customer): string {
  const token = randomBytes(32).toString('base64url');
  sessions(shop).set(token, {
    customerId: customer._id,
    until: new Date(shop.now().getTime() + SESSION),
  });
  return token;
}

/** Signs the customer out everywhere, except where `kept` is the token. */
export function endSessions(shop: Shop, customer: Customer, exceptToken?: string) {
  for (const [token, { customerId }] of sessions(shop)) {
    if (customerId === customer._id && token !== exceptToken) sessions(shop).delete(token);
  }
}

/** The digits without the country's prefix, however they were typed. */
export const normalizeMobile = (typed: string) =>
  typed
    .replace(/\D/g, '')
    .replace(/^(00)?(971|973|974|968)(?=\d{8,9}$)/, '')
    .replace(/^0/, '');

/**
 * Where a customer is reached: an e-mail address, or a number with its prefix, since the same
 * digits belong to another person in another country.
 */
export function normalizeContact(typed = '', country: Country): string {
  if (typed.includes('@')) return typed.trim().toLowerCase();
  const mobile = normalizeMobile(typed);
  if (mobile.length < 8)
    throw new ApiError(text('Please enter a valid mobile number.', 'يرجى إدخال رقم جوال صحيح.'));
  return `+${countryPhoneCode[country]}${mobile}`;
}

export const findCustomer = (shop: Shop, contact: string): Customer | undefined =>
  [...customers(shop).values()].find(
    ({ email, mobiles }) =>
      email === contact ||
      countryList.some(({ isoCode }) => {
        const mobile = mobiles[isoCode];
        return mobile && `+${countryPhoneCode[isoCode]}${mobile}` === contact;
      }),
  );

/** Refuses an e-mail address or a number that is somebody else's. */
export function requireUniqueContact(shop: Shop, contact: string, self?: Customer) {
  const owner = findCustomer(shop, contact);
  if (owner && owner !== self) {
    throw new ApiError(contact.includes('@') ? emailIsTaken : mobileIsTaken);
  }
}

const emailIsTaken = text(
  'An account with this email address already exists.',
  'يوجد حساب بهذا البريد الإلكتروني.',
);
const mobileIsTaken = text(
  'An account with this mobile number already exists.',
  'يوجد حساب برقم الجوال هذا.',
);

export interface NewCustomer {
  firstName: string;
  lastName: string;
  email: string;
  mobile: string;
  country: Country;
  password?: string;
  provider?: Customer['provider'];
  referralCode?: string;
}

export function register(shop: Shop, { mobile, country, password, ...rest }: NewCustomer) {
  const email = rest.email.trim().toLowerCase();
  requireEmail(email);
  requireUniqueContact(shop, email);
  requireUniqueContact(shop, normalizeContact(mobile, country));
  const now = shop.now().toISOString();
  const customer: Customer = {
    _id: newId(),
    createdAt: now,
    updatedAt: now,
    ...rest,
    email,
    // Google and Apple know whose it is; whoever types one may be anybody.
    isEmailVerified: !!rest.provider,
    passwordHash: password && hashPassword(password),
    mobiles: { [country]: normalizeMobile(mobile) },
    addresses: [],
    cards: [],
    wishlist: [],
    wallets: {},
    stores: {},
  };
  customers(shop).set(customer._id, customer);
  return customer;
}

function requireEmail(email: string) {
  if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email)) {
    throw new ApiError(
      text('Please enter a valid email address.', 'يرجى إدخال بريد إلكتروني صحيح.'),
    );
  }
}

/** Notes that something of the customer has changed. */
export function touch(shop: Shop, customer: Customer): Customer {
  customer.updatedAt = shop.now().toISOString();
  return customer;
}

/**
 * Gives the account to the owner of its address, who has come with an outside account. As long as
 * nobody had proved the address, all other ways in may be somebody else's.
 */
export function secureUnverifiedAccount(
  shop: Shop,
  customer: Customer,
  provider: Customer['provider'],
) {
  if (customer.isEmailVerified) return;
  endSessions(shop, customer);
  delete customer.passwordHash;
  Object.assign(customer, { isEmailVerified: true, mobiles: {}, provider });
  touch(shop, customer);
}

export function deleteCustomer(shop: Shop, customer: Customer) {
  endSessions(shop, customer);
  customers(shop).delete(customer._id);
}

export const newId = () => randomBytes(12).toString('hex');
