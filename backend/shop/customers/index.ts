/*
 * Keeps a shop's customers and their sessions, and finds, checks and registers customers. A bearer
 * token leads through `sessions` to a customer ID, and from there to the customer object in
 * `customers`. That object is shared, so changing it changes the stored customer. Call
 * `requireUnused` before `register`, which doesn't look for duplicates itself.
 */
import { randomBytes } from 'node:crypto';

import { countryPhoneCode } from '#/core/constants/countries';
import { normalizeEmail } from '#/core/format/input';
import { toNationalNumber } from '#/core/format/mobile';

import { text } from '../../data/text';
import type { BalanceAccount } from '../balanceAccounts';
import { ApiError, UNAUTHORIZED, defineState } from '../state';
import type { Shop } from '../state';
import type { Country, Customer } from '../types';
import { demoCustomers } from './demo';
import { hashPassword } from './passwords';

/** By ID. */
export const customers = defineState((shop) => {
  // Cloned, because customers are modified in place.
  const initial = structuredClone(demoCustomers(shop.now()));
  return new Map(initial.map((customer): [string, Customer] => [customer._id, customer]));
});

/** IDs of the signed-in customers, by access token. */
const sessions = defineState(() => new Map<string, string>());

export type Caller = { shop: Shop; bearer: string };

export const customerOf = ({ shop, bearer }: Caller): Customer | undefined =>
  customers(shop).get(sessions(shop).get(bearer) ?? '');

/**
 * For calls that need a signed-in customer. `customerOf` returns undefined instead, for calls that
 * guests can make too.
 */
export function requireCustomer(caller: Caller): Customer {
  const customer = customerOf(caller);
  if (!customer) throw new ApiError(UNAUTHORIZED, 401);
  return customer;
}

/**
 * Earlier tokens stay valid, so a customer can be signed in on several devices.
 */
export function openSession(shop: Shop, { _id }: Customer): string {
  const token = randomBytes(32).toString('base64url');
  sessions(shop).set(token, _id);
  return token;
}

/** Signs the customer out on all devices, as if their sessions had expired. */
export function endSessions(shop: Shop, { _id }: Customer) {
  // A Map can be changed while iterating over it, so no copy is needed.
  for (const [token, customerId] of sessions(shop)) {
    if (customerId === _id) sessions(shop).delete(token);
  }
}

/** Without formatting and country code. */
export const normalizeMobile = (input: string, country: Country) =>
  toNationalNumber(input, countryPhoneCode[country]);

/** The same mobile number can belong to different customers in different countries. */
export const findCustomer = (
  shop: Shop,
  emailOrMobile: string,
  country: Country = 'ae',
): Customer | undefined =>
  [...customers(shop).values()].find(
    ({ email, mobiles }) =>
      email === normalizeEmail(emailOrMobile) ||
      mobiles[country] === normalizeMobile(emailOrMobile, country),
  );

/** Throws if another customer has this email address or mobile number. */
export function requireUnused(
  shop: Shop,
  emailOrMobile: string,
  country: Country,
  self?: Customer,
) {
  const owner = findCustomer(shop, emailOrMobile, country);
  // Compared by identity, so `self` must be the object from `customers` and not a copy. Customers
  // can then keep their own email address or number.
  if (owner && owner !== self) {
    // `findCustomer` doesn't tell which field matched, so the form of the input decides the
    // message.
    throw new ApiError(emailOrMobile.includes('@') ? emailIsTaken : mobileIsTaken);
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

interface NewCustomer extends Pick<Customer, 'firstName' | 'lastName' | 'email' | 'provider'> {
  mobile: string;
  country: Country;
  /**
   * Without it, the customer has no password hash.
   */
  password?: string;
}

/**
 * The email address and mobile number are stored normalized, because `findCustomer` compares them
 * with normalized input.
 */
export function register(shop: Shop, { mobile, country, password, email, ...rest }: NewCustomer) {
  const customer: Customer = {
    _id: newId(),
    createdAt: shop.now().toISOString(),
    ...rest,
    email: normalizeEmail(email),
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

/**
 * A new wallet is stored on the customer, so later calls return the same account with its
 * transactions.
 */
export const findOrCreateWallet = ({ wallets }: Customer, country: Country): BalanceAccount =>
  (wallets[country] ??= { number: newId(), transactions: [] });

/**
 * 12 random bytes, written as 24 hex digits.
 */
export const newId = () => randomBytes(12).toString('hex');
