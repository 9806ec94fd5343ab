/*
 * Tests the payment routes through a test backend, from card tokens and charges to hosted pages
 * and their redirects. One helper creates an unpaid order, and another signs and posts the card
 * form as the app would. The tests share one shop, so those that pay create their own order, and
 * then check its state as well as the response.
 */
import { skuOf } from '../../data/products';
import { payments } from '../../data/settings/checkout';
import { orders, tokenOf } from '../../shop/orders';
import { buy, submitPaymentPage, testBackend } from '../../testing';

const { shop, requestRest, fetch } = testBackend();

const ORIGIN = 'http://localhost:4010';
const createUnpaidOrder = (payment: string) =>
  buy(shop, { items: { [skuOf('cushion', 'teal')]: 7 }, payment });

/** Posts the card form, and returns the parameters of the redirect URL. */
async function tokenizeCard(card: Record<string, string>, signature?: string) {
  // Sent both to the signing route and in the form. If the two copies differed, the signature
  // wouldn't match.
  const fields = {
    language: 'en',
    merchant_reference: '1',
    return_url: `${ORIGIN}/payments/payfort/payment/tokenization/success`,
  };
  // `currency` is sent here but not in the form. That works because the gateway leaves it out of
  // the signature when the command is `TOKENIZATION`.
  const signed = await requestRest('/payments/gateway/payfortsignature', {
    command: 'TOKENIZATION',
    currency: 'AED',
    ...fields,
  });
  // `card` is spread last, so a test can replace a default such as the expiry date. Redirects
  // aren't followed, because the result is read from the `location` header.
  const response = await fetch(`${ORIGIN}/payments/tokenization`, {
    method: 'POST',
    headers: { 'content-type': 'application/x-www-form-urlencoded' },
    body: new URLSearchParams({
      access_code: payments.payfortAccessCode,
      merchant_identifier: payments.payfortMerchantIdentifier,
      service_command: 'TOKENIZATION',
      remember_me: 'NO',
      expiry_date: '3009',
      card_security_code: '123',
      signature: signature ?? signed.body.signature_data,
      ...fields,
      ...card,
    }),
    redirect: 'manual',
  });
  const location = response.headers.get('location');
  // A rejected request has no `location`, so undefined means that the form was refused before the
  // card was looked at.
  return location ? Object.fromEntries(new URL(location).searchParams) : undefined;
}

// Only an immediate payment places the order. A declined card and one that still needs
// confirmation both leave it unpaid.
test.each([
  ['4111111111111111', '14', 'placed'],
  ['4111111111150002', '13', 'unpaid'],
  ['4111111111140003', '20', 'unpaid'],
])('charging the card %s returns status %s', async (card_number, status, state) => {
  const order = createUnpaidOrder('payfort');
  const card = await tokenizeCard({ card_number });
  expect(card).toMatchObject({
    status: '18',
    card_number: expect.stringMatching(/^411111\*{6}\d/),
  });
  // A function, because the paid case sends the same purchase twice.
  const purchase = () =>
    requestRest('/payments/gateway/v2/payfort/purchase', {
      orderToken: tokenOf(order),
      cardToken: card?.token_name,
      language: 'en',
      appType: 'mobileapp',
    });
  expect((await purchase()).body.status).toBe(status);
  expect(order.state).toBe(state);
  // Paying again for a placed order is declined, even with a card that has just worked.
  if (state === 'placed') expect((await purchase()).body.status).toBe('13');
});

test('invalid cards and requests with a wrong signature get no token', async () => {
  // Differs from the accepted number only in its last digit. The form still redirects, but with
  // the status for an invalid card.
  expect(await tokenizeCard({ card_number: '4111111111111112' })).toMatchObject({ status: '00' });
  // The year comes first, so `2001` is January 2020, which has passed.
  expect(
    await tokenizeCard({ card_number: '4111111111111111', expiry_date: '2001' }),
  ).toMatchObject({
    response_message: 'Invalid expiry date',
  });
  // The card is valid here, so only the signature can be the reason that there is no redirect.
  expect(await tokenizeCard({ card_number: '4111111111111111' }, 'forged')).toBeUndefined();
});

test('a payment page returns to the website that it was opened from', async () => {
  const orderToken = tokenOf(createUnpaidOrder('tabby'));
  const path = '/payments/gateway/v2/tabby/checkout';
  // Uses another origin than the backend's, so that the final redirect shows which of the two was
  // stored with the page.
  const { body } = await requestRest(
    path,
    { orderToken, appType: 'mobileapp' },
    { origin: 'https://shop.test' },
  );
  const response = await submitPaymentPage(body.web_url, 'answer=approve');
  expect(response.headers.get('location')).toMatch('https://shop.test/order/success?token=');
});

test('each payment page has its own session, and shows an error page if it has expired', async () => {
  const order = createUnpaidOrder('tabby');
  // Has to be set before the page is opened, because the page's URL takes its language from the
  // order.
  order.language = 'ar';
  const path = '/payments/gateway/v2/tabby/checkout';
  const { body } = await requestRest(path, {
    orderToken: tokenOf(order),
    appType: 'mobileapp',
  });
  const { pathname } = new URL(body.web_url);
  // The semicolon makes sure that the cookie's path ends with this page's id and isn't a longer
  // one.
  expect((await fetch(body.web_url)).headers.get('set-cookie')).toContain(`Path=${pathname};`);

  // Posts without the session cookie, which the server treats like an expired session.
  const response = await fetch(body.web_url, { method: 'POST', headers: { accept: 'text/html' } });
  expect(response.status).toBe(403);
  expect(await response.text()).toContain('<h1>انتهت صلاحية جلستك</h1>');
});

test.each([
  ['tamara', 'v2/tamara/checkout', 'approve', /order\/success\?token=/, 'placed'],
  ['tamara', 'v2/tamara/checkout', 'decline', /order\/failure\?.*declined/, 'unpaid'],
  ['tabby', 'v2/tabby/checkout', 'cancel', /order\/failure\?.*cancelled/, 'unpaid'],
])(
  'the payment page of %s (%s) handles "%s"',
  async (method, path, decision, expectedPath, state) => {
    const order = createUnpaidOrder(method);
    const { body } = await requestRest(`/payments/gateway/${path}`, {
      orderToken: tokenOf(order),
      appType: 'mobileapp',
    });
    // Each provider names its URL field differently, so the test takes the first value. This works
    // only for responses with the URL at the top level, not for a nested one.
    const page = Object.values(body)[0] as string;
    expect(await (await fetch(page)).text()).toContain(order.reference);
    const response = await submitPaymentPage(page, `answer=${decision}`);
    expect(response.headers.get('location')).toMatch(expectedPath);
    expect(orders(shop).get(order.id)?.state).toBe(state);
  },
);
