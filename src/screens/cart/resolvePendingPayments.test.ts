import { getAssemblySellerIds } from '#/core/cart';
import {
  PENDING_PAYMENTS,
  PLACED_ORDER,
  PURCHASED_CART,
  VL_ONLINE_GUEST_EMAIL,
} from '#/core/constants/storageKeys';
import { type Navigator, registerNavigator } from '#/core/routes';
import { store } from '#/core/store';
import { locks } from '#/platform/locks';
import { toast } from '#/platform/toast';
import {
  addToCartCustomer,
  placeOrder,
  placeOrderGiftCard,
  saveAddressInfoToCart,
  setEmailToGuestCart,
  setPaymentMethodToCart,
  setSupplierIdsForAssemblyCharges,
  viewCart,
} from '#/services/cart';
import { completeSignIn } from '#/services/customer';
import { releasePayment, readPendingPayments } from '#/services/payments/pendingPayments';
import { clearOrderedCart, signOutCustomer } from '#/services/session';

import { skuOf } from '../../../backend/data/products';
import type { Fault } from '../../../backend/faults';
import { findProduct } from '../../../backend/shop/catalogue';
import { endSessions, findCustomer } from '../../../backend/shop/customers';
import { findOrderByToken } from '../../../backend/shop/orders';
import { receivePayment } from '../../../backend/shop/orders/paying';
import { buy, guestAddress, signIn, testBackend } from '../../../backend/testing';
import { resolveUnconfirmedOrder } from './resolveUnconfirmedOrder';

const { shop, faults } = testBackend();

const navigate = jest.fn();
registerNavigator({ navigate } as unknown as Navigator);
const show = jest.spyOn(toast, 'show');
beforeEach(() => jest.clearAllMocks());

const cushion = skuOf('cushion', 'teal');
const armchair = skuOf('armchair', 'mustard');
const add = (sku: string, qty: number) => addToCartCustomer({ items: [{ sku, qty }] });
const getQuantities = () =>
  Object.fromEntries(store.getState().cart.cartData.items?.map(({ sku, qty }) => [sku, qty]) ?? []);
const signInAs = (email = 'layla@example.com') => completeSignIn({ token: signIn(shop, email) });

async function prepareOrder(paymentMethodCode: string) {
  await add(cushion, 5);
  await saveAddressInfoToCart({ shippingAddress: guestAddress });
  await VL_ONLINE_GUEST_EMAIL.set('huda@example.com');
  if (!store.getState().auth.authToken) await setEmailToGuestCart('huda@example.com');
  await setPaymentMethodToCart({ paymentMethodCode });
}

/** Orders five cushions and leaves before paying. */
async function abandonOrder() {
  await prepareOrder('tabby');
  const { cartData } = store.getState().cart;
  await PURCHASED_CART.set(cartData);
  const orderToken = (await placeOrder()).data ?? '';
  clearOrderedCart(cartData._id);
  releasePayment(orderToken);
  return orderToken;
}

test.each<[string, () => Promise<unknown>, object]>([
  ['a returning guest', async () => {}, { [cushion]: 5 }],
  ['a guest with other items in the cart', () => add(armchair, 1), { [cushion]: 5, [armchair]: 1 }],
  ['a guest with the same item in the cart', () => add(cushion, 2), { [cushion]: 5 }],
  ['a guest who signs in', signInAs, { [cushion]: 5 }],
  [
    'a guest who signs in while the order service fails',
    async () => {
      faults.set({ service: 'orders', kind: 'down', times: 1 });
      await signInAs();
    },
    { [cushion]: 5 },
  ],
])('an unpaid order returns its items to the cart: %s', async (_case, action, expected) => {
  await abandonOrder();
  await action();
  await resolveUnconfirmedOrder();
  expect(getQuantities()).toEqual(expected);
  expect(await readPendingPayments()).toEqual([]);
});

test('only the customer who placed an unpaid order gets its items back, after signing in again', async () => {
  await signInAs();
  await abandonOrder();
  await signOutCustomer();
  for (const email of [undefined, 'noor@example.com']) {
    if (email) await signInAs(email);
    await resolveUnconfirmedOrder();
    expect(getQuantities()).toEqual({});
  }
  await signOutCustomer();
  await signInAs();
  await resolveUnconfirmedOrder();
  expect(getQuantities()).toEqual({ [cushion]: 5 });
});

test('if the session has expired, the items are restored after signing in again', async () => {
  await signInAs();
  await abandonOrder();
  endSessions(shop, findCustomer(shop, 'layla@example.com')!);
  await resolveUnconfirmedOrder();
  expect(JSON.stringify(show.mock.lastCall)).toContain('Sign in again to see your cart');
  await signInAs();
  await resolveUnconfirmedOrder();
  expect(getQuantities()).toEqual({ [cushion]: 5 });
});

test.each<Fault['kind']>(['down', 'lost', 'refuse', 'nonsense', 'empty'])(
  'a cart that couldn’t be restored is retried: %s',
  async (kind) => {
    await abandonOrder();
    faults.set({ service: 'cart', operation: 'restoreCart', kind, times: 1 });
    await resolveUnconfirmedOrder();
    await resolveUnconfirmedOrder();
    expect(getQuantities()).toEqual({ [cushion]: 5 });
  },
);

test('a cart that can’t be restored for an hour is no longer retried', async () => {
  await abandonOrder();
  faults.set({ service: 'cart', operation: 'restoreCart', kind: 'refuse' });
  await resolveUnconfirmedOrder();
  const [payment] = await readPendingPayments();
  await PENDING_PAYMENTS.set([{ ...payment!, refusedAt: Date.now() - 61 * 60_000 }]);
  await resolveUnconfirmedOrder();
  expect(await readPendingPayments()).toEqual([]);
});

test('a payment that is open in another tab isn’t settled', async () => {
  const orderToken = await abandonOrder();
  const releaseLock = await locks.acquire(`payment ${orderToken}`);
  await resolveUnconfirmedOrder();
  expect(findOrderByToken(shop, orderToken)?.state).toBe('unpaid');
  expect(show).not.toHaveBeenCalled();
  releaseLock?.();
  await resolveUnconfirmedOrder();
  expect(getQuantities()).toEqual({ [cushion]: 5 });
});

test('an order that was paid after all is confirmed, and the current cart stays', async () => {
  const orderToken = await abandonOrder();
  await add(armchair, 1);
  expect(await PLACED_ORDER.get()).toBeUndefined();
  receivePayment(shop, findOrderByToken(shop, orderToken)!);
  expect(await resolveUnconfirmedOrder()).toBe(true);
  expect(await PLACED_ORDER.get()).toMatchObject({ orderToken });
  expect(navigate).toHaveBeenCalledWith('Thanks');
  expect(store.getState().orderConfirmation.orderToken).toBe(orderToken);
  await viewCart();
  expect(getQuantities()).toEqual({ [armchair]: 1 });
});

test('an unpaid gift card order is released together with an unpaid cart', async () => {
  await abandonOrder();
  const recipientInfo = { name: 'Sara', email: 'sara@example.com', deliveryDateTime: '' };
  const { data: orderToken } = await placeOrderGiftCard({
    giftCards: [{ sku: skuOf('gift-card', 'gold'), recipientInfo }],
    buyerInfo: { firstName: 'Huda', email: 'huda@example.com', mobileNumber: '551234567' },
    paymentMode: 'payfort',
  });
  releasePayment(orderToken ?? '');
  await resolveUnconfirmedOrder();
  expect(getQuantities()).toEqual({ [cushion]: 5 });
  expect(findOrderByToken(shop, orderToken ?? '')?.state).toBe('released');
});

test('items of a discounted pair aren’t mistaken for free gifts when they’re restored', async () => {
  const [white, sage] = [skuOf('towel-set', 'white'), skuOf('towel-set', 'sage')];
  await add(white, 1);
  await add(sage, 1);
  await abandonOrder();
  await add(armchair, 1);
  await resolveUnconfirmedOrder();
  expect(getQuantities()).toEqual({ [white]: 1, [sage]: 1, [cushion]: 5, [armchair]: 1 });
});

test.each([0, 1])('items that were added again keep their current services: %i', async (count) => {
  const lamp = skuOf('pendant-lamp', 'brass');
  const [mounting] = findProduct(shop, lamp)!.installation!.options;
  const addLamp = (services: number) => {
    const options = services ? [mounting!.sku] : [];
    return addToCartCustomer({ items: [{ sku: lamp, qty: 1, options }] });
  };
  await addLamp(1 - count);
  await abandonOrder();
  await addLamp(count);
  await resolveUnconfirmedOrder();
  expect(getQuantities()).toEqual({ [lamp]: 1, [cushion]: 5 });
  expect(store.getState().cart.cartData.items?.[0]?.options).toHaveLength(count);
});

test('the assembly service is restored with the items that need it', async () => {
  const { sellerId, sku } = findProduct(shop, skuOf('desk', 'oak'))!;
  await add(sku, 1);
  await setSupplierIdsForAssemblyCharges({ ids: [sellerId] });
  await abandonOrder();
  await add(armchair, 1);
  await resolveUnconfirmedOrder();
  expect(getQuantities()).toEqual({ [armchair]: 1, [sku]: 1, [cushion]: 5 });
  expect(getAssemblySellerIds(store.getState().cart.cartData)).toEqual([sellerId]);
});

test('restored items that have sold out are named', async () => {
  await abandonOrder();
  await add(armchair, 1);
  findProduct(shop, cushion)!.stock.ae = -5;
  await resolveUnconfirmedOrder();
  expect(getQuantities()).toEqual({ [armchair]: 1 });
  expect(JSON.stringify(show.mock.lastCall)).toContain(findProduct(shop, cushion)?.name.en);
});

test('items that were bought on another device since aren’t restored, or reported as missing', async () => {
  /** Orders with the same timestamp have no defined order. */
  const buyLater = (items: Record<string, number>) => {
    shop.advanceClock(1000);
    buy(shop, { items });
  };
  await signInAs();
  await add(armchair, 1);
  await abandonOrder();
  buyLater({ [cushion]: 1 });
  await resolveUnconfirmedOrder();
  expect(getQuantities()).toEqual({ [armchair]: 1 });
  expect(JSON.stringify(show.mock.lastCall)).not.toContain(findProduct(shop, cushion)?.name.en);

  show.mockClear();
  await abandonOrder();
  buyLater({ [cushion]: 5, [armchair]: 1 });
  await resolveUnconfirmedOrder();
  expect(getQuantities()).toEqual({});
  expect(show).not.toHaveBeenCalled();
});

test.each([
  ['on another device', async () => {}],
  ['in another tab', () => PURCHASED_CART.set({ _id: 'next' })],
])(
  'items that a guest has bought as a customer since aren’t restored: %s',
  async (_case, buyHere) => {
    const orderToken = await abandonOrder();
    const releaseLock = await locks.acquire(`payment ${orderToken}`);
    await signInAs();
    shop.advanceClock(1000);
    buy(shop, { items: { [cushion]: 5 } });
    await buyHere();
    releaseLock?.();
    await resolveUnconfirmedOrder();
    expect(getQuantities()).toEqual({});
    expect(show).not.toHaveBeenCalled();
  },
);

test('an unpaid order is reported, whatever the device’s clock says', async () => {
  await signInAs();
  shop.advanceClock(10 * 60_000);
  buy(shop, { items: { [cushion]: 5 } });
  shop.advanceClock(1000);
  await abandonOrder();
  await resolveUnconfirmedOrder();
  expect(getQuantities()).toEqual({ [cushion]: 5 });
  expect(JSON.stringify(show.mock.lastCall)).toContain('Payment not completed');
});

test('a cash order with a lost response is confirmed, even if another one was placed since', async () => {
  await signInAs();
  await prepareOrder('cashondelivery');
  faults.set({ service: 'cart', operation: 'placeOrder', kind: 'lost', times: 1 });
  expect((await placeOrder()).success).toBe(false);
  shop.advanceClock(1000);
  buy(shop, { items: { [armchair]: 1 } });
  expect(await resolveUnconfirmedOrder()).toBe(true);
  expect(navigate).toHaveBeenCalledWith('Thanks');
});

test('a single pending payment, as saved by earlier versions, is settled', async () => {
  const orderToken = await abandonOrder();
  await PENDING_PAYMENTS.set({ orderToken, paymentCode: 'tabby' });
  await resolveUnconfirmedOrder();
  expect(getQuantities()).toEqual({ [cushion]: 5 });
});
