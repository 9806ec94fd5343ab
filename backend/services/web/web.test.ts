import { openSession } from '../../shop/customers';
import { demoCustomers } from '../../shop/customers/demo';
import { ordersOf } from '../../shop/orders';
import { outbox } from '../../shop/outbox';
import { testBackend } from '../../testing';

const backend = testBackend();
const ask = (query: string) => backend.ask('customer', query, {}, backend.headers());

async function visit(path: string, { as = '', form }: { as?: string; form?: object } = {}) {
  const answer = await backend.fetch(`http://localhost:4010/web/${path}`, {
    method: form ? 'POST' : 'GET',
    body: form && new URLSearchParams({ ...form }).toString(),
    headers: { cookie: `_ut=${as}`, 'content-type': 'application/x-www-form-urlencoded' },
    redirect: 'manual',
  });
  return { status: answer.status, text: await answer.text(), to: answer.headers.get('location') };
}

test.each(['en-US', 'ar'])('every page that the settings lead to is there (%s)', async (locale) => {
  const settings = await backend.ask(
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

test('orders are shown to their customer alone', async () => {
  const [layla, yousef] = demoCustomers(backend.shop.now()).map((customer) =>
    openSession(backend.shop, customer),
  );
  const [order] = ordersOf({ shop: backend.shop, bearer: layla! }, 'ae');
  const path = `ae/en/orders/${order!.reference}`;
  expect((await visit(path, { as: layla })).text).toContain(order!.reference);
  expect((await visit(path, { as: yousef })).status).toBe(404);
  expect((await visit(path)).status).toBe(404);
});

test('a forgotten password is replaced through the link in the mail, once', async () => {
  const forgot = 'mutation { forgotPassword(input: { email: "layla@example.com" }) { message } }';
  await ask(forgot);
  const [, path = ''] = /\/web\/(\S+)/.exec(outbox(backend.shop)[0]!.text)!;

  expect((await visit(path, { form: { password: 'short' } })).text).toContain('8 characters');
  expect((await visit(path, { form: { password: 'long enough' } })).status).toBe(200);
  expect((await visit(path, { form: { password: 'long enough' } })).status).toBe(400);
  const signIn = `mutation {
    signInAuth(input: { username: "layla@example.com", password: "long enough" }) { token }
  }`;
  expect((await ask(signIn)).signInAuth.token).toBeTruthy();
});

test('identity tokens are sent to the app alone', async () => {
  const form = { email: 'huda@example.com', firstName: 'Huda', lastName: 'Saif' };
  const answerTo = (address: string) =>
    visit(`identity/google?state=s1&redirect_uri=${encodeURIComponent(address)}`, { form });

  const { to } = await answerTo('dovuziroroz://signed-in');
  expect(to).toMatch(/^dovuziroroz:\/\/signed-in#state=s1&id_token=\w+/);
  expect((await answerTo('https://elsewhere.example/')).status).toBe(400);
});
