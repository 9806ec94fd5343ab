import { createHash } from 'node:crypto';

import type { TrackedShipment } from '#/core/records/orders';

import { openSession } from '../../shop/customers';
import { demoCustomers } from '../../shop/customers/demo';
import { findOrder, ordersOf } from '../../shop/orders';
import { outbox } from '../../shop/outbox';
import { testBackend } from '../../testing';

const backend = testBackend();
const request = (query: string) => backend.requestGraphql('customer', query, {}, backend.headers());

async function visit(path: string, { as = '', form }: { as?: string; form?: object } = {}) {
  const response = await backend.fetch(`http://localhost:4010/web/${path}`, {
    method: form ? 'POST' : 'GET',
    body: form && new URLSearchParams({ ...form }).toString(),
    headers: { cookie: `_ut=${as}`, 'content-type': 'application/x-www-form-urlencoded' },
    redirect: 'manual',
  });
  return {
    status: response.status,
    text: await response.text(),
    to: response.headers.get('location'),
  };
}

test.each(['en-US', 'ar'])('all web pages linked in the settings exist (%s)', async (locale) => {
  const settings = await backend.requestGraphql(
    'content',
    `query ($locale: String) {
      screensCollection(limit: 100, locale: $locale) {
        items { componentsCollection { items { componentData config } } }
      }
    }`,
    { locale },
  );
  const links = JSON.stringify(settings).match(/(?<=\/web\/)[^"?#{]+(?=["?#])/g);
  expect(links).not.toHaveLength(0);
  for (const link of new Set(links)) {
    expect({ link, status: (await visit(link)).status }).toEqual({ link, status: 200 });
  }
});

test('orders are visible only to their customer', async () => {
  const [layla, yousef] = demoCustomers(backend.shop.now()).map((customer) =>
    openSession(backend.shop, customer),
  );
  const [order] = ordersOf({ shop: backend.shop, bearer: layla! }, 'ae');
  const path = `ae/en/orders/${order!.reference}`;
  expect((await visit(path, { as: layla })).text).toContain(order!.reference);
  const review = `ae/en/my-account/seller-review?ref=${order!.reference}`;
  expect((await visit(review, { as: layla })).text).toContain(
    order!.shipments[0]!.lines[0]!.name.en,
  );
  expect((await visit(path, { as: yousef })).status).toBe(404);
  expect((await visit(path)).status).toBe(404);
});

test('a tracking link shows the order without signing in', async () => {
  const { body } = await backend.requestRest(
    '/orders/webapi/v1/orders/track-order-by-mobile',
    { country: 'ae' },
    backend.headers('layla@example.com'),
  );
  const { OrderNumber, trackingLink } = body.data.find(
    (each: TrackedShipment) => each.trackingLink,
  );
  const page = await backend.fetch(trackingLink);
  expect(page.status).toBe(200);
  expect(await page.text()).toMatch(new RegExp(`${OrderNumber}[^]*Out For Delivery`));
  expect((await visit('ae/en/track-order?order=1')).text).not.toContain('Out For Delivery');
});

test('guests can track an order by any of its numbers, as the app shows them', async () => {
  const { reference, shipments, receiver } = findOrder(backend.shop, ({ id }) => !!id)!;
  const arabicDigits = (text: string) =>
    text.replace(/\d/g, (digit) => String.fromCharCode(0x660 + Number(digit)));
  const numbers = [
    `\u2066#${reference}\u2069`,
    arabicDigits(reference),
    ` ${reference.toLowerCase()} `,
    shipments[0]!.number,
  ];
  const track = async (number: string, mobile: string) => {
    const query = new URLSearchParams({ reference: number, mobile });
    return (await visit(`ae/en/track-order?${query}`)).text;
  };
  for (const number of numbers) {
    expect(await track(number, arabicDigits(`+971 0${receiver.telephone}`))).toContain(
      `<strong>${shipments[0]!.number}</strong>`,
    );
  }
  expect(await track(reference, '500000000')).toContain('We couldn’t find an order');
});

test('a password reset link works only once', async () => {
  const forgot = 'mutation { forgotPassword(input: { email: "layla@example.com" }) { message } }';
  await request(forgot);
  const [, path = ''] = /\/web\/(\S+)/.exec(outbox(backend.shop)[0]!.text)!;

  expect((await visit(path, { form: { password: 'sunflower' } })).status).toBe(400);
  expect((await visit(path, { form: { password: 'long enough 1' } })).status).toBe(200);
  expect((await visit(path, { form: { password: 'long enough 1' } })).status).toBe(400);
  const signIn = `mutation {
    signInAuth(input: { username: "layla@example.com", password: "long enough 1" }) { token }
  }`;
  expect((await request(signIn)).signInAuth.token).toBeTruthy();
});

test('an authorisation code is issued only to the app, and exchanged only once with the right verifier', async () => {
  const form = { email: 'huda@example.com', firstName: 'Huda', lastName: 'Saif' };
  const codeVerifier = 'code verifier of the app';
  const challenge = createHash('sha256').update(codeVerifier).digest('base64url');
  const signIn = (redirectUri: string) => {
    const params = { state: 's1', redirect_uri: redirectUri, code_challenge: challenge };
    return visit(`identity/google?${new URLSearchParams(params)}`, { form });
  };
  expect((await signIn('https://elsewhere.example/')).status).toBe(400);

  const appUrl = 'dovuziroroz://signed-in';
  const exchange = async (code_verifier: string) => {
    const { searchParams } = new URL((await signIn(appUrl)).to!);
    const code = searchParams.get('code')!;
    const request = () =>
      visit('identity/google/token', { form: { code, code_verifier, redirect_uri: appUrl } });
    return [await request(), await request()].map(({ status }) => status);
  };
  expect(await exchange(codeVerifier)).toEqual([200, 400]);
  expect(await exchange('a guess')).toEqual([400, 400]);
});
