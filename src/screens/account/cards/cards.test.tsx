import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { store } from '#/core/store';
import { setUserToken } from '#/core/store/auth';
import { toast } from '#/platform/toast';

import { findCustomer } from '../../../../backend/shop/customers';
import { signIn, testBackend } from '../../../../backend/testing';
import { CardDetails } from './CardDetails';
import { isCardExpired } from './savedCard';

const { shop, faults } = testBackend();
const getSavedCardIds = () => findCustomer(shop, 'layla@example.com')?.cards.map(({ _id }) => _id);
const pressButton = (name: string | RegExp) =>
  fireEvent.press(screen.getByRole('button', { name }));
const showToast = jest.spyOn(toast, 'show');
const toastWith = (success: boolean) =>
  expect.objectContaining({ props: expect.objectContaining({ success }) });

beforeEach(() => {
  showToast.mockClear();
  store.dispatch(setUserToken(signIn(shop)));
});

async function deleteFirstCard() {
  renderWithProviders(<CardDetails />);
  await screen.findByText(/ending in .*1111/);
  pressButton(/^Delete: .*1111/);
  pressButton('DELETE YOUR CARD');
  // The second press must not send another request.
  pressButton('DELETE YOUR CARD');
  await waitFor(() => expect(showToast).toHaveBeenCalled());
  expect(showToast).toHaveBeenCalledTimes(1);
}

test('a deleted card is removed from the list and the account', async () => {
  await deleteFirstCard();
  expect(showToast).toHaveBeenCalledWith(toastWith(true));
  expect(screen.queryByRole('button', { name: /^Delete: .*1111/ })).toBeNull();
  expect(screen.getByRole('button', { name: /^Delete: .*2346/ })).toBeTruthy();
  expect(getSavedCardIds()).not.toContain('demo-card-1111');
});

test.each([
  ['the gateway', { service: 'payments', kind: 'down' }],
  ['the customer service', { service: 'customer', operation: 'DeleteCustomerCards', kind: 'down' }],
] as const)('a card is kept if %s fails', async (_service, fault) => {
  faults.set({ ...fault, times: 1 });
  await deleteFirstCard();
  expect(showToast).toHaveBeenCalledWith(toastWith(false));
  expect(screen.getByRole('button', { name: /^Delete: .*1111/ })).toBeTruthy();
  expect(getSavedCardIds()).toContain('demo-card-1111');
});

test('a customer without saved cards sees that there are none, even if the service returns an error', async () => {
  faults.set({ service: 'customer', kind: 'refuse', message: 'No cards found' });
  renderWithProviders(<CardDetails />);
  await screen.findByText('No Saved Cards');
});

test('a saved card is valid until the last day of its month', () => {
  jest.useFakeTimers({ now: new Date(2027, 8, 30, 23, 59) });
  expect([isCardExpired('2709'), isCardExpired('2708'), isCardExpired(undefined)]).toEqual([
    false,
    true,
    false,
  ]);
  jest.useRealTimers();
});
