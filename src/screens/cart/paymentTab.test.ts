import { PURCHASED_CART } from '#/core/constants/storageKeys';
import { type Navigator, registerNavigator } from '#/core/routes';
import { store } from '#/core/store';
import { type PaymentTab, paymentTab } from '#/platform/paymentTab';
import { toast } from '#/platform/toast';
import {
  addToCartCustomer,
  placeOrder,
  saveAddressInfoToCart,
  setEmailToGuestCart,
  setPaymentMethodToCart,
} from '#/services/cart';
import { releasePayment, unlockForPaymentPage } from '#/services/payments/pendingPayments';
import { clearOrderedCart } from '#/services/session';

import { skuOf } from '../../../backend/data/products';
import { findOrderByToken } from '../../../backend/shop/orders';
import { receivePayment } from '../../../backend/shop/orders/paying';
import { guestAddress, testBackend } from '../../../backend/testing';
import { cancelPaymentInOtherTab, resolvePendingPayments } from './resolvePayment';

jest.mock('#/platform/paymentTab', () => ({ paymentTab: {} }));

const { shop, faults } = testBackend();
const tab = paymentTab as PaymentTab;
const navigate = jest.fn();
registerNavigator({ navigate } as unknown as Navigator);
const show = jest.spyOn(toast, 'show');
const getToast = () => JSON.stringify(show.mock.lastCall);

const switchToTab = (id: string, result?: string) =>
  Object.assign(tab, { id, takeResult: () => result && new URLSearchParams(result) });

beforeEach(() => {
  jest.clearAllMocks();
  switchToTab('first');
});

const getItemCount = () => store.getState().cart.cartData.items?.length ?? 0;

/** Places an order, and leaves the first tab for the payment page. */
async function openPaymentPage() {
  await addToCartCustomer({ items: [{ sku: skuOf('cushion', 'teal'), qty: 5 }] });
  await saveAddressInfoToCart({ shippingAddress: guestAddress });
  await setEmailToGuestCart('huda@example.com');
  await setPaymentMethodToCart({ paymentMethodCode: 'tabby' });
  const { cartData } = store.getState().cart;
  await PURCHASED_CART.set(cartData);
  const orderToken = (await placeOrder()).data ?? '';
  await unlockForPaymentPage(orderToken);
  clearOrderedCart(cartData._id);
  releasePayment(orderToken);
  return { orderToken, order: findOrderByToken(shop, orderToken)! };
}

test('other tabs only settle a payment if the customer cancels it, or returns to them from the payment page', async () => {
  const { order } = await openPaymentPage();
  switchToTab('second');
  expect(await resolvePendingPayments()).toBe('inOtherTab');
  expect(order.state).toBe('unpaid');
  expect(await cancelPaymentInOtherTab()).toBe('unpaid');
  expect(getItemCount()).toBe(1);

  const { order: nextOrder } = await openPaymentPage();
  receivePayment(shop, nextOrder);
  switchToTab('opened by the bank’s app', 'status=success');
  expect(await resolvePendingPayments()).toBe('paid');
});

test('paying for an order that was cancelled in another tab shows that it will be refunded', async () => {
  const { order } = await openPaymentPage();
  switchToTab('second');
  await cancelPaymentInOtherTab();
  receivePayment(shop, order);
  expect(await resolvePendingPayments()).toBeUndefined();

  switchToTab('first', 'status=success');
  expect(await resolvePendingPayments()).toBe('unpaid');
  expect(getToast()).toContain('you’ll get a refund');
  expect(await resolvePendingPayments()).toBeUndefined();
});

test('the provider’s message is shown, and an unconfirmed payment is checked again', async () => {
  const { orderToken } = await openPaymentPage();
  faults.set({ service: 'orders', kind: 'down', times: 1 });
  expect(await resolvePendingPayments()).toBe('unknown');
  expect(navigate).toHaveBeenCalledWith('CreateSummary', { paymentCode: '', orderToken });
  switchToTab('first', 'msg=Declined');
  expect(await resolvePendingPayments()).toBe('unpaid');
  expect(getToast()).toContain('Declined');
});

test('in another browser, the order in the return URL is shown', async () => {
  switchToTab('first', 'token=order');
  await resolvePendingPayments();
  expect(navigate).toHaveBeenCalledWith('Thanks');
  expect(store.getState().orderConfirmation.orderToken).toBe('order');
});
