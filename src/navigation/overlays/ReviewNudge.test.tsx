import { act } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { wait } from '#/core/wait';
import { findOrderToReview } from '#/screens/orders/review/nudge';
import { completeSignIn } from '#/services/customer';

import { signIn, testBackend } from '../../../backend/testing';
import { ReviewNudge } from './ReviewNudge';

jest.mock('#/platform/paymentTab', () => ({ paymentTab: { paymentReturn: {} } }));
jest.mock('#/screens/orders/review/nudge', () => ({ findOrderToReview: jest.fn() }));

const { shop } = testBackend();

test('customers who return from a payment page aren’t prompted for a review', async () => {
  await completeSignIn({ token: signIn(shop) });
  renderWithProviders(<ReviewNudge />);
  await act(() => wait(50));
  expect(findOrderToReview).not.toHaveBeenCalled();
});
