import { VL_ONLINE_GUEST_EMAIL } from '#/core/constants/storageKeys';
import { type Navigator, registerNavigator } from '#/core/routes';
import { store } from '#/core/store';
import { toast } from '#/platform/toast';
import {
  addToCartCustomer,
  placeOrder,
  saveAddressInfoToCart,
  setEmailToGuestCart,
  setPaymentMethodToCart,
} from '#/services/cart';
import { completeSignIn } from '#/services/customer';
import { clearOrderedCart, signOutCustomer } from '#/services/session';

import { skuOf } from '../../../backend/data/products';
import type { Fault } from '../../../backend/faults';
import { endSessions, findCustomer } from '../../../backend/shop/customers';
import { guestAddress, signIn, testBackend } from '../../../backend/testing';
import { checkUnfinishedPayment, restoreUnfinishedOrder } from './resolvePayment';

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

test('a customer keeps the items that were added since, although the service replaces the cart', async () => {
  await signInAs();
  await abandonOrder();
  await add(armchair, 1);
  await add(cushion, 2);
  await restoreUnfinishedOrder();
  expect(getQuantities()).toEqual({ [cushion]: 5, [armchair]: 1 });
  expect(show).toHaveBeenCalledTimes(1);
});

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

test('items of a discounted pair aren’t mistaken for free gifts when they’re restored', async () => {
  const [white, sage] = [skuOf('towel-set', 'white'), skuOf('towel-set', 'sage')];
  await add(white, 1);
  await add(sage, 1);
  await abandonOrder();
  await add(armchair, 1);
  await restoreUnfinishedOrder();
  expect(getQuantities()).toEqual({ [white]: 1, [sage]: 1, [cushion]: 5, [armchair]: 1 });
});
