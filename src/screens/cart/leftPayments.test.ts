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
const goods = () =>
  Object.fromEntries(store.getState().cart.cartData.items?.map(({ sku, qty }) => [sku, qty]) ?? []);
const enter = (email = 'layla@example.com') => completeSignIn({ token: signIn(shop, email) });

/** Orders five cushions, and is gone before they are paid. */
async function leaveOrder() {
  await add(cushion, 5);
  await saveAddressInfoToCart({ shippingAddress: guestAddress });
  await VL_ONLINE_GUEST_EMAIL.set('huda@example.com');
  if (!store.getState().auth.authToken) await setEmailToGuestCart('huda@example.com');
  await setPaymentMethodToCart({ paymentMethodCode: 'tabby' });
  const { cartData } = store.getState().cart;
  await PURCHASED_CART.set(cartData);
  const orderToken = (await placeOrder()).data ?? '';
  clearOrderedCart(cartData._id);
  releasePayment(orderToken);
  return orderToken;
}

test.each<[string, () => Promise<unknown>, object]>([
  ['a guest who comes back', async () => {}, { [cushion]: 5 }],
  ['a guest who has chosen more', () => add(armchair, 1), { [cushion]: 5, [armchair]: 1 }],
  ['a guest who has chosen the same again', () => add(cushion, 2), { [cushion]: 5 }],
  ['a guest who signs in', enter, { [cushion]: 5 }],
  [
    'a guest who signs in while the shop fails',
    async () => {
      faults.set({ service: 'orders', kind: 'down', times: 1 });
      await enter();
    },
    { [cushion]: 5 },
  ],
])('%s finds what was not paid', async (_who, doSomething, found) => {
  await leaveOrder();
  await doSomething();
  await resolveUnconfirmedOrder();
  expect(goods()).toEqual(found);
  expect(await readPendingPayments()).toEqual([]);
});

test('a customer finds it after signing out and in, and nobody else does', async () => {
  await enter();
  await leaveOrder();
  await signOutCustomer();
  for (const email of [undefined, 'noor@example.com']) {
    if (email) await enter(email);
    await resolveUnconfirmedOrder();
    expect(goods()).toEqual({});
  }
  await signOutCustomer();
  await enter();
  await resolveUnconfirmedOrder();
  expect(goods()).toEqual({ [cushion]: 5 });
});

test('a customer whose session was over finds it after signing in again', async () => {
  await enter();
  await leaveOrder();
  endSessions(shop, findCustomer(shop, 'layla@example.com')!);
  await resolveUnconfirmedOrder();
  expect(JSON.stringify(show.mock.lastCall)).toContain('Sign in again to see your cart');
  await enter();
  await resolveUnconfirmedOrder();
  expect(goods()).toEqual({ [cushion]: 5 });
});

test.each<Fault['kind']>(['down', 'lost', 'refuse', 'nonsense', 'empty'])(
  'a cart that does not come back is asked for again: %s',
  async (kind) => {
    await leaveOrder();
    faults.set({ service: 'cart', operation: 'restoreCart', kind, times: 1 });
    await resolveUnconfirmedOrder();
    await resolveUnconfirmedOrder();
    expect(goods()).toEqual({ [cushion]: 5 });
  },
);

test('a cart that is refused for an hour is given up', async () => {
  await leaveOrder();
  faults.set({ service: 'cart', operation: 'restoreCart', kind: 'refuse' });
  await resolveUnconfirmedOrder();
  const [payment] = await readPendingPayments();
  await PENDING_PAYMENTS.set([{ ...payment!, refusedAt: Date.now() - 61 * 60_000 }]);
  await resolveUnconfirmedOrder();
  expect(await readPendingPayments()).toEqual([]);
});

test('what another tab has open is left alone', async () => {
  const orderToken = await leaveOrder();
  const close = await locks.acquire(`payment ${orderToken}`);
  await resolveUnconfirmedOrder();
  expect(findOrderByToken(shop, orderToken)?.state).toBe('unpaid');
  expect(show).not.toHaveBeenCalled();
  close?.();
  await resolveUnconfirmedOrder();
  expect(goods()).toEqual({ [cushion]: 5 });
});

test('an order that was paid all the same is told of, and the cart of now stays', async () => {
  const orderToken = await leaveOrder();
  await add(armchair, 1);
  expect(await PLACED_ORDER.get()).toBeUndefined();
  receivePayment(shop, findOrderByToken(shop, orderToken)!);
  expect(await resolveUnconfirmedOrder()).toBe(true);
  expect(await PLACED_ORDER.get()).toMatchObject({ orderToken });
  expect(navigate).toHaveBeenCalledWith('Thanks');
  expect(store.getState().orderConfirmation.orderToken).toBe(orderToken);
  await viewCart();
  expect(goods()).toEqual({ [armchair]: 1 });
});

test('a gift card is ordered beside an open payment, and can no longer be paid once it is told as unpaid', async () => {
  await leaveOrder();
  const recipientInfo = { name: 'Sara', email: 'sara@example.com', deliveryDateTime: '' };
  const { data: orderToken } = await placeOrderGiftCard({
    giftCards: [{ sku: skuOf('gift-card', 'gold'), recipientInfo }],
    buyerInfo: { firstName: 'Huda', email: 'huda@example.com', mobileNumber: '551234567' },
    paymentMode: 'payfort',
  });
  releasePayment(orderToken ?? '');
  await resolveUnconfirmedOrder();
  expect(goods()).toEqual({ [cushion]: 5 });
  expect(findOrderByToken(shop, orderToken ?? '')?.state).toBe('released');
});

test('what two towel sets save is no gift: both come back beside what was chosen since', async () => {
  const [white, sage] = [skuOf('towel-set', 'white'), skuOf('towel-set', 'sage')];
  await add(white, 1);
  await add(sage, 1);
  await leaveOrder();
  await add(armchair, 1);
  await resolveUnconfirmedOrder();
  expect(goods()).toEqual({ [white]: 1, [sage]: 1, [cushion]: 5, [armchair]: 1 });
});

test.each([0, 1])('goods that were chosen again have the services of then: %i', async (count) => {
  const lamp = skuOf('pendant-lamp', 'brass');
  const [mounting] = findProduct(shop, lamp)!.installation!.options;
  const addLamp = (services: number) => {
    const options = services ? [mounting!.sku] : [];
    return addToCartCustomer({ items: [{ sku: lamp, qty: 1, options }] });
  };
  await addLamp(1 - count);
  await leaveOrder();
  await addLamp(count);
  await resolveUnconfirmedOrder();
  expect(goods()).toEqual({ [lamp]: 1, [cushion]: 5 });
  expect(store.getState().cart.cartData.items?.[0]?.options).toHaveLength(count);
});

test('what has sold out meanwhile is named', async () => {
  await leaveOrder();
  await add(armchair, 1);
  findProduct(shop, cushion)!.stock.ae = -5;
  await resolveUnconfirmedOrder();
  expect(goods()).toEqual({ [armchair]: 1 });
  expect(JSON.stringify(show.mock.lastCall)).toContain(findProduct(shop, cushion)?.name.en);
});

test('what the customer has bought on another device since neither comes back nor is missed', async () => {
  /** Within the same millisecond nothing would tell which order came first. */
  const buyLater = (bought: Record<string, number>) => {
    shop.advanceClock(1000);
    buy(shop, { items: bought });
  };
  await enter();
  await add(armchair, 1);
  await leaveOrder();
  buyLater({ [cushion]: 1 });
  await resolveUnconfirmedOrder();
  expect(goods()).toEqual({ [armchair]: 1 });
  expect(JSON.stringify(show.mock.lastCall)).not.toContain(findProduct(shop, cushion)?.name.en);

  show.mockClear();
  await leaveOrder();
  buyLater({ [cushion]: 5, [armchair]: 1 });
  await resolveUnconfirmedOrder();
  expect(goods()).toEqual({});
  expect(show).not.toHaveBeenCalled();
});

test('the one payment that an earlier app has left is understood', async () => {
  const orderToken = await leaveOrder();
  await PENDING_PAYMENTS.set({ orderToken, paymentCode: 'tabby' });
  await resolveUnconfirmedOrder();
  expect(goods()).toEqual({ [cushion]: 5 });
});
