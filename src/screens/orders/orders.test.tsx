import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { LoaderAnimation } from '#/components';
import { renderScreen, renderWithProviders } from '#/components/testing';
import { isolateLtr } from '#/core/format';
import { tConvert } from '#/core/orders';
import type { OrderRecord } from '#/core/records/orders';
import { store } from '#/core/store';
import { setLogout, setUserToken } from '#/core/store/auth';
import { invalidateOrderData } from '#/core/queryKeys';
import { wait } from '#/core/wait';
import { getScreensAndSettings } from '#/services/content';
import { completeSignIn, signInCustomer } from '#/services/customer';
import { deliveryConfirm } from '#/services/orders';

import { skuOf } from '../../../backend/data/products';
import { findCustomer } from '../../../backend/shop/customers';
import { DEMO_PASSWORD } from '../../../backend/shop/customers/demo';
import { findOrder, ordersOf, storeOrdersOf } from '../../../backend/shop/orders';
import { advanceOrder } from '../../../backend/shop/orders/afterSales';
import { buy, signIn, testBackend } from '../../../backend/testing';
import { orderSummaryItems, getPaymentText, getSummaryRow } from './details/summary';
import { MyOrderDetails } from './details/MyOrderDetails';
import { loadOrder } from './details/useOrder';
import { MyOrders } from './list/MyOrders';
import { ReturnItemDetails } from './returns/details/ReturnItemDetails';
import { ReturnRequest } from './returns/request/ReturnRequest';
import { getPendingReviews } from './review/ReviewButtons';
import { canConfirmDelivery } from './shipment/DeliveryConfirmation';
import { formatDeliveryTime } from './shipment/deliveryTime';
import { statusChecker } from './shipment/status';

const backend = testBackend();

async function signInLayla() {
  store.dispatch(setLogout());
  await getScreensAndSettings({ language: 'en', country: 'ae' });
  const { data } = await signInCustomer({ username: 'layla@example.com', password: DEMO_PASSWORD });
  await completeSignIn({ token: data?.token ?? '' });
}

test('the order history loads every page without duplicates, and switches to store orders', async () => {
  await signInLayla();
  renderWithProviders(<MyOrders />);
  const getReferences = () => getDisplayedOrders().map(({ props }) => props.children);
  const onlineOrders = ordersOf({ shop: backend.shop, bearer: signIn(backend.shop) }, 'ae');
  const storeOrders = storeOrdersOf(backend.shop, '501234567', 'ae');
  // The test renderer has no viewport, so the list loads all pages.
  await waitFor(() => expect(getReferences()).toHaveLength(onlineOrders.length));
  expect(new Set(getReferences()).size).toBe(onlineOrders.length);

  // Reloading after a change keeps the displayed orders.
  act(invalidateOrderData);
  expect(getReferences()).toHaveLength(onlineOrders.length);

  fireEvent.press(screen.getByRole('radio', { name: 'Store' }));
  await waitFor(() => expect(getReferences()).toHaveLength(storeOrders.length));
});

const getDisplayedOrders = () => screen.queryAllByText(/#(AE|SO)\w*\d{6}/);

test('store orders load even if the customer’s profile hasn’t loaded yet', async () => {
  await getScreensAndSettings({ language: 'en', country: 'ae' });
  store.dispatch(setUserToken(signIn(backend.shop)));
  renderWithProviders(<MyOrders />);
  fireEvent.press(screen.getByRole('radio', { name: 'Store' }));
  const [order] = storeOrdersOf(backend.shop, '501234567', 'ae');
  expect(await screen.findByText(new RegExp(order!.reference))).toBeTruthy();

  store.dispatch(setLogout());
  store.dispatch(setUserToken(signIn(backend.shop)));
  const route = { item: { referenceNo: order!.reference }, isStoreOrder: true };
  expect(await loadOrder(route)).toMatchObject({
    success: true,
    data: { fullName: 'Layla Haddad' },
  });
});

test('a store order is not looked up with an empty mobile number', async () => {
  const [order] = storeOrdersOf(backend.shop, '501234567', 'ae');
  const customer = findCustomer(backend.shop, 'layla@example.com')!;
  const { mobiles } = customer;
  customer.mobiles = {};
  await signInLayla();
  const fetch = jest.spyOn(globalThis, 'fetch');
  const route = { item: { referenceNo: order!.reference }, isStoreOrder: true };
  expect((await loadOrder(route)).success).toBe(false);
  expect(fetch).not.toHaveBeenCalled();
  customer.mobiles = mobiles;
});

test('confirming a delivery updates the order history', async () => {
  await signInLayla();
  renderWithProviders(<MyOrders />);
  const isOutForDelivery = ({ status }: { status: string }) => status === 'Out For Delivery';
  const order = findOrder(backend.shop, ({ shipments }) => shipments.some(isOutForDelivery))!;
  expect(await screen.findByText('Out For Delivery')).toBeTruthy();

  await act(async () => {
    await deliveryConfirm(order.shipments.find(isOutForDelivery)!.number);
  });
  await waitFor(() => expect(screen.queryByText('Out For Delivery')).toBeNull());
});

describe('an order that was opened before', () => {
  afterEach(backend.faults.clear);

  async function openDeliveredOrder() {
    await signInLayla();
    const items = { [skuOf('cushion', 'teal')]: 3 };
    const order = buy(backend.shop, { customer: 'layla@example.com', items });
    for (let step = 0; step < 3; step += 1) advanceOrder(backend.shop, order.reference);
    const item = { referenceNo: order.reference };
    renderScreen('MyOrderDetails', MyOrderDetails, { item });
    await screen.findByText('Delivery address');
    backend.faults.set({ service: 'orders', kind: 'slow', delayMs: 300 });
    return order;
  }

  test('stays usable while it’s refetched', async () => {
    await openDeliveredOrder();
    act(invalidateOrderData);
    await act(() => wait(100));
    expect(screen.UNSAFE_queryByType(LoaderAnimation)).toBeNull();
  });

  test('keeps the entered return request while it’s refetched, even if that failed before', async () => {
    const { reference: orderRef, shipments } = await openDeliveredOrder();
    const product = { sku: shipments[0]!.lines[0]!.sku, qtyOrdered: 3 };
    backend.faults.clear();
    backend.faults.set({ service: 'orders', kind: 'down' });
    renderScreen('SCREEN_NAME_RETURN_REQUEST', ReturnRequest, { product, orderRef });
    fireEvent.changeText(await screen.findByLabelText('Comments'), 'Scratched');
    backend.faults.clear();
    backend.faults.set({ service: 'orders', kind: 'slow', delayMs: 300 });
    act(invalidateOrderData);
    await act(() => wait(100));
    screen.getByDisplayValue('Scratched');
  });
});

test('the status of a return is displayed once the service responds', async () => {
  await signInLayla();
  backend.faults.set({ service: 'orders', kind: 'down', times: 1 });
  const item = { returnId: 'RT300000', name: 'Ridge Wardrobe' };
  renderScreen('RETURN_ITEM_DETAILS', ReturnItemDetails, item);
  await screen.findByText('Ridge Wardrobe');
  expect(screen.queryByText(/^Return Completed/i)).toBeNull();
  await screen.findByText(/^Return Completed/i, {}, { timeout: 5000 });
});

test.each([
  ['an outage', { kind: 'down' }],
  ['the session has ended', { kind: 'refuse', message: 'Unauthorized request' }],
] as const)('"Try again" reloads the order history after %s', async (_case, fault) => {
  await signInLayla();
  backend.faults.set({ service: 'orders', ...fault });
  renderWithProviders(<MyOrders />);
  const retryButton = await screen.findByRole('button', { name: 'Try again' });
  backend.faults.clear();
  fireEvent.press(retryButton);
  expect(await screen.findAllByRole('button', { name: 'Order Details' })).not.toHaveLength(0);
});

test.each([
  ['Delivery Scheduled', 'deliveryscheduled', 'Delivery Scheduled'],
  ['CANCELLATION_IN-progress', 'cancelpending', 'Cancellation in progress'],
  ['Cancelled', 'canceled', 'Cancelled'],
  ['Out For Delivery', '', ''],
  [undefined, '', ''],
])('shipment status %s is normalised to %p', (raw, status, label) => {
  expect(statusChecker(raw)).toMatchObject({ status, label });
});

test.each([
  ['00:30', '12:30 AM'],
  ['12:00', '12:00 PM'],
  ['17:45:00', '5:45:00 PM'],
  ['evening', 'evening'],
])('time %s is formatted as %s', (time, text) => expect(tConvert(time)).toBe(text));

const texts = {
  deliveryScheduledOnMobile: '{date} {timeSlot}',
  deliveryRescheduledOnMobile: '{date} {timeSlot}',
  partiallyDeliveredOnMobile: '{date} {timeSlot}',
  outForDeliveryOnMobile: '{date} {timeSlot}',
  deliveredOnMobileV2: 'on {date} {timeSlot}',
  expectDeliveryDateMobile: 'Expect Delivery on {date}',
};
const shipment = { shipmentNo: 'S1', deliveryDate: '2024-01-05', deliveryTimeSlot: '09:00-13:00' };
test.each([
  [
    { ...shipment, status: 'Delivered' },
    `on January 5th 2024 ${isolateLtr('9:00\u00a0AM\u00a0- 1:00\u00a0PM')}`,
  ],
  [{ ...shipment, status: 'Confirmed' }, ''],
  [{ shipmentNo: 'S1', expectedDeliveryDate: '2024-01-07' }, 'Expect Delivery on January 7th 2024'],
])('the delivery time of %p is %p', (record, text) =>
  expect(formatDeliveryTime(record, texts)).toBe(text),
);

test('only online shipments out for delivery can be confirmed', () => {
  const canConfirm = (status: string, lsReference = 'L1', isStoreOrder = false) =>
    canConfirmDelivery({ shipment: { shipmentNo: 'S1', status, lsReference }, isStoreOrder });
  expect(canConfirm('Out For Delivery')).toBe(true);
  expect(canConfirm('Out For Delivery', '')).toBe(false);
  expect(canConfirm('Out For Delivery', 'L1', true)).toBe(false);
  expect(canConfirm('Delivered')).toBe(false);
});

test('only delivered orders have pending reviews', () => {
  const order = {
    referenceNo: 'R1',
    items: [{ status: 'Delivered' }],
    isAllShipmentReviewed: true,
  };
  expect(getPendingReviews({ ...order, deliveryMode: '2' })).toEqual(['product', 'seller']);
  expect(getPendingReviews({ ...order, items: [{ status: 'Processing' }] })).toEqual([]);
});

test('the order summary hides zero amounts and marks deductions', () => {
  const order: OrderRecord = {
    currency: 'AED',
    paymentInfo: { paymentMode: 'free', title: 'No payment', codFee: '0.00' },
    promotionInfo: { discountAmt: '150', title: 'Welcome' },
    walletRedeemInfo: { redeemedAmount: 25.5 },
  };
  const rows = orderSummaryItems.flatMap((item) => getSummaryRow(order, item) ?? []);
  expect(rows.map(({ label, value }) => [label, value])).toEqual([
    ['Discount', '-\u00a0AED\u00a0150'],
    ['Online wallet', '-\u00a0AED\u00a025.50'],
  ]);
  expect(getPaymentText(order, 'Wallet redeemed')).toBe('Wallet redeemed');
  expect(getPaymentText({ paymentInfo: { title: 'Cash' } }, 'Wallet redeemed')).toBe('Cash');
});
