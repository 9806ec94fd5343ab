import { UNCONFIRMED_ORDER } from '#/core/constants/storageKeys';
import { store } from '#/core/store';
import { setUserToken } from '#/core/store/auth';

import { skuOf } from '../../../backend/data/products';
import { guestAddress, signIn, testBackend } from '../../../backend/testing';
import {
  addToCartCustomer,
  findUnconfirmedOrder,
  placeOrder,
  removeItemFromCart,
  saveAddressInfoToCart,
  setEmailToGuestCart,
  setPaymentMethodToCart,
} from '.';
import { completeSignIn } from '../customer';

const { shop, faults } = testBackend();
const cushion = skuOf('cushion', 'teal');
const getQuantities = () => store.getState().cart.cartData.items?.map(({ sku, qty }) => [sku, qty]);

async function prepareOrder(paymentMethodCode: string, isGuest = true) {
  if (!isGuest) store.dispatch(setUserToken(signIn(shop)));
  await addToCartCustomer({ items: [{ sku: cushion, qty: 2 }] });
  await saveAddressInfoToCart({ shippingAddress: guestAddress });
  if (isGuest) await setEmailToGuestCart('huda@example.com');
  await setPaymentMethodToCart({ paymentMethodCode });
}

const failOrder = (kind: 'lost' | 'down') => {
  faults.set({ service: 'cart', operation: 'placeOrder', kind, times: 1 });
  return placeOrder();
};

test.each([
  ['a guest', true],
  ['a customer', false],
])('an order whose response was lost is found by its closed cart: %s', async (_case, isGuest) => {
  await prepareOrder('cashondelivery', isGuest);
  await failOrder('down');
  expect(await findUnconfirmedOrder()).toBeUndefined();

  await failOrder('lost');
  faults.set({ service: 'cart', operation: 'viewCart', kind: 'down', times: 1 });
  expect(await findUnconfirmedOrder()).toBeUndefined();
  expect(await findUnconfirmedOrder()).toMatchObject({ paymentCode: 'cashondelivery' });
});

test.each([
  ['lost', true],
  ['down', false],
] as const)('a guest’s order is also checked after signing in: %s', async (kind, isPlaced) => {
  await prepareOrder('cashondelivery');
  await failOrder(kind);
  await completeSignIn({ token: signIn(shop) });
  expect(!!(await findUnconfirmedOrder())).toBe(isPlaced);
});

test('an order isn’t unconfirmed while it’s being placed', async () => {
  await prepareOrder('cashondelivery');
  const [order, unconfirmed] = await Promise.all([placeOrder(), findUnconfirmedOrder()]);
  expect(order.success).toBe(true);
  expect(unconfirmed).toBeUndefined();
});

test.each([
  ['a guest', true],
  ['a customer', false],
])(
  'an order that can’t be paid is kept until its items are back in the cart: %s',
  async (_case, isGuest) => {
    await prepareOrder('tabby', isGuest);
    await failOrder('lost');
    faults.set({ service: 'cart', operation: 'addToCart', kind: 'down', times: 1 });
    expect(await findUnconfirmedOrder()).toBeUndefined();
    expect(getQuantities() ?? []).toEqual([]);

    expect(await findUnconfirmedOrder()).toBeUndefined();
    expect(getQuantities()).toEqual([[cushion, 2]]);
    await removeItemFromCart({ itemId: store.getState().cart.cartData.items![0]!._id! });
    expect(await findUnconfirmedOrder()).toBeUndefined();
    expect(getQuantities()).toEqual([]);
  },
);

test('an order that can’t be checked is forgotten after 24 hours', async () => {
  await prepareOrder('cashondelivery');
  await failOrder('lost');
  faults.set({ service: 'cart', kind: 'down' });
  const now = jest.spyOn(Date, 'now');
  for (const [hours, isKept] of [
    [23, true],
    [25, false],
  ] as const) {
    now.mockReturnValue(new Date().getTime() + hours * 3_600_000);
    await findUnconfirmedOrder();
    expect(!!(await UNCONFIRMED_ORDER.get())).toBe(isKept);
  }
  now.mockRestore();
});
