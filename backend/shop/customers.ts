/*
 * Keeps customers and their sessions, and resolves the token of a request to a customer by way of
 * the customer ID. Sessions store only that ID, so a lookup sees the current customer record.
 */
import { randomBytes, randomUUID } from 'node:crypto';

import { Refusal, UNAUTHORIZED, part } from './state';
import type { Shop } from './state';
import type { Customer } from './types';

/** Every customer by id. */
export const customers = part(() => new Map<string, Customer>());

/** Who is signed in, by token. */
const sessions = part(() => new Map<string, string>());

export function openSession(shop: Shop, { _id }: Customer): string {
  const token = randomBytes(32).toString('base64url');
  sessions(shop).set(token, _id);
  return token;
}

export function customerOf({ shop, bearer }: Caller): Customer | undefined {
  return customers(shop).get(sessions(shop).get(bearer) ?? '');
}

/**
 * For calls that need a signed-in customer; customerOf returns undefined instead of throwing.
 */
export function requireCustomer(caller: Caller): Customer {
  const customer = customerOf(caller);
  if (!customer) throw new Refusal(UNAUTHORIZED, 401);
  return customer;
}

/** Whoever calls, known by the token of the request. */
export type Caller = { shop: Shop; bearer: string };

/**
 * The first 24 of the 32 hexadecimal digits of a UUID.
 */
export const newId = () => randomUUID().replaceAll('-', '').slice(0, 24);
