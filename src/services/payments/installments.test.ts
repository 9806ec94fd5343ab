import { store } from '#/core/store';

import { setPaymentMethodToCart } from '../cart';

const plans = { installment_detail: { issuer_detail: [{ issuer_code: 'pearl' }] } };
const answers: Record<string, object> = {
  '/cart/graphql': { data: { setPaymentMethodToCart: { _id: 'cart', grandTotal: 19.995 } } },
  '/payments/gateway/payfortsignature': {},
  '/payments/gateway/installments/list': plans,
};
let asked: { path: string; body: Record<string, unknown> }[] = [];

const { fetch } = globalThis;
beforeEach(() => {
  asked = [];
  globalThis.fetch = async (address, request) => {
    const path = new URL(String(address)).pathname;
    asked.push({ path, body: JSON.parse(String(request?.body)) });
    return Response.json(answers[path]);
  };
});
afterAll(() => {
  globalThis.fetch = fetch;
});

async function payBy(paymentMethodCode: string, installmentsAvailable = true) {
  await setPaymentMethodToCart({ paymentMethodCode, installmentsAvailable });
  await new Promise((resolve) => setTimeout(resolve, 20));
  return asked.map(({ path }) => path.split('/').pop());
}

test('plans are asked for a card that may be split, and only with a signature', async () => {
  expect(await payBy('cashondelivery')).toEqual(['graphql']);
  asked = [];
  expect(await payBy('payfort', false)).toEqual(['graphql']);
  asked = [];
  expect(await payBy('payfort')).toEqual(['graphql', 'payfortsignature']);
  expect(store.getState().cart.payfortInstallments).toBeUndefined();

  asked = [];
  answers['/payments/gateway/payfortsignature'] = { signature_data: 'signed' };
  expect(await payBy('payfort')).toEqual(['graphql', 'payfortsignature', 'list']);
  expect(asked[2]?.body).toEqual({
    language: 'en',
    currency: 'AED',
    amount: '2000',
    query_command: 'GET_INSTALLMENTS_PLANS',
    signature: 'signed',
  });
  expect(store.getState().cart.payfortInstallments).toEqual({ ...plans, total: 19.995 });

  answers['/payments/gateway/payfortsignature'] = {};
  await payBy('payfort');
  expect(store.getState().cart.payfortInstallments).toEqual({ total: 19.995 });
});
