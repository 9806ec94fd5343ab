import { PENDING_PAYMENTS, type PendingPayment } from '#/core/constants/storageKeys';

import { testBackend } from '../../../backend/testing';

import { resolvePendingPayments } from './resolvePayment';

testBackend();

jest.mock('#/services/payments/settle', () => {
  throw new Error('This part of the app could not be loaded');
});

test('a payment of which nothing can be learnt is unknown, and is asked about again', async () => {
  await PENDING_PAYMENTS.set({ orderToken: 'order' } as PendingPayment);
  expect(await resolvePendingPayments()).toBe('unknown');
  expect(await PENDING_PAYMENTS.get()).toEqual({ orderToken: 'order' });
});
