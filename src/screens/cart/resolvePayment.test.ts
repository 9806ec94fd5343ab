import { ORDER_PAYMENTS } from '#/core/constants/storageKeys';
import { type Navigator, registerNavigator } from '#/core/routes';
import { store } from '#/core/store';
import { setCountry } from '#/core/store/auth';
import { type PaymentTab, paymentTab } from '#/platform/paymentTab';
import { toast } from '#/platform/toast';
import {
  addToCartCustomer,
  placeOrder,
  placeOrderGiftCard,
  saveAddressInfoToCart,
  setEmailToGuestCart,
  setPaymentMethodToCart,
  viewCart,
} from '#/services/cart';
import { completeSignIn } from '#/services/customer';
import { clearOrderedCart, signOutCustomer } from '#/services/session';

import { skuOf } from '../../../backend/data/products';
import { findOrderByToken, tokenOf } from '../../../backend/shop/orders';
import { receivePayment } from '../../../backend/shop/orders/paying';
import { guestAddress, signIn, testBackend } from '../../../backend/testing';
import { checkUnfinishedPayment, restoreUnfinishedOrder } from './resolvePayment';

jest.mock('#/platform/paymentTab', () => ({ paymentTab: {} }));
jest.mock('#/core/wait', () => ({ ...jest.requireActual('#/core/wait'), wait: async () => {} }));

const { shop, faults } = testBackend();
const navigate = jest.fn();
registerNavigator({ navigate } as unknown as Navigator);
const show = jest.spyOn(toast, 'show');
const getToast = () => JSON.stringify(show.mock.lastCall);

beforeEach(() => {
  jest.clearAllMocks();
  Object.assign(paymentTab!, {
    paymentReturn: undefined,
    clearReturn: () => Object.assign(paymentTab!, { paymentReturn: undefined }),
  } satisfies Partial<PaymentTab>);
});

const signInAs = (email: string) => completeSignIn({ token: signIn(shop, email) });
const getItemCount = () => store.getState().cart.cartData.items?.length ?? 0;

/** Places an order, and leaves the website for the payment page. */
async function openPaymentPage(paymentMethodCode = 'tabby') {
  const country = paymentMethodCode === 'tap' ? 'bh' : 'ae';
  if (store.getState().auth.country !== country) store.dispatch(setCountry(country));
  await addToCartCustomer({ items: [{ sku: skuOf('cushion', 'teal'), qty: 5 }] });
  await saveAddressInfoToCart({ shippingAddress: { ...guestAddress, country } });
  await setEmailToGuestCart('huda@example.com');
  await setPaymentMethodToCart({ paymentMethodCode });
  const { cartData } = store.getState().cart;
  const orderToken = (await placeOrder()).data ?? '';
  clearOrderedCart(cartData._id);
  return getLastPayment(orderToken);
}

async function openGiftCardPaymentPage(paymentCode = 'payfort') {
  const recipientInfo = { name: 'Sara', email: 'sara@example.com', deliveryDateTime: '' };
  const { data: orderToken } = await placeOrderGiftCard(
    {
      giftCards: [{ sku: skuOf('gift-card', 'gold'), recipientInfo }],
      buyerInfo: { firstName: 'Huda', email: 'huda@example.com', mobileNumber: '551234567' },
      paymentMode: 'payfort',
    },
    paymentCode,
  );
  return getLastPayment(orderToken ?? '');
}

async function getLastPayment(orderToken: string) {
  const payments = await ORDER_PAYMENTS.get();
  return { id: payments!.at(-1)!.id, order: findOrderByToken(shop, orderToken)! };
}

/** Starts the website again. Without a path, the customer has gone back from the payment page. */
function returnFromPaymentPage(paymentId?: string, path?: string, isReopened = false) {
  const url = path && `https://shop.test${path}`;
  Object.assign(paymentTab!, { paymentReturn: { paymentId, url, isReopened } });
  return checkUnfinishedPayment();
}

const successPaths = { tabby: '/ae/en/order/success', tap: '/return?tap_id=A1&status=success' };

test.each(Object.entries(successPaths))(
  '%s: an approved payment is confirmed',
  async (code, path) => {
    const { id, order } = await openPaymentPage(code);
    receivePayment(shop, order);
    expect(await returnFromPaymentPage(id, path)).toBe('paid');
    expect(navigate).toHaveBeenCalledWith('Thanks');
    expect(order.state).toBe('placed');
    expect(await checkUnfinishedPayment()).toBeUndefined();
  },
);

const failurePaths = { tabby: '/order/failure?message=Declined', tap: '/return?status=failure' };

test.each(Object.entries(failurePaths))('%s: a declined order is cancelled', async (code, path) => {
  const { id, order } = await openPaymentPage(code);
  expect(await returnFromPaymentPage(id, path)).toBeUndefined();
  expect(order.state).toBe('released');
  expect(getItemCount()).toBe(1);
  expect(getToast()).toContain('You haven’t been charged');
});

test.each([
  ['going back from the payment page', 'tabby', undefined, false],
  ['a payment that the order service hasn’t received yet', 'tap', successPaths.tap, false],
  ['a failure after going back and forward', 'tabby', failurePaths.tabby, true],
])('the customer decides about the order after %s', async (_case, code, path, isReopened) => {
  const { id, order } = await openPaymentPage(code);
  expect(await returnFromPaymentPage(id, path, isReopened)).toBe('unknown');
  expect(order.state).toBe('unpaid');
  expect(await restoreUnfinishedOrder()).toBe('unpaid');
  expect(getToast()).toContain('If you’ve been charged, you’ll get a refund');
  expect(getItemCount()).toBe(1);
});

test('a payment can return to a new tab, where only a success is trusted', async () => {
  const { order } = await openPaymentPage();
  expect(await returnFromPaymentPage(undefined, failurePaths.tabby)).toBe('unknown');
  expect(navigate.mock.calls).toEqual([['My Cart']]);
  expect(order.state).toBe('unpaid');
  expect(await returnFromPaymentPage(undefined, successPaths.tabby)).toBe('paid');
  expect(navigate).toHaveBeenLastCalledWith('Thanks');
});

test('a gift card is confirmed or declined without a cart', async () => {
  const { id, order } = await openGiftCardPaymentPage();
  expect(await returnFromPaymentPage(id, '/order/failure')).toBeUndefined();
  expect(getToast()).toContain('You haven’t been charged.');
  expect(getToast()).not.toContain('cart');
  expect(order.state).toBe('unpaid');

  const next = await openGiftCardPaymentPage();
  expect(await returnFromPaymentPage(next.id, '/return?status=success')).toBeUndefined();
  expect(getToast()).toContain('hasn’t been confirmed');
  expect(await returnFromPaymentPage(next.id, '/order/success')).toBe('paid');
});

test('a payment without a result stays as it is until the customer decides or orders again', async () => {
  const { order } = await openPaymentPage();
  await openGiftCardPaymentPage();
  expect(await checkUnfinishedPayment()).toBe('unknown');
  expect(order.state).toBe('unpaid');
  expect(await restoreUnfinishedOrder()).toBe('unpaid');
  expect(getItemCount()).toBe(1);
  expect(await checkUnfinishedPayment()).toBeUndefined();

  await openPaymentPage();
  await openPaymentPage('cashondelivery');
  expect(await checkUnfinishedPayment()).toBeUndefined();
});

test('a payment that was confirmed in one tab is also confirmed in the others', async () => {
  await openPaymentPage();
  await restoreUnfinishedOrder();
  const { id, order } = await openPaymentPage();
  receivePayment(shop, order);
  await returnFromPaymentPage(id, '/order/success');
  for (const [paymentId, path] of [
    [id, '/order/failure'],
    [undefined, '/order/success'],
  ] as const) {
    navigate.mockClear();
    expect(await returnFromPaymentPage(paymentId, path)).toBe('paid');
    expect(navigate).toHaveBeenCalledWith('Thanks');
  }
  expect(order.state).toBe('placed');
});

test.each(Object.entries(successPaths))(
  '%s: paying after the order was cancelled announces a refund, and keeps the cart',
  async (code, path) => {
    const { id, order } = await openPaymentPage(code);
    await restoreUnfinishedOrder();
    receivePayment(shop, order);
    for (const paymentId of [id, undefined]) {
      show.mockClear();
      expect(await returnFromPaymentPage(paymentId, path)).toBeUndefined();
      expect(getToast()).toContain('This order has been cancelled');
    }
    expect(navigate).not.toHaveBeenCalled();
    await viewCart();
    expect(getItemCount()).toBe(1);
  },
);

test.each([
  [2, 'paid'],
  [3, 'unknown'],
])('a payment that the order service receives after %i checks is %s', async (times, expected) => {
  const { id, order } = await openPaymentPage('tap');
  receivePayment(shop, order);
  faults.set({ service: 'orders', operation: 'verify-order-payment', kind: 'refuse', times });
  expect(await returnFromPaymentPage(id, successPaths.tap)).toBe(expected);
  expect(order.state).toBe('placed');
});

test('the items of a declined order can be restored after an outage', async () => {
  const { id } = await openPaymentPage();
  faults.set({ service: 'cart', kind: 'down' });
  expect(await returnFromPaymentPage(id, '/order/failure?message=Declined')).toBe('unknown');
  expect(getToast()).toMatch(/Declined.*try again/);
  faults.clear();
  expect(await checkUnfinishedPayment()).toBe('unknown');
  await restoreUnfinishedOrder();
  expect(getItemCount()).toBe(1);
});

test.each<[string, () => Promise<unknown>]>([
  ['signing out', signOutCustomer],
  ['signing in as someone else', () => signInAs('noor@example.com')],
  ['changing the country', async () => store.dispatch(setCountry('om'))],
])(
  'after %s in another tab, a declined payment is shown, and a successful one confirmed',
  async (_case, changeSession) => {
    await signInAs('layla@example.com');
    const { id, order } = await openPaymentPage();
    await changeSession();
    expect(await returnFromPaymentPage(id, '/order/failure?msg=Declined')).toBeUndefined();
    expect(getToast()).toMatch(/Declined.*try again/);

    receivePayment(shop, order);
    expect(await returnFromPaymentPage(id, '/order/success')).toBe('paid');
    expect(navigate).toHaveBeenCalledWith('Thanks');
  },
);

test('in another browser, neither the order in the return URL is shown nor a message from it', async () => {
  const { order } = await openPaymentPage();
  await ORDER_PAYMENTS.remove();
  for (const path of [`/order/success?token=${tokenOf(order)}`, '/order/failure?message=Call+us']) {
    await returnFromPaymentPage(undefined, path);
    expect(getToast()).toContain('go back to the browser');
    expect(getToast()).not.toContain('Call us');
  }
  expect(navigate).not.toHaveBeenCalled();
});
