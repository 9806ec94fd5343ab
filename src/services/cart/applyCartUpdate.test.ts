import type { CountryCode } from '#/core/constants/countries';
import { store } from '#/core/store';
import { setCountry, setUserToken } from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';
import { wait } from '#/core/wait';
import { toast } from '#/platform/toast';

import { skuOf } from '../../../backend/data/products';
import { balanceOf, addTransaction } from '../../../backend/shop/balanceAccounts';
import { cartById } from '../../../backend/shop/cart';
import { findGiftCard } from '../../../backend/shop/cart/giftCards';
import { receivePayment } from '../../../backend/shop/orders/paying';
import { buy, fillCart, signIn, testBackend } from '../../../backend/testing';
import {
  addToCartCustomer,
  applyCoupon,
  removeCoupon,
  removeItemFromCart,
  updateGiftCardInformation,
  viewCart,
} from '.';

const { shop } = testBackend();
const [cushion, sofa] = [skuOf('cushion', 'teal'), skuOf('sofa', 'sand')];
const vase = skuOf('vase', 'white');

const showToast = jest.spyOn(toast, 'show');
const getLastMessage = () => (showToast.mock.lastCall?.[0] as { text1: string })?.text1;
const setQuantity = (sku: string, qty: number) => addToCartCustomer({ items: [{ sku, qty }] });
const add = (sku: string) => setQuantity(sku, 1);
const addOneMore = (sku: string) =>
  addToCartCustomer({ items: [{ sku, qty: 1 }] }, { quantityMode: 'increase' });
const remove = (sku: string) => {
  const line = store.getState().cart.cartData.items?.find((each) => each.sku === sku);
  return removeItemFromCart({ itemId: line?._id ?? '' });
};

beforeEach(() => showToast.mockClear());

test.each<[string, () => Promise<unknown>, RegExp | undefined]>([
  ['the order no longer qualifies', () => remove(sofa), /no longer qualifies .*Vase/],
  [
    'the order no longer qualifies for several',
    async () => {
      await add(skuOf('plant', 'cactus'));
      await remove(sofa);
    },
    /these free gifts: .*Vase/,
  ],
  ['no message if the customer removes it', () => remove(vase), undefined],
])('losing a free gift shows the reason: %s', async (_reason, change, message) => {
  await add(sofa);
  await add(vase);
  await change();
  await wait(0);
  expect(store.getState().cart.cartData.items).not.toContainEqual(
    expect.objectContaining({ sku: vase }),
  );
  expect(getLastMessage()).toEqual(message && expect.stringMatching(message));
});

test('losing a free gift shows the reason if another item of the same product was purchased', async () => {
  await add(sofa);
  await add(vase);
  await setQuantity(vase, 3);
  await setQuantity(vase, 2);
  expect(getLastMessage()).toBeUndefined();
  await remove(sofa);
  await wait(0);
  expect(store.getState().cart.cartData.items).toMatchObject([{ sku: vase, qty: 1 }]);
  expect(getLastMessage()).toMatch(/no longer qualifies .*Vase/);
});

const chair = skuOf('armchair', 'teal');
test.each<[string, Record<string, number>, () => Promise<unknown>, RegExp | undefined]>([
  [
    'coupon below its minimum',
    { [cushion]: 12 },
    () => setQuantity(cushion, 11),
    /no longer applies: HOME50. Spend AED 500/,
  ],
  [
    'no message while the coupon applies',
    { [cushion]: 13 },
    () => setQuantity(cushion, 12),
    undefined,
  ],
  ['no message if the customer removes the coupon', { [cushion]: 12 }, removeCoupon, undefined],
  [
    'two-for-one offer without the second item',
    { [skuOf('towel-set', 'white')]: 1, [skuOf('towel-set', 'sage')]: 1, [chair]: 1 },
    () => remove(skuOf('towel-set', 'white')),
    /Offer price no longer applies: .*Sage/,
  ],
  [
    'gift card spent on another device',
    { [cushion]: 12 },
    async () => {
      const card = findGiftCard(shop, 'VG1000000001')!;
      addTransaction(shop, card, { amount: -balanceOf(card), type: 'paid' });
      await viewCart();
    },
    /No balance left: VG1000000001/,
  ],
])('a discount that no longer applies is announced: %s', async (_case, items, change, message) => {
  for (const [sku, qty] of Object.entries(items)) await setQuantity(sku, qty);
  await applyCoupon({ couponCode: 'HOME50' });
  await updateGiftCardInformation({ giftVoucherNumber: 'VG1000000001' });
  showToast.mockClear();
  await change();
  expect(getLastMessage()).toEqual(message && expect.stringMatching(message));
});

test.each<[CountryCode, Record<string, number>, RegExp]>([
  [
    'bh',
    { [sofa]: 1 },
    /Removed from your cart because it isn’t available in Bahrain: gift card VG1000000001$/,
  ],
  [
    'qa',
    { [sofa]: 1, [vase]: 1 },
    /they aren’t available in Qatar: .*Vase.*; gift card VG1000000001/,
  ],
])(
  'changing the country to %s names what isn’t available there',
  async (country, items, message) => {
    const { _id } = fillCart(shop, { items, giftCard: 'VG1000000001' });
    store.dispatch(setUserToken(signIn(shop)));
    await viewCart();
    showToast.mockClear();
    store.dispatch(setCountry(country));
    await viewCart();
    expect(store.getState().cart.cartData._id).toBe(_id);
    expect(getLastMessage()).toMatch(message);
  },
);

test('a cart ordered on another device while the app was closed is explained', async () => {
  store.dispatch(setUserToken(signIn(shop)));
  await add(cushion);
  await add(sofa);
  showToast.mockClear();
  receivePayment(shop, buy(shop, { items: {}, payment: 'tabby' }));
  fillCart(shop, { items: { [vase]: 1 } });
  store.dispatch(setCartData(null));
  for (const text of [/ordered the items in this cart on another device/, undefined]) {
    await viewCart();
    await wait(0);
    expect(getLastMessage()).toEqual(text && expect.stringMatching(text));
    showToast.mockClear();
  }
});

test.each<[string, () => unknown, RegExp | undefined]>([
  ['ordered on another device', () => buy(shop, { items: {} }), /may have ordered/],
  ['emptied on this device', () => remove(cushion), undefined],
])('a customer’s displayed cart is cleared once it was %s', async (_case, change, message) => {
  store.dispatch(setUserToken(signIn(shop)));
  await add(cushion);
  await setQuantity(cushion, 3);
  showToast.mockClear();
  await change();
  await viewCart();
  await wait(0);
  expect(getLastMessage()).toEqual(message && expect.stringMatching(message));
  expect(store.getState().cart.cartData.items ?? []).toEqual([]);
});

test('a country with a cart of its own doesn’t look like an order on another device', async () => {
  store.dispatch(setUserToken(signIn(shop)));
  await setQuantity(cushion, 2);
  showToast.mockClear();
  cartById(shop, store.getState().cart.cartData._id!)!.customerId = 'another cart is current';
  fillCart(shop, { items: { [sofa]: 1 } });
  store.dispatch(setCountry('bh'));
  expect((await setQuantity(cushion, 1)).error?.message).toContain('Your cart has changed');
  await viewCart();
  await wait(0);
  expect(showToast).not.toHaveBeenCalled();
});

const refill = (qty: number) => async () => {
  fillCart(shop, { items: { [cushion]: qty } });
  await viewCart();
};
test.each([
  ['the product is added again', 1, () => addOneMore(cushion)],
  ['the next cart has fewer of them', 1, refill(1)],
  ['only the coupon is missing', 2, refill(2)],
])('a cart ordered on another device is explained, even if %s', async (_case, qty, action) => {
  store.dispatch(setUserToken(signIn(shop)));
  await setQuantity(cushion, 2);
  await applyCoupon({ couponCode: 'WELCOME10' });
  buy(shop, { items: {} });
  await action();
  await wait(0);
  expect(getLastMessage()).toMatch(/ordered the items in this cart on another device/);
  expect(store.getState().cart.cartData.items).toMatchObject([{ sku: cushion, qty }]);
});

test('a line isn’t changed after the cart was ordered and filled again on another device', async () => {
  store.dispatch(setUserToken(signIn(shop)));
  for (const change of [() => remove(cushion), () => setQuantity(cushion, 3)]) {
    await setQuantity(cushion, 2);
    buy(shop, { items: {} });
    fillCart(shop, { items: { [cushion]: 2 } });
    expect(await change()).toMatchObject({
      success: false,
      error: { message: expect.stringContaining('Your cart has changed') },
    });
    await viewCart();
    expect(store.getState().cart.cartData.items).toMatchObject([{ sku: cushion, qty: 2 }]);
    expect((await remove(cushion)).success).toBe(true);
  }
});
