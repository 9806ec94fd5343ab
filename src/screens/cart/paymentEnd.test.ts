import { OPEN_PAYMENTS, type OpenPayment } from '#/core/constants/storageKeys';

import { testBackend } from '../../../backend/testing';

import { tellLeftPayments } from './paymentEnd';

testBackend();

jest.mock('#/services/payments/settle', () => {
  throw new Error('This part of the app could not be loaded');
});

test('a payment of which nothing can be learnt is unknown, and is asked about again', async () => {
  await OPEN_PAYMENTS.set({ orderToken: 'order' } as OpenPayment);
  expect(await tellLeftPayments()).toBe('unknown');
  expect(await OPEN_PAYMENTS.get()).toEqual({ orderToken: 'order' });
});
