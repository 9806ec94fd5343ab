import { PENDING_PAYMENTS, type PendingPayment } from '#/core/constants/storageKeys';

import { testBackend } from '../../../backend/testing';

import { resolvePendingPayments } from './resolvePayment';

testBackend();

jest.mock('#/services/payments/settle', () => {
  throw new Error('The chunk could not be loaded');
});

test('if the payment code can’t be loaded, the status is unknown and the payment stays pending', async () => {
  await PENDING_PAYMENTS.set({ orderToken: 'order' } as PendingPayment);
  expect(await resolvePendingPayments()).toBe('unknown');
  expect(await PENDING_PAYMENTS.get()).toEqual({ orderToken: 'order' });
});
