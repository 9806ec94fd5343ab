import { NativeModules } from 'react-native';

import { reportClick } from '#/core/analytics';
import { VL_ONLINE_GUEST_EMAIL } from '#/core/constants/storageKeys';
import type { PaymentMethodRecord } from '#/core/records/cart';
import { type Navigator, registerNavigator } from '#/core/routes';
import { store } from '#/core/store';
import { crashReports } from '#/platform/crashReports';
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
const push = jest.fn();
registerNavigator({ navigate, push } as unknown as Navigator);
const toastShown = jest.spyOn(toast, 'show');

const validCard = '4111111111111111';
const declinedCard = '4111111111150002';
const challengedCard = '4111111111140003';

const countCartLines = () => store.getState().cart.cartData.items?.length ?? 0;
const getOpenedScreens = () => navigate.mock.calls.map(([screen]) => screen);
let ordersBefore: number;
const getNewOrders = () => [...orders(shop).values()].slice(ordersBefore);

const placeOrder = (code: string, getCard?: GetCard) =>
  placeCheckoutOrder(
    {
      method: { code } as PaymentMethodRecord,
      isClickAndCollect: false,
      staysOnFailure: false,
      previousOrders: [],
    },
    getCard,
  );
const payByCard = (number: string, masked?: string) =>
  placeOrder('payfort', async () => ({
    number: masked,
    token: tokenizeCard(shop, { number, expiry: '3009', securityCode: '123' }),
  }));

beforeEach(async () => {
  await VL_ONLINE_GUEST_EMAIL.set('huda@example.com');
  await addToCartCustomer({ items: [{ sku: skuOf('cushion', 'teal'), qty: 3 }] });
  await saveAddressInfoToCart({ shippingAddress: guestAddress });
  await setPaymentMethodToCart({ paymentMethodCode: 'payfort' });
  ordersBefore = orders(shop).size;
  jest.clearAllMocks();
});

const purchaseFault = { service: 'payments', operation: '/payfort/purchase', times: 1 };
const applePayFault = { ...purchaseFault, operation: '/payments/payfort/purchase' };
const placeOrderFault = { service: 'cart', operation: 'placeOrder', times: 1 };

test.each<[string, string, Fault | undefined, 'paid' | 'unpaid' | 'unknown']>([
  ['a good card', validCard, undefined, 'paid'],
  ['a declined card', declinedCard, undefined, 'unpaid'],
  ['a charge with a lost response', validCard, { ...purchaseFault, kind: 'lost' }, 'unknown'],
  ['a charge that the gateway refuses', validCard, { ...purchaseFault, kind: 'refuse' }, 'unpaid'],
])(
  'the order is confirmed, restored to the cart, or left to the customer: %s',
  async (_case, card, fault, outcome) => {
    if (fault) faults.set(fault);
    await payByCard(card);
    const [order, ...others] = getNewOrders();
    expect(others).toEqual([]);
    expect(order?.state).toBe(outcome === 'unpaid' ? 'released' : 'placed');
    expect(countCartLines()).toBe(outcome === 'unpaid' ? 1 : 0);
    expect(getOpenedScreens()).toEqual(outcome === 'paid' ? ['Thanks'] : []);
    expect(toastShown).toHaveBeenCalledTimes(outcome === 'unpaid' ? 1 : 0);
  },
);

test('a declined card is reported before its items return to the cart', async () => {
  const fetch = jest.spyOn(globalThis, 'fetch');
  let lastUrl: unknown;
  toastShown.mockImplementationOnce(() => void (lastUrl = fetch.mock.lastCall?.[0]));
  await payByCard(declinedCard);
  expect(lastUrl).toMatch(/payfort\/purchase$/);
});

test('paying with an ineligible card removes the bank offer first', async () => {
  await addToCartCustomer({ items: [{ sku: skuOf('cushion', 'teal'), qty: 6 }] });
  const getTotal = () => store.getState().cart.cartData.grandTotal!;
  const regularTotal = getTotal();
  await applyCardPromotion({ bin: '455701' });
  expect(getTotal()).toBeLessThan(regularTotal);

  await payByCard(validCard, '411111******1111');
  expect(getNewOrders()).toEqual([]);
  expect(toastShown).toHaveBeenCalledTimes(1);
  expect(getTotal()).toBe(regularTotal);

  await payByCard(validCard, '411111******1111');
  expect(getNewOrders().map(({ state }) => state)).toEqual(['placed']);
});

test('cancelling 3-D Secure restores the cart and releases the order', async () => {
  await payByCard(challengedCard);
  // Always a new page: `navigate` would return to that of an earlier payment.
  expect(push).toHaveBeenCalledWith(
    'CreateSummary',
    expect.objectContaining({
      threeDSecureUrl: expect.stringContaining('/payments/pages/'),
    }),
  );
  expect(await resolveUnconfirmedOrder()).toBe(false);
  expect(countCartLines()).toBe(0);
  expect(getNewOrders().map(({ state }) => state)).toEqual(['unpaid']);

  const [, { orderToken }] = push.mock.calls[0]!;
  await resolvePayment(orderToken, { status: 'cancelled' });
  expect(countCartLines()).toBe(1);
  expect(getNewOrders().map(({ state }) => state)).toEqual(['released']);
});

describe('Apple Pay', () => {
  const show = jest.fn();
  const complete = jest.fn(async () => {});
  const authorize = (card: string) => async () =>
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
    show.mockImplementation(authorize('Visa 1111'));
    await getScreensAndSettings({ language: 'en', country: 'ae' });
    await setPaymentMethodToCart({ paymentMethodCode: 'apple_pay' });
  });

  test('charges the order, and verifies the transaction', async () => {
    const fetch = jest.spyOn(globalThis, 'fetch');
    await placeOrder('apple_pay');
    expect(complete.mock.calls).toEqual([['success']]);
    expect(getOpenedScreens()).toEqual(['Thanks']);
    const verifyRequests = fetch.mock.calls.filter(([url]) =>
      /verify-order-payment/.test(String(url)),
    );
    expect(verifyRequests).toHaveLength(1);
    expect(verifyRequests[0]![1]?.body).toContain(`fort-${getNewOrders()[0]?.reference}`);

    const [merchant, { total, displayItems }] = show.mock.lastCall ?? [];
    expect(JSON.parse(merchant)).toMatchObject({ countryCode: 'AE', currencyCode: 'AED' });
    const amounts = [...displayItems, total].map(({ amount }) => amount.value);
    expect(amounts).toEqual(['42', '126', '0', '151']);
  });

  test.each<[string, string, Fault | undefined, 'paid' | 'unknown' | 'unpaid']>([
    ['a declined card', 'Visa 0002', undefined, 'unpaid'],
    ['a charge with a lost response', 'Visa 1111', { ...applePayFault, kind: 'lost' }, 'paid'],
    ['an unreadable response', 'Visa 1111', { ...applePayFault, kind: 'nonsense' }, 'unknown'],
  ])(
    'after a failure, the order service decides whether the order is paid: %s',
    async (_case, card, fault, outcome) => {
      show.mockImplementation(authorize(card));
      if (fault) faults.set(fault);
      await placeOrder('apple_pay');
      expect(complete.mock.calls).toEqual([['fail']]);
      expect(getOpenedScreens()).toEqual(outcome === 'paid' ? ['Thanks'] : []);
      expect(countCartLines()).toBe(outcome === 'unpaid' ? 1 : 0);
    },
  );

  test('shows and logs why the provider declined the payment', async () => {
    const capture = jest.spyOn(crashReports, 'capture');
    show.mockImplementation(authorize('Visa 0002'));
    await placeOrder('apple_pay');
    const reason = 'The card was declined';
    expect(toastShown.mock.lastCall).toMatchObject([
      { props: { description: expect.stringContaining(reason) } },
    ]);
    expect(String(capture.mock.lastCall?.[0])).toContain(reason);
  });

  test('closes the payment sheet if the order is rejected', async () => {
    faults.set({ ...placeOrderFault, kind: 'refuse' });
    await placeOrder('apple_pay');
    expect(complete.mock.calls).toEqual([['fail']]);
    expect(getNewOrders()).toEqual([]);
  });

  test.each([
    ['the customer closes the payment sheet', 'payment_error', 0],
    ['the payment sheet can’t open', 'no_view_controller', 1],
  ])('places no order if %s, and logs only errors', async (_case, code, errorCount) => {
    const capture = jest.spyOn(crashReports, 'capture');
    show.mockRejectedValue(Object.assign(new Error('Closed'), { code }));
    await placeOrder('apple_pay');
    expect(getNewOrders()).toEqual([]);
    expect(reportClick).toHaveBeenCalledWith('apple_pay_closed');
    expect(toastShown).toHaveBeenCalledTimes(errorCount);
    await new Promise(setImmediate);
    expect(capture).toHaveBeenCalledTimes(errorCount);
  });
});
