import { encrypt } from '#/core/cipher';

import settings from '../settings.json';
import { createBackend } from './app';
import { getAllowedHeaders } from './http/requestHeaders';
import { blankAddress, findCart, findOrCreateCart } from './shop/cart';
import type { Cart, CustomerContext } from './shop/cart';
import { placeOrder } from './shop/cart/checkout';
import { upsertCartLine } from './shop/cart/lines';
import { findCustomer, openSession } from './shop/customers';
import type { Order } from './shop/orders/order';
import type { Shop } from './shop/state';
import type { Country } from './shop/types';

/** Saved before a test installs fake timers. */
const nextTick = setImmediate;

const ORIGIN = 'http://localhost:4010';

export const guestAddress = {
  _id: 'guest',
  firstName: 'Huda',
  lastName: 'Saif',
  telephone: '551234567',
  address1: 'Corniche 1',
  city: 'Dubai',
  region: 'Dubai',
  country: 'ae',
};

/** Returns the session token of a customer. */
export function signIn(shop: Shop, email = 'layla@example.com'): string {
  const customer = findCustomer(shop, email);
  if (!customer) throw new Error(`There is no customer with the email address ${email}`);
  return openSession(shop, customer);
}

/** The contents of a cart, and any other of its fields. */
interface Purchase extends Partial<Cart> {
  /** Quantities by SKU. */
  items: Record<string, number>;
  /** Email address of the customer, or `null` for a guest. */
  customer?: string | null;
  country?: Country;
}

export const fillCart = (shop: Shop, purchase: Purchase): Cart => prepareCart(shop, purchase).cart;

/** Places an order, by default as cash on delivery. */
export function buy(shop: Shop, purchase: Purchase): Order {
  const { customerContext, cart } = prepareCart(shop, {
    address: { ...blankAddress, ...guestAddress },
    email: 'huda@example.com',
    payment: 'cashondelivery',
    ...purchase,
  });
  return placeOrder(customerContext, cart, 'en');
}

function prepareCart(
  shop: Shop,
  { items, customer: email, country = 'ae', ...cartFields }: Purchase,
) {
  const customerContext: CustomerContext = {
    shop,
    country,
    bearer: email === null ? '' : signIn(shop, email),
  };
  const cart = findOrCreateCart(customerContext);
  for (const [sku, qty] of Object.entries(items)) upsertCartLine(shop, cart, { sku, qty });
  Object.assign(cart, cartFields);
  return { customerContext, cart: findCart(customerContext, cart._id) };
}

/** Opens a page of a payment provider and submits its form, with the cookie that it has set. */
export async function submitPaymentPage(url: string, form: string): Promise<Response> {
  const page = await fetch(url);
  return fetch(url, {
    method: 'POST',
    headers: {
      'content-type': 'application/x-www-form-urlencoded',
      cookie: page.headers.get('set-cookie') ?? '',
    },
    body: form,
    redirect: 'manual',
  });
}

/** Headers that browsers send without a preflight request. */
const simpleHeaders = ['accept', 'accept-language', 'cookie'];

function findForbiddenHeaders({ url, headers }: Request): string[] {
  const { pathname } = new URL(url);
  const allowed = getAllowedHeaders(pathname);
  if (!allowed) return [];
  return [...headers.keys()]
    .filter((name) => ![...simpleHeaders, ...allowed].includes(name))
    .map((name) => `${name} in requests to ${pathname}`);
}

/**
 * Routes the requests of a test file to its own local backend. Resets the backend and the app’s state
 * before each test.
 */
export function testBackend() {
  const backend = createBackend();
  const { fetch } = globalThis;
  const pendingRequests = new Set<Promise<Response>>();
  /** Sent by the app, although the service doesn’t allow them. */
  const forbiddenHeaders: string[] = [];
  const isAppTested = expect.getState().testPath?.includes('/src/');

  beforeEach(async () => {
    backend.reset();
    globalThis.fetch = (...args) => {
      const request = new Request(...args);
      forbiddenHeaders.push(...findForbiddenHeaders(request));
      const response = backend.fetch(request).finally(() => pendingRequests.delete(response));
      pendingRequests.add(response);
      return response;
    };
    if (isAppTested) await (await import('#/services/testing')).resetApp();
  });
  // Waits for pending requests, so that they don’t run into the next test.
  afterEach(async () => {
    backend.faults.clear();
    while (pendingRequests.size > 0) {
      await Promise.allSettled(pendingRequests);
      await new Promise(nextTick);
    }
    expect(forbiddenHeaders.splice(0)).toEqual([]);
  });
  afterAll(() => {
    globalThis.fetch = fetch;
  });

  return {
    ...backend,
    /** The headers that the app sends for a signed-in customer, or for a guest. */
    headers(email?: string, country = 'ae') {
      const claims = JSON.stringify({ verified: true, date: Date.now() });
      const customer = email && findCustomer(backend.shop, email);
      return {
        country,
        'vlrc-token': encrypt(settings.VLRC_KEY, claims),
        authorization: `Bearer ${customer ? openSession(backend.shop, customer) : ''}`,
      };
    },

    /** Returns the data of a GraphQL response, or throws its error message. */
    async requestGraphql(
      service: string,
      query: string,
      variables: object = {},
      headers: Record<string, string> = {},
    ) {
      const path = `/${service}/graphql`;
      const response = await backend.fetch(ORIGIN + path, {
        method: 'POST',
        headers: { 'content-type': 'application/json', ...headers },
        body: JSON.stringify({ query, variables }),
      });
      const { data, errors } = await response.json();
      if (errors) throw new Error(errors[0].message);
      return data;
    },

    async requestRest(path: string, body?: object, headers: Record<string, string> = {}) {
      const response = await backend.fetch(ORIGIN + path, {
        method: body ? 'POST' : 'GET',
        headers: { 'content-type': 'application/json', ...headers },
        body: body && JSON.stringify(body),
      });
      const text = await response.text();
      return { status: response.status, body: text && JSON.parse(text) };
    },
  };
}
