import { PURCHASED_CART } from '#/core/constants/storageKeys';
import { type Navigator, registerNavigator } from '#/core/routes';
import { store } from '#/core/store';
import { setCountry } from '#/core/store/auth';
import { type PaymentTab, paymentTab } from '#/platform/paymentTab';
import { randomId } from '#/platform/random/randomId';
import { toast } from '#/platform/toast';
import {
  addToCartCustomer,
  placeOrder,
  saveAddressInfoToCart,
  setEmailToGuestCart,
  setPaymentMethodToCart,
} from '#/services/cart';
import { completeSignIn } from '#/services/customer';
import { releasePayment, unlockForPaymentPage } from '#/services/payments/pendingPayments';
import { clearOrderedCart, signOutCustomer } from '#/services/session';

import { skuOf } from '../../../backend/data/products';
import { findOrderByToken } from '../../../backend/shop/orders';
import { receivePayment } from '../../../backend/shop/orders/paying';
import { guestAddress, signIn, testBackend } from '../../../backend/testing';
import { cancelPaymentInOtherTab, resolvePayment, resolvePendingPayments } from './resolvePayment';

jest.mock('#/platform/paymentTab', () => ({ paymentTab: {} }));

const { shop, faults } = testBackend();
const tab = paymentTab as PaymentTab;
const navigate = jest.fn();
registerNavigator({ navigate } as unknown as Navigator);
const show = jest.spyOn(toast, 'show');
const getToast = () => JSON.stringify(show.mock.lastCall);

/** Starts the website in another tab, or again after returning from a payment page. */
const startWebsite = (returnedPageId?: string, returnPath?: string) =>
  Object.assign(tab, {
    returnedPageId,
    takeReturnUrl() {
      const url = returnPath && new URL(returnPath, 'https://shop.test');
      returnPath = undefined;
      return url;
    },
  });

beforeEach(() => {
  jest.clearAllMocks();
  startWebsite();
});

const signInAs = (email: string) => completeSignIn({ token: signIn(shop, email) });
const getItemCount = () => store.getState().cart.cartData.items?.length ?? 0;

/** Places an order, and leaves the tab for the payment page. */
async function openPaymentPage() {
  await addToCartCustomer({ items: [{ sku: skuOf('cushion', 'teal'), qty: 5 }] });
  await saveAddressInfoToCart({ shippingAddress: guestAddress });
  await setEmailToGuestCart('huda@example.com');
  await setPaymentMethodToCart({ paymentMethodCode: 'tabby' });
  const { cartData } = store.getState().cart;
  await PURCHASED_CART.set(cartData);
  const orderToken = (await placeOrder()).data ?? '';
  const pageId = randomId();
  tab.createPageId = () => pageId;
  await unlockForPaymentPage(orderToken);
  clearOrderedCart(cartData._id);
  releasePayment(orderToken);
  return { orderToken, order: findOrderByToken(shop, orderToken)!, pageId };
}

test('other tabs only settle a payment if the customer cancels it, or returns to them from the payment page', async () => {
  const { order } = await openPaymentPage();
  expect(await resolvePendingPayments()).toBe('inOtherTab');
  expect(order.state).toBe('unpaid');
  expect(await cancelPaymentInOtherTab()).toBe('unpaid');
  expect(getItemCount()).toBe(1);

  const { order: nextOrder } = await openPaymentPage();
  receivePayment(shop, nextOrder);
  startWebsite(undefined, '/return?status=success');
  expect(await resolvePendingPayments()).toBe('paid');
});

test.each(['in another tab', 'by going back'])(
  'paying for an order that was cancelled %s shows that it will be refunded',
  async (place) => {
    const { order, pageId } = await openPaymentPage();
    if (place === 'in another tab') {
      await cancelPaymentInOtherTab();
    } else {
      startWebsite(pageId);
      expect(await resolvePendingPayments()).toBe('unpaid');
    }
    receivePayment(shop, order);
    expect(await resolvePendingPayments()).toBeUndefined();

    startWebsite(pageId, '/order/failure?msg=Too+late');
    expect(await resolvePendingPayments()).toBe('unpaid');
    expect(getToast()).toContain('you’ll get a refund');
    expect(await resolvePendingPayments()).toBeUndefined();
  },
);

test('during an outage, a payment is only shown on its own screen after returning from its page', async () => {
  const { order, orderToken, pageId } = await openPaymentPage();
  faults.set({ service: 'orders', kind: 'down' });
  startWebsite(pageId, '/order/success');
  expect(await resolvePendingPayments()).toBe('unknown');
  expect(navigate).toHaveBeenCalledWith('CreateSummary', { paymentCode: '', orderToken });
  navigate.mockClear();
  // The payment screen and the cart check it at the same time.
  const status = resolvePayment(orderToken);
  expect(await resolvePendingPayments()).toBe('unknown');
  expect(await status).toBe('unknown');
  expect(navigate).not.toHaveBeenCalled();

  faults.clear();
  receivePayment(shop, order);
  expect(await resolvePendingPayments()).toBe('paid');
});

test.each<[string, () => Promise<unknown>, string]>([
  ['signing out', signOutCustomer, 'Sign in again'],
  ['signing in as someone else', () => signInAs('noor@example.com'), 'switch back'],
  ['changing the country', async () => store.dispatch(setCountry('om')), 'switch back'],
])(
  'after %s in another tab, a declined payment is shown, and a successful one confirmed',
  async (_case, changeSession, message) => {
    await signInAs('layla@example.com');
    const { order, pageId } = await openPaymentPage();
    await changeSession();
    startWebsite(pageId, '/order/failure?msg=Declined');
    expect(await resolvePendingPayments()).toBe('unpaid');
    expect(getToast()).toMatch(new RegExp(`Declined.*${message}`));

    receivePayment(shop, order);
    startWebsite(pageId, '/order/success');
    expect(await resolvePendingPayments()).toBe('paid');
    expect(navigate).toHaveBeenCalledWith('Thanks');
  },
);

test('in another browser, the order in the return URL is shown, but no message from it', async () => {
  startWebsite(undefined, '/order/success?token=order');
  await resolvePendingPayments();
  expect(navigate).toHaveBeenCalledWith('Thanks');
  expect(store.getState().orderConfirmation.orderToken).toBe('order');

  startWebsite(undefined, '/order/failure?message=Call+us');
  await resolvePendingPayments();
  expect(getToast()).toContain('go back to the browser');
  expect(getToast()).not.toContain('Call us');
});
