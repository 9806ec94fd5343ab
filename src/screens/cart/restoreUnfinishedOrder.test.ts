import { getAssemblySellerIds } from '#/core/cart';
import { PURCHASED_CART, VL_ONLINE_GUEST_EMAIL } from '#/core/constants/storageKeys';
import { type Navigator, registerNavigator } from '#/core/routes';
import { store } from '#/core/store';
import { toast } from '#/platform/toast';
import {
  addToCartCustomer,
  getGuestCartToMerge,
  placeOrder,
  saveAddressInfoToCart,
  setEmailToGuestCart,
  setPaymentMethodToCart,
  setSupplierIdsForAssemblyCharges,
} from '#/services/cart';
import { completeSignIn } from '#/services/customer';
import { clearOrderedCart, signOutCustomer } from '#/services/session';

import { skuOf } from '../../../backend/data/products';
import type { Fault } from '../../../backend/faults';
import { findProduct } from '../../../backend/shop/catalogue';
import { endSessions, findCustomer } from '../../../backend/shop/customers';
import { HOUR } from '../../../backend/shop/days';
import { orders } from '../../../backend/shop/orders';
import { buy, guestAddress, signIn, testBackend } from '../../../backend/testing';
import { checkUnfinishedPayment, restoreUnfinishedOrder } from './resolvePayment';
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
  return orderToken;
}

test.each<[string, () => Promise<unknown>, object]>([
  ['a returning guest', async () => {}, { [cushion]: 5 }],
  ['a guest with other items in the cart', () => add(armchair, 1), { [cushion]: 5, [armchair]: 1 }],
  ['a guest with the same item in the cart', () => add(cushion, 2), { [cushion]: 5 }],
  ['a guest who signs in', signInAs, { [cushion]: 5 }],
])('an unpaid order returns its items to the cart: %s', async (_case, action, expected) => {
  await abandonOrder();
  await action();
  await restoreUnfinishedOrder();
  expect(getQuantities()).toEqual(expected);
  expect(await checkUnfinishedPayment()).toBeUndefined();
});

test('a payment isn’t unfinished while its items are being returned to the cart', async () => {
  await abandonOrder();
  const results = await Promise.all([restoreUnfinishedOrder(), checkUnfinishedPayment()]);
  expect(results).toEqual(['unpaid', 'unpaid']);
});

test('only the customer who placed an unpaid order gets its items back, after signing in again', async () => {
  await signInAs();
  await abandonOrder();
  await signOutCustomer();
  for (const email of [undefined, 'noor@example.com']) {
    if (email) await signInAs(email);
    await restoreUnfinishedOrder();
    expect(getQuantities()).toEqual({});
  }
  await signOutCustomer();
  await signInAs();
  await restoreUnfinishedOrder();
  expect(getQuantities()).toEqual({ [cushion]: 5 });
});

test.each([undefined, 'down', 'refuse'] as const)(
  'a customer keeps the items that were added since, although the service replaces the cart: %s',
  async (kind) => {
    await signInAs();
    await abandonOrder();
    await add(armchair, 1);
    await add(cushion, 2);
    if (kind) faults.set({ service: 'cart', operation: 'viewCart', kind, times: 1 });
    await restoreUnfinishedOrder();
    expect(getQuantities()).toEqual({ [cushion]: 5, [armchair]: 1 });
    expect(show).toHaveBeenCalledTimes(1);
  },
);

test('if the session has expired, the items are restored after signing in again', async () => {
  await signInAs();
  await abandonOrder();
  endSessions(shop, findCustomer(shop, 'layla@example.com')!);
  await restoreUnfinishedOrder();
  expect(JSON.stringify(show.mock.lastCall)).toContain('can try again there');
  await signInAs();
  await restoreUnfinishedOrder();
  expect(getQuantities()).toEqual({ [cushion]: 5 });
});

test.each<Fault['kind']>(['down', 'lost', 'refuse', 'nonsense', 'empty'])(
  'a cart that couldn’t be restored is retried: %s',
  async (kind) => {
    await abandonOrder();
    faults.set({ service: 'cart', operation: 'restoreCart', kind, times: 1 });
    await restoreUnfinishedOrder();
    await restoreUnfinishedOrder();
    expect(getQuantities()).toEqual({ [cushion]: 5 });
  },
);

test('carts are merged and restored even if the responses have no cart', async () => {
  const { fetch } = globalThis;
  globalThis.fetch = async (url, request) => {
    const body = await (await fetch(url, request)).text();
    return new Response(body.replace(/"(mergeCart|restoreCart)":{/, '"$1":null,"_":{'));
  };
  await abandonOrder();
  await add(armchair, 1);
  await signInAs();
  expect(getGuestCartToMerge()).toBeUndefined();
  expect(getQuantities()).toEqual({ [armchair]: 1 });
  expect(await restoreUnfinishedOrder()).toBe('unpaid');
  expect(getQuantities()).toEqual({ [armchair]: 1, [cushion]: 5 });
  expect(await checkUnfinishedPayment()).toBeUndefined();
});

test('items of a discounted pair aren’t mistaken for free gifts when they’re restored', async () => {
  const [white, sage] = [skuOf('towel-set', 'white'), skuOf('towel-set', 'sage')];
  await add(white, 1);
  await add(sage, 1);
  await abandonOrder();
  await add(armchair, 1);
  await restoreUnfinishedOrder();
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
  await restoreUnfinishedOrder();
  expect(getQuantities()).toEqual({ [lamp]: 1, [cushion]: 5 });
  expect(store.getState().cart.cartData.items?.[0]?.options).toHaveLength(count);
});

test('the assembly service is restored with the items that need it', async () => {
  const { sellerId, sku } = findProduct(shop, skuOf('desk', 'oak'))!;
  await add(sku, 1);
  await setSupplierIdsForAssemblyCharges({ ids: [sellerId] });
  await abandonOrder();
  await add(armchair, 1);
  await restoreUnfinishedOrder();
  expect(getQuantities()).toEqual({ [armchair]: 1, [sku]: 1, [cushion]: 5 });
  expect(getAssemblySellerIds(store.getState().cart.cartData)).toEqual([sellerId]);
});

test.each<[string, (createdAt: string) => string]>([
  ['with a time zone', (createdAt) => createdAt],
  ['without one', (createdAt) => new Date(Date.parse(createdAt) - 4 * HOUR).toJSON().slice(0, 19)],
])(
  'a cash order with a lost response is confirmed, even if another one was placed since: dates %s',
  async (_case, formatDate) => {
    await signInAs();
    await prepareOrder('cashondelivery');
    faults.set({ service: 'cart', operation: 'placeOrder', kind: 'lost', times: 1 });
    expect((await placeOrder()).success).toBe(false);
    const order = [...orders(shop).values()].at(-1)!;
    order.createdAt = formatDate(order.createdAt);
    shop.advanceClock(1000);
    buy(shop, { items: { [armchair]: 1 } });
    expect(await resolveUnconfirmedOrder()).toBe(true);
    expect(navigate).toHaveBeenCalledWith('Thanks');
  },
);
