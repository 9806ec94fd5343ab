import { NativeModules } from 'react-native';

import { VL_ONLINE_GUEST_EMAIL } from '#/core/constants/storageKeys';
import type { PaymentMethodRecord } from '#/core/records/cart';
import { type Navigator, registerNavigator } from '#/core/routes';
import { store } from '#/core/store';
import { toast } from '#/platform/toast';
import { resolvePayment } from '#/screens/cart/resolvePayment';
import { resolveUnconfirmedOrder } from '#/screens/cart/resolveUnconfirmedOrder';
import {
  addToCartCustomer,
  applyCardPromotion,
  saveAddressInfoToCart,
  setPaymentMethodToCart,
} from '#/services/cart';
import { getScreensAndSettings } from '#/services/content';

import { skuOf } from '../../../../backend/data/products';
import type { Fault } from '../../../../backend/faults';
import { orders } from '../../../../backend/shop/orders';
import { tokenizeCard } from '../../../../backend/shop/payments/cards';
import { guestAddress, testBackend } from '../../../../backend/testing';
import { placeCheckoutOrder } from '../placeOrder';
import type { GetCard } from './pay';

jest.mock('#/core/analytics', () => ({
  Analytics_Events: jest.fn(),
  getOrderComments: jest.fn(),
  placeOrderEvent: jest.fn(),
  checkoutFailedEvent: jest.fn(),
  reportClick: jest.fn(),
}));

const { shop, faults } = testBackend();

const navigate = jest.fn();
registerNavigator({ navigate } as unknown as Navigator);
const toastShown = jest.spyOn(toast, 'show');

const good = '4111111111111111';
const declined = '4111111111150002';
const asks = '4111111111140003';

const lines = () => store.getState().cart.cartData.items?.length ?? 0;
const screens = () => navigate.mock.calls.map(([screen]) => screen);
let seeded: number;
const made = () => [...orders(shop).values()].slice(seeded);

const place = (code: string, getCard?: GetCard) =>
  placeCheckoutOrder(
    {
      method: { code } as PaymentMethodRecord,
      isClickAndCollect: false,
      address: guestAddress,
      staysOnFailure: false,
      previousOrders: [],
    },
    getCard,
  );
const payBy = (number: string, masked?: string) =>
  place('payfort', async () => ({
    number: masked,
    token: tokenizeCard(shop, { number, expiry: '3009', securityCode: '123' }),
  }));

beforeEach(async () => {
  await VL_ONLINE_GUEST_EMAIL.set('huda@example.com');
  await addToCartCustomer({ items: [{ sku: skuOf('cushion', 'teal'), qty: 3 }] });
  await saveAddressInfoToCart({ shippingAddress: guestAddress });
  await setPaymentMethodToCart({ paymentMethodCode: 'payfort' });
  seeded = orders(shop).size;
  jest.clearAllMocks();
});

const purchase = { service: 'payments', operation: '/payfort/purchase', times: 1 };
const walletPurchase = { ...purchase, operation: '/payments/payfort/purchase' };
const placing = { service: 'cart', operation: 'placeOrder', times: 1 };

test.each<[string, string, Fault | undefined, 'paid' | 'unpaid']>([
  ['a good card', good, undefined, 'paid'],
  ['a declined card', declined, undefined, 'unpaid'],
  ['a charge without an answer', good, { ...purchase, kind: 'lost' }, 'paid'],
  ['a charge that never arrives', good, { ...purchase, kind: 'down' }, 'unpaid'],
  ['a charge answered with nonsense', good, { ...purchase, kind: 'nonsense' }, 'unpaid'],
  ['an order without an answer', good, { ...placing, kind: 'lost' }, 'paid'],
])('%s ends with an order, or with the cart as it was', async (_case, card, fault, end) => {
  if (fault) faults.set(fault);
  await payBy(card);
  const [order, ...others] = made();
  expect(others).toEqual([]);
  expect(order?.state).toBe(end === 'paid' ? 'placed' : 'released');
  expect(order?.payment.transactions).toHaveLength(end === 'paid' ? 1 : 0);
  expect(lines()).toBe(end === 'paid' ? 0 : 1);
  expect(screens()).toEqual(end === 'paid' ? ['Thanks'] : []);
  expect(toastShown).toHaveBeenCalledTimes(end === 'paid' ? 0 : 1);

  if (end === 'unpaid') await payBy(good);
  expect(screens()).toEqual(['Thanks']);
  expect(made().filter(({ state }) => state === 'placed')).toHaveLength(1);
});

test("a bank's offer goes with its cards, though nobody heard that another one pays", async () => {
  await addToCartCustomer({ items: [{ sku: skuOf('cushion', 'teal'), qty: 6 }] });
  const total = () => store.getState().cart.cartData.grandTotal!;
  const usual = total();
  await applyCardPromotion({ bin: '455701' });
  expect(total()).toBeLessThan(usual);

  await payBy(good, '411111******1111');
  expect(made()).toEqual([]);
  expect(toastShown).toHaveBeenCalledTimes(1);
  expect(total()).toBe(usual);

  await payBy(good, '411111******1111');
  expect(made().map(({ state }) => state)).toEqual(['placed']);
});

test('what nobody can tell yet is asked again, and not paid twice', async () => {
  faults.set({ ...purchase, kind: 'lost' });
  faults.set({ service: 'orders', operation: 'verify-order-payment', kind: 'down', times: 2 });
  await payBy(good);
  expect(screens()).toEqual(['CreateSummary']);
  await resolveUnconfirmedOrder();
  expect(screens()).toEqual(['CreateSummary']);
  expect(await resolveUnconfirmedOrder()).toBe(true);
  expect(screens()).toEqual(['CreateSummary', 'Thanks']);
  expect(lines()).toBe(0);
});

test('who leaves the page of the bank finds the goods in the cart, and can no longer pay there', async () => {
  const orderToken = await payBy(asks);
  expect(navigate).toHaveBeenCalledWith(
    'CreateSummary',
    expect.objectContaining({
      threeDSecureUrl: expect.stringContaining('/payments/pages/'),
    }),
  );
  expect(await resolveUnconfirmedOrder()).toBe(false);
  expect(lines()).toBe(0);
  expect(made().map(({ state }) => state)).toEqual(['unpaid']);

  await resolvePayment(orderToken ?? '', { isCancelled: true });
  expect(lines()).toBe(1);
  expect(made().map(({ state }) => state)).toEqual(['released']);
});

test('an unpaid order that nobody heard of gives its goods back', async () => {
  faults.set({ ...placing, kind: 'lost', times: 2 });
  await payBy(good);
  expect(made().map(({ state }) => state)).toEqual(['released']);
  expect(lines()).toBe(1);
});

describe('the wallet of an iPhone', () => {
  const show = jest.fn();
  const complete = jest.fn(async () => {});
  const allow = (card: string) => async () =>
    JSON.stringify({
      token: {
        transactionIdentifier: 'T1',
        paymentMethod: { displayName: card, network: 'Visa', type: 'PKPaymentMethodTypeDebit' },
        paymentData: JSON.stringify({
          version: 'EC_v1',
          data: 'sealed',
          signature: 'by Apple',
          header: { transactionId: 'T1', ephemeralPublicKey: 'key', publicKeyHash: 'hash' },
        }),
      },
    });

  beforeEach(async () => {
    NativeModules.Payments = { show, complete };
    show.mockImplementation(allow('Visa 1111'));
    await getScreensAndSettings({ language: 'en', country: 'ae' });
    await setPaymentMethodToCart({ paymentMethodCode: 'apple_pay' });
  });

  test('pays for an order, and the order service hears of the payment, also later', async () => {
    faults.set({ service: 'orders', operation: 'verify-order-payment', kind: 'down', times: 1 });
    const fetch = jest.spyOn(globalThis, 'fetch');
    await place('apple_pay');
    expect(complete.mock.calls).toEqual([['success']]);
    expect(await resolveUnconfirmedOrder()).toBe(true);
    expect(screens()).toEqual(['CreateSummary', 'Thanks']);
    const asked = fetch.mock.calls.filter(([to]) => /verify-order-payment/.test(String(to)));
    expect(asked).toHaveLength(2);
    for (const [, request] of asked) {
      expect(request?.body).toContain(`fort-${made()[0]?.reference}`);
    }

    const [merchant, { total, displayItems }] = show.mock.lastCall ?? [];
    expect(JSON.parse(merchant)).toMatchObject({ countryCode: 'AE', currencyCode: 'AED' });
    const amounts = [...displayItems, total].map(({ amount }) => amount.value);
    expect(amounts).toEqual(['42', '126', '0', '151']);
  });

  test.each<[string, string, Fault | undefined, 'paid' | 'unpaid']>([
    ['a card that is declined', 'Visa 0002', undefined, 'unpaid'],
    ['a charge that never arrives', 'Visa 1111', { ...walletPurchase, kind: 'down' }, 'unpaid'],
    ['a charge without an answer', 'Visa 1111', { ...walletPurchase, kind: 'lost' }, 'paid'],
  ])('%s leaves the order %s', async (_case, card, fault, end) => {
    show.mockImplementation(allow(card));
    if (fault) faults.set(fault);
    await place('apple_pay');
    expect(complete.mock.calls).toEqual([['fail']]);
    expect(screens()).toEqual(end === 'paid' ? ['Thanks'] : []);
    expect(lines()).toBe(end === 'paid' ? 0 : 1);
  });

  test('closes its sheet when no order can be placed', async () => {
    faults.set({ ...placing, kind: 'refuse' });
    await place('apple_pay');
    expect(complete.mock.calls).toEqual([['fail']]);
    expect(made()).toEqual([]);
  });

  test('orders nothing when its sheet is closed', async () => {
    show.mockRejectedValue(Object.assign(new Error('Closed'), { code: 'payment_error' }));
    await place('apple_pay');
    expect(made()).toEqual([]);
    expect(toastShown).not.toHaveBeenCalled();
  });
});
