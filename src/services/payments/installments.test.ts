import { store } from '#/core/store';

import { setPaymentMethodToCart } from '../cart';

const plans = { installment_detail: { issuer_detail: [{ issuer_code: 'pearl' }] } };
const responses: Record<string, object> = {
  '/cart/graphql': { data: { setPaymentMethodToCart: { _id: 'cart', grandTotal: 19.995 } } },
  '/payments/gateway/payfortsignature': {},
  '/payments/gateway/installments/list': plans,
};
let requests: { path: string; body: Record<string, unknown> }[] = [];

const { fetch } = globalThis;
beforeEach(() => {
  requests = [];
  globalThis.fetch = async (address, request) => {
    const path = new URL(String(address)).pathname;
    requests.push({ path, body: JSON.parse(String(request?.body)) });
    return Response.json(responses[path]);
  };
});
afterAll(() => {
  globalThis.fetch = fetch;
});

async function selectPayment(paymentMethodCode: string, installmentsAvailable = true) {
  await setPaymentMethodToCart({ paymentMethodCode, installmentsAvailable });
  await new Promise((resolve) => setTimeout(resolve, 20));
  return requests.map(({ path }) => path.split('/').pop());
}

test('instalment plans are only loaded for eligible cards, with a signed request', async () => {
  expect(await selectPayment('cashondelivery')).toEqual(['graphql']);
  requests = [];
  expect(await selectPayment('payfort', false)).toEqual(['graphql']);
  requests = [];
  expect(await selectPayment('payfort')).toEqual(['graphql', 'payfortsignature']);
  expect(store.getState().cart.payfortInstallments).toBeUndefined();

  requests = [];
  responses['/payments/gateway/payfortsignature'] = { signature_data: 'signed' };
  expect(await selectPayment('payfort')).toEqual(['graphql', 'payfortsignature', 'list']);
  expect(requests[2]?.body).toEqual({
    language: 'en',
    currency: 'AED',
    amount: '2000',
    query_command: 'GET_INSTALLMENTS_PLANS',
    signature: 'signed',
  });
  expect(store.getState().cart.payfortInstallments).toEqual({ ...plans, total: 19.995 });

  responses['/payments/gateway/payfortsignature'] = {};
  await selectPayment('payfort');
  expect(store.getState().cart.payfortInstallments).toEqual({ total: 19.995 });
});
