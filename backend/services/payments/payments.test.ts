import { skuOf } from '../../data/products';
import { orders, tokenOf } from '../../shop/orders';
import { buy, testBackend } from '../../testing';

const { shop, requestRest, fetch } = testBackend();

const ORIGIN = 'http://localhost:4010';
const unpaid = (payment: string) =>
  buy(shop, { items: { [skuOf('cushion', 'teal')]: 7 }, payment });

/** Posts a card to the tokenisation page, as a form, and gives what the address says that it leads to. */
async function tokenise(card: Record<string, string>, signature?: string) {
  const fields = {
    merchant_reference: '1',
    return_url: `${ORIGIN}/payments/payfort/payment/tokenization/success`,
    expiry_date: '3009',
    card_security_code: '123',
    ...card,
  };
  const signed = await requestRest('/payments/gateway/payfortsignature', {
    command: 'TOKENIZATION',
    ...fields,
  });
  const answer = await fetch(`${ORIGIN}/payments/tokenization`, {
    method: 'POST',
    headers: { 'content-type': 'application/x-www-form-urlencoded' },
    body: new URLSearchParams({ signature: signature ?? signed.body.signature_data, ...fields }),
    redirect: 'manual',
  });
  const address = answer.headers.get('location');
  return address ? Object.fromEntries(new URL(address).searchParams) : undefined;
}

test.each([
  ['4111111111111111', '14', 'placed'],
  ['4111111111150002', '13', 'unpaid'],
  ['4111111111140003', '20', 'unpaid'],
])('the card %s is charged with status %s', async (card_number, status, state) => {
  const order = unpaid('payfort');
  const card = await tokenise({ card_number });
  expect(card).toMatchObject({
    status: '18',
    card_number: expect.stringMatching(/^411111\*{6}\d/),
  });
  const purchase = () =>
    requestRest('/payments/gateway/v2/payfort/purchase', {
      orderToken: tokenOf(order),
      cardToken: card?.token_name,
    });
  expect((await purchase()).body.status).toBe(status);
  expect(order.state).toBe(state);
  if (state === 'placed') expect((await purchase()).body.status).toBe('13');
});

test('a card that cannot be right gets no token, and an unsigned one is not looked at', async () => {
  expect(await tokenise({ card_number: '4111111111111112' })).toMatchObject({ status: '00' });
  expect(await tokenise({ card_number: '4111111111111111', expiry_date: '2001' })).toMatchObject({
    response_message: 'Invalid expiry date',
  });
  expect(await tokenise({ card_number: '4111111111111111' }, 'forged')).toBeUndefined();
});

test.each([
  ['tamara', 'v2/tamara/checkout', 'approve', /order\/success\?token=/, 'placed'],
  ['tamara', 'v2/tamara/checkout', 'decline', /order\/failure\?.*declined/, 'unpaid'],
  ['tabby', 'v2/tabby/checkout', 'cancel', /order\/failure\?.*cancelled/, 'unpaid'],
])('the page of %s (%s), answered with %s', async (method, path, answer, leadsTo, state) => {
  const order = unpaid(method);
  const { body } = await requestRest(`/payments/gateway/${path}`, { orderToken: tokenOf(order) });
  const page = Object.values(body)[0] as string;
  expect(await (await fetch(page)).text()).toContain(order.reference);
  const back = await fetch(page, {
    method: 'POST',
    headers: { 'content-type': 'application/x-www-form-urlencoded' },
    body: new URLSearchParams({ answer }),
    redirect: 'manual',
  });
  expect(back.headers.get('location')).toMatch(leadsTo);
  expect(orders(shop).get(order.id)?.state).toBe(state);
});
