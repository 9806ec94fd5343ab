import { encrypt } from '#/core/cipher';

import settings from '../settings.json';
import { createBackend } from './app';
import { blankAddress, findCart, findOrCreateCart } from './shop/cart';
import type { Cart, Shopper } from './shop/cart';
import { placeOrder } from './shop/cart/checkout';
import { upsertCartLine } from './shop/cart/lines';
import { calculateTotals } from './shop/cart/totals';
import { findCustomer, openSession } from './shop/customers';
import type { Order } from './shop/orders/order';
import type { Shop } from './shop/state';
import type { Country } from './shop/types';

/** The real one, whatever a test does to its clocks. */
const nextTurn = setImmediate;

const ORIGIN = 'http://localhost:4010';

/** Where a guest of the tests lives. */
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

/** The token of a customer who signs in. */
export function signIn(shop: Shop, email = 'layla@example.com'): string {
  const customer = findCustomer(shop, email);
  if (!customer) throw new Error(`The shop does not know ${email}`);
  return openSession(shop, customer);
}

/** What somebody puts into the cart, and whatever else is chosen there. */
interface Purchase extends Partial<Cart> {
  /** SKUs with their quantities. */
  items: Record<string, number>;
  /** Who buys; a guest for `null`. */
  customer?: string | null;
  country?: Country;
}

/** A filled cart, without a single press. */
export const fillCart = (shop: Shop, purchase: Purchase): Cart => fill(shop, purchase).cart;

/** An order, placed in one call. */
export function buy(shop: Shop, purchase: Purchase): Order {
  const { shopper, cart } = fill(shop, {
    address: { ...blankAddress, ...guestAddress },
    email: 'huda@example.com',
    payment: 'cashondelivery',
    ...purchase,
  });
  const [method] = calculateTotals(shop, cart).methods;
  if (method?.code === 'free') cart.payment = 'free';
  return placeOrder(shopper, cart, 'en');
}

function fill(shop: Shop, { items, customer: by, country = 'ae', ...choices }: Purchase) {
  const shopper: Shopper = { shop, country, bearer: by === null ? '' : signIn(shop, by) };
  const cart = findOrCreateCart(shopper);
  for (const [sku, qty] of Object.entries(items)) upsertCartLine(shop, cart, { sku, qty });
  Object.assign(cart, choices);
  return { shopper, cart: findCart(shopper, cart._id) };
}

/**
 * A local shop for the tests of one file: the app's calls reach it. Each test finds the shop as new,
 * and the app as on its first start.
 */
export function testBackend() {
  const backend = createBackend();
  const { fetch } = globalThis;
  const calls = new Set<Promise<Response>>();
  const isAppTested = expect.getState().testPath?.includes('/src/');

  beforeEach(async () => {
    backend.reset();
    globalThis.fetch = (...request) => {
      const call = backend.fetch(...request).finally(() => calls.delete(call));
      calls.add(call);
      return call;
    };
    if (isAppTested) await (await import('#/services/testing')).resetApp();
  });
  // What a test has begun must not go on in the next one.
  afterEach(async () => {
    backend.faults.clear();
    while (calls.size > 0) {
      await Promise.allSettled(calls);
      await new Promise(nextTurn);
    }
  });
  afterAll(() => {
    globalThis.fetch = fetch;
  });

  return {
    ...backend,
    /** What the app sends along: for a customer who signs in with it, or for a guest. */
    headers(email?: string, country = 'ae') {
      const claims = JSON.stringify({ verified: true, date: Date.now() });
      const customer = email && findCustomer(backend.shop, email);
      return {
        country,
        'vlrc-token': encrypt(settings.VLRC_KEY, claims),
        authorization: `Bearer ${customer ? openSession(backend.shop, customer) : ''}`,
      };
    },

    /** Asks a GraphQL service; a refusal is thrown with the service's text. */
    async requestGraphql(
      service: string,
      query: string,
      variables: object = {},
      headers: Record<string, string> = {},
    ) {
      const answer = await backend.fetch(`${ORIGIN}/${service}/graphql`, {
        method: 'POST',
        headers: { 'content-type': 'application/json', ...headers },
        body: JSON.stringify({ query, variables }),
      });
      const { data, errors } = await answer.json();
      if (errors) throw new Error(errors[0].message);
      return data;
    },

    /** Calls a plain service; `status` tells how it went. */
    async requestRest(address: string, body?: object, headers: Record<string, string> = {}) {
      const answer = await backend.fetch(ORIGIN + address, {
        method: body ? 'POST' : 'GET',
        headers: { 'content-type': 'application/json', ...headers },
        body: body && JSON.stringify(body),
      });
      return { status: answer.status, body: await answer.json() };
    },
  };
}
