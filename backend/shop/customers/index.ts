import { randomBytes } from 'node:crypto';

import { countryList, countryPhoneCode, landlinePattern } from '#/core/constants/countries';
import { emailPattern, normalizeEmail } from '#/core/format/input';
import { toNationalNumber } from '#/core/format/mobile';

import {
  emailMessage,
  mobileMessages,
  mobilePatterns,
  phoneMessage,
} from '../../data/accountRules';
import { text } from '../../data/text';
import { DAY } from '../days';
import { ApiError, UNAUTHORIZED, defineState } from '../state';
import type { Shop } from '../state';
import type { Address, Country, Customer } from '../types';
import { demoCustomers } from './demo';
import { hashPassword } from './passwords';

const SESSION_LIFETIME = 30 * DAY;

/** By ID. */
export const customers = defineState(
  (shop) =>
    new Map(
      // Cloned, because customers are modified in place.
      structuredClone(demoCustomers(shop.now())).map((customer): [string, Customer] => [
        customer._id,
        customer,
      ]),
    ),
);

/** By access token. */
const sessions = defineState(() => new Map<string, { customerId: string; expiresAt: Date }>());

export type Caller = { shop: Shop; bearer: string };

export function customerOf({ shop, bearer }: Caller): Customer | undefined {
  const session = sessions(shop).get(bearer);
  if (!session || session.expiresAt <= shop.now()) return undefined;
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
    expiresAt: new Date(shop.now().getTime() + SESSION_LIFETIME),
  });
  return token;
}

/** Signs the customer out on all devices, except for the session of the given token. */
export function endSessions(shop: Shop, customer: Customer, exceptToken?: string) {
  for (const [token, { customerId }] of sessions(shop)) {
    if (customerId === customer._id && token !== exceptToken) sessions(shop).delete(token);
  }
}

/** Without formatting and country code. */
export const normalizeMobile = (input: string, country: Country) =>
  toNationalNumber(input, countryPhoneCode[country]);

/** Normalises a mobile number. Throws if it isn’t one of the given country. */
export function readMobile(input: string, country: Country): string {
  const mobile = normalizeMobile(input, country);
  if (new RegExp(mobilePatterns[country]).test(mobile)) return mobile;
  throw new ApiError(mobileMessages[country]);
}

/** Normalises the number of a mobile phone or landline. */
function readPhone(input: string, country: Country): string {
  const phone = normalizeMobile(input, country);
  if (new RegExp(`${mobilePatterns[country]}|${landlinePattern[country]}`).test(phone))
    return phone;
  throw new ApiError(phoneMessage);
}

const phoneReaders = { telephone: readMobile, alternateTelephone: readPhone };

/**
 * Normalises the phone numbers of an address, which are from its own country. Those from countries
 * without a store aren’t checked.
 */
export function normalizeAddress<T extends Partial<Address>>(
  address: T,
  storeCountry: Country,
  { isChecked = true } = {},
): T {
  const code = address.countryCode?.toLowerCase() || storeCountry;
  const country = countryList.find(({ isoCode }) => isoCode === code)?.isoCode;
  const normalized = { ...address };
  for (const field of ['telephone', 'alternateTelephone'] as const) {
    const phone = address[field];
    const read = isChecked ? phoneReaders[field] : normalizeMobile;
    if (country && phone) normalized[field] = read(phone, country);
  }
  return normalized;
}

/**
 * An email address, or a mobile number with its country code: the same digits can belong to
 * different people in different countries.
 */
export function normalizeContact(input = '', country: Country): string {
  if (input.includes('@')) return normalizeEmail(input);
  return `+${countryPhoneCode[country]}${readMobile(input, country)}`;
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

/** Throws if another customer has this email address or mobile number. */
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
  const email = readEmail(rest.email);
  requireUniqueContact(shop, email);
  requireUniqueContact(shop, normalizeContact(mobile, country));
  const now = shop.now().toISOString();
  const customer: Customer = {
    _id: newId(),
    createdAt: now,
    updatedAt: now,
    ...rest,
    email,
    // Google and Apple have verified the address; a typed one can be anybody’s.
    isEmailVerified: !!rest.provider,
    passwordHash: password && hashPassword(password),
    mobiles: { [country]: normalizeMobile(mobile, country) },
    addresses: [],
    cards: [],
    wishlist: [],
    wallets: {},
    stores: {},
  };
  customers(shop).set(customer._id, customer);
  return customer;
}

export function readEmail(input: string): string {
  const email = normalizeEmail(input);
  if (!emailPattern.test(email)) throw new ApiError(emailMessage);
  return email;
}

export function touch(shop: Shop, customer: Customer): Customer {
  customer.updatedAt = shop.now().toISOString();
  return customer;
}

/**
 * Secures an account with an unverified email address when the owner of that address signs in with
 * Google or Apple. Somebody else may have created the account, so its sessions, password and mobile
 * numbers are deleted.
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
