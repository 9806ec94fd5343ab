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
const saved = () => findCustomer(shop, 'layla@example.com')?.cards.map(({ _id }) => _id);
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
const shown = jest.spyOn(toast, 'show');
const told = (success: boolean) =>
  expect.objectContaining({ props: expect.objectContaining({ success }) });

beforeEach(() => {
  shown.mockClear();
  store.dispatch(setUserToken(signIn(shop)));
});

async function deleteFirst() {
  renderWithProviders(<CardDetails />);
  await screen.findByText(/ending in .*1111/);
  press(/^Delete: .*1111/);
  press('DELETE YOUR CARD');
  // The second press must not ask twice.
  press('DELETE YOUR CARD');
  await waitFor(() => expect(shown).toHaveBeenCalled());
  expect(shown).toHaveBeenCalledTimes(1);
}

test.each([
  ['', undefined],
  [', also when the answer gets lost', { service: 'customer', kind: 'lost', times: 1 }],
] as const)('a deleted card is gone from the list and from the shop%s', async (_case, fault) => {
  if (fault) faults.set({ ...fault, operation: 'DeleteCustomerCards' });
  await deleteFirst();
  expect(shown).toHaveBeenCalledWith(told(true));
  expect(screen.queryByRole('button', { name: /^Delete: .*1111/ })).toBeNull();
  expect(screen.getByRole('button', { name: /^Delete: .*2346/ })).toBeTruthy();
  expect(saved()).not.toContain('demo-card-1111');
});

test.each([
  ['the gateway', { service: 'payments', kind: 'down' }],
  ['the customer service', { service: 'customer', operation: 'DeleteCustomerCards', kind: 'down' }],
] as const)('a card stays when %s fails', async (_service, fault) => {
  faults.set({ ...fault, times: 1 });
  await deleteFirst();
  expect(shown).toHaveBeenCalledWith(told(false));
  expect(screen.getByRole('button', { name: /^Delete: .*1111/ })).toBeTruthy();
  expect(saved()).toContain('demo-card-1111');
});

test('a saved card is good on the last day of its month', () => {
  jest.useFakeTimers({ now: new Date(2027, 8, 30, 23, 59) });
  expect([isCardExpired('2709'), isCardExpired('2708'), isCardExpired(undefined)]).toEqual([
    false,
    true,
    false,
  ]);
  jest.useRealTimers();
});
