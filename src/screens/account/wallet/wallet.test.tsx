import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { registerSheetHost } from '#/core/sheets';
import { store } from '#/core/store';
import { setUserToken } from '#/core/store/auth';
import { getScreensAndSettings } from '#/services/content';
import { getCustomerProfile } from '#/services/customer';

import { skuOf } from '../../../../backend/data/products';
import { findCustomer } from '../../../../backend/shop/customers';
import { cancelLine, advanceOrder } from '../../../../backend/shop/orders/afterSales';
import { receivePayment } from '../../../../backend/shop/orders/paying';
import { buy, signIn, testBackend } from '../../../../backend/testing';
import { TransactionCard } from './TransactionCard';
import { WalletDetails } from './WalletDetails';

const { shop, faults } = testBackend();
const list = { service: 'wallet', operation: 'list-by-mobile' };

async function openWallet(email?: string) {
  await getScreensAndSettings({ language: 'en', country: 'ae' });
  store.dispatch(setUserToken(signIn(shop, email)));
  await getCustomerProfile();
  renderWithProviders(<WalletDetails />);
}

/** Compare their number, not the rows: printing these after a failure takes seconds. */
const getRows = () => screen.queryAllByText(/^Ref: /);
const pressByRole = async (role: 'tab' | 'button', name: string) =>
  fireEvent.press(await screen.findByRole(role, { name }));

test('the history loads all pages, without duplicates', async () => {
  await openWallet();
  await screen.findByText('AED\u00a01,675.50');
  // The list has no height in tests, so it keeps loading pages until the end.
  await waitFor(() => expect(getRows().length).toBe(25));
  expect(new Set(getRows().map(({ props }) => props.children)).size).toBe(25);
});

test('refunds in progress and amounts held for unpaid orders are pending until they are settled', async () => {
  const items = { [skuOf('sofa', 'sand')]: 1 };
  const order = buy(shop, { items, payment: 'payfort' });
  receivePayment(shop, order);
  const [shipment] = order.shipments;
  const [line] = shipment!.lines;
  cancelLine(shop, { order, shipment: shipment! }, line, { reason: '', resolution: 'wallet' });
  buy(shop, { items, payment: 'payfort', usesWallet: true });

  await openWallet();
  await pressByRole('tab', 'Pending');
  await waitFor(() => expect(getRows().length).toBe(2));
  screen.getByText(`Refund ${order.reference}`);
  screen.getByText('-\u00a0AED\u00a0325.50');
  screen.getByText('Hold');

  for (let step = 0; step < 3; step += 1) advanceOrder(shop, order.reference);
  await pressByRole('tab', 'History');
  await screen.findByText(`Refund ${order.reference}`);
  await pressByRole('tab', 'Pending');
  await waitFor(() => expect(getRows().length).toBe(1));
});

test('a customer without a wallet sees an empty list', async () => {
  faults.set({ service: 'wallet', kind: 'empty' });
  await openWallet();
  await screen.findByText('No transactions yet');
  expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull();
});

test('a customer without a mobile number is asked to add it, and then sees their balance', async () => {
  const openSheet = jest.fn();
  const unregister = registerSheetHost(openSheet);
  const customer = findCustomer(shop, 'layla@example.com');
  const { mobiles } = customer!;
  customer!.mobiles = { ae: '000000000' };
  await openWallet();
  await screen.findByRole('button', { name: 'ADD MOBILE NUMBER' });
  expect(openSheet.mock.calls).toEqual([['updateMobile']]);
  unregister();

  customer!.mobiles = mobiles;
  await act(getCustomerProfile);
  await screen.findByText('AED\u00a01,675.50');
});

test('a stale page of the history isn’t added to the other tab', async () => {
  faults.set({ ...list, kind: 'slow', delayMs: 0, times: 1 });
  faults.set({ ...list, kind: 'slow', delayMs: 60_000, times: 1 });
  const fetchSpy = jest.spyOn(globalThis, 'fetch');
  const pages = () => fetchSpy.mock.calls.filter(([to]) => String(to).includes(list.operation));
  await openWallet();
  await waitFor(() => expect(getRows().length).toBe(10));
  await waitFor(() => expect(pages()).toHaveLength(2));
  await pressByRole('tab', 'Pending');
  await screen.findByText('No transactions yet');
  await act(async () => {
    faults.clear();
    await new Promise((resolve) => setTimeout(resolve, 100));
  });
  expect(getRows().length).toBe(0);
});

test.each([
  ['balance', { service: 'wallet', operation: 'wallet/view' }, /AED/],
  ['list', list, 'No transactions yet'],
])(
  'a %s that fails to load is not shown as empty, and can be retried',
  async (_, fault, unexpectedText) => {
    faults.set({ ...fault, kind: 'down' });
    await openWallet('noor@example.com');
    const retry = await screen.findByRole('button', { name: 'Try again' });
    expect(screen.queryByText(unexpectedText)).toBeNull();
    faults.clear();
    fireEvent.press(retry);
    await screen.findByText('Total Credited');
    await screen.findByText('No transactions yet');
  },
);

test.each([
  [{ mode: 'debit', amount: -150 }, '-\u00a0AED\u00a0150'],
  [{ mode: 'debit', amount: 150 }, '-\u00a0AED\u00a0150'],
  [{ mode: 'credit', amount: 12.5 }, '+\u00a0AED\u00a012.50'],
  [{ mode: 'other', amount: -3 }, 'AED\u00a0-3'],
])('a transaction with %j is shown as %s', (transaction, text) => {
  renderWithProviders(
    <TransactionCard {...transaction} currency="AED" status="approved" balance={0} />,
  );
  screen.getByText(text);
  expect(screen.queryByText(/Pending|Hold|Available Balance|Expire on/)).toBeNull();
});
