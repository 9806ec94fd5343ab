import { store } from '#/core/store';
import { setCountry, setUserToken } from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';
import { wait } from '#/core/wait';
import { toast } from '#/platform/toast';

import { skuOf } from '../../../backend/data/products';
import { balanceOf, addTransaction } from '../../../backend/shop/balanceAccounts';
import { findGiftCard } from '../../../backend/shop/cart/giftCards';
import { findProduct } from '../../../backend/shop/catalogue';
import { receivePayment, release } from '../../../backend/shop/orders/paying';
import { buy, fillCart, guestAddress, signIn, testBackend } from '../../../backend/testing';
import {
  addToCartCustomer,
  applyCoupon,
  removeCoupon,
  removeItemFromCart,
  saveAddressInfoToCart,
  setDeliveryMathod,
  updateGiftCardInformation,
  viewCart,
} from '.';

const { shop } = testBackend();
const [cushion, sofa] = [skuOf('cushion', 'teal'), skuOf('sofa', 'sand')];
const vase = skuOf('vase', 'white');

const said = jest.spyOn(toast, 'show');
const lastSaid = () => (said.mock.lastCall?.[0] as { text1: string })?.text1;
const put = (sku: string, qty: number) => addToCartCustomer({ items: [{ sku, qty }] });
const add = (sku: string) => put(sku, 1);
const remove = (sku: string) => {
  const line = store.getState().cart.cartData.items?.find((each) => each.sku === sku);
  return removeItemFromCart({ itemId: line?._id ?? '' });
};

beforeEach(() => said.mockClear());

test.each<[string, () => Promise<unknown>, RegExp | undefined]>([
  ['the goods that earned it go', () => remove(sofa), /no longer qualifies .*Vase/],
  [
    'it sold out while the app was closed',
    comeBackLater,
    /free gift is no longer available: .*Vase/,
  ],
  [
    'it is not brought to the address',
    () => saveAddressInfoToCart({ shippingAddress: { ...guestAddress, city: 'Fujairah' } }),
    /free gift is no longer available: .*Vase/,
  ],
  ['the shopper takes it out', () => remove(vase), undefined],
])('a gift that leaves because %s', async (_why, change, words) => {
  await add(sofa);
  await add(vase);
  await change();
  await wait(0);
  expect(store.getState().cart.cartData.items).not.toContainEqual(
    expect.objectContaining({ sku: vase }),
  );
  expect(lastSaid()).toEqual(words && expect.stringMatching(words));
});

const chair = skuOf('armchair', 'teal');
test.each<[string, Record<string, number>, () => Promise<unknown>, RegExp | undefined]>([
  [
    'a coupon',
    { [cushion]: 12 },
    () => put(cushion, 11),
    /no longer applies: HOME50. Spend AED 500/,
  ],
  ['nothing that still counts', { [cushion]: 13 }, () => put(cushion, 12), undefined],
  ['a coupon that was taken off', { [cushion]: 12 }, removeCoupon, undefined],
  [
    'the second of two for one',
    { [skuOf('towel-set', 'white')]: 1, [skuOf('towel-set', 'sage')]: 1, [chair]: 1 },
    () => remove(skuOf('towel-set', 'white')),
    /Offer price no longer applies: .*Sage/,
  ],
  [
    'a gift card that was spent elsewhere',
    { [cushion]: 12 },
    async () => {
      const card = findGiftCard(shop, 'VG1000000001')!;
      addTransaction(shop, card, { amount: -balanceOf(card), type: 'paid' });
      await viewCart();
    },
    /No balance left: VG1000000001/,
  ],
])('what makes a cart dearer by itself is told: %s', async (_what, goods, change, words) => {
  for (const [sku, qty] of Object.entries(goods)) await put(sku, qty);
  await applyCoupon({ couponCode: 'HOME50' });
  await updateGiftCardInformation({ giftVoucherNumber: 'VG1000000001' });
  said.mockClear();
  await change();
  expect(lastSaid()).toEqual(words && expect.stringMatching(words));
});

test('a gift that costs a little stays with those who no longer earn it, and they hear of its price', async () => {
  store.dispatch(setCountry('qa'));
  const plant = skuOf('plant', 'cactus');
  await add(sofa);
  await add(plant);
  await remove(sofa);
  expect(store.getState().cart.cartData.items).toMatchObject([{ sku: plant }]);
  expect(lastSaid()).toMatch(/Offer price no longer applies: .*Plant/);
});

test('who looks at another country hears what does not come along', async () => {
  const { _id } = fillCart(shop, { items: { [sofa]: 1, [vase]: 1 }, giftCard: 'VG1000000001' });
  store.dispatch(setUserToken(signIn(shop)));
  await viewCart();
  said.mockClear();
  store.dispatch(setCountry('qa'));
  await viewCart();
  expect(store.getState().cart.cartData._id).toBe(_id);
  expect(lastSaid()).toMatch(/Couldn’t be moved to your cart: .*Vase.*; VG1000000001/);
});

async function comeBackLater() {
  findProduct(shop, vase)!.stock.ae = 0;
  store.dispatch(setCartData(null));
  await viewCart();
}

test('who collects an order hears what is not done there, and when it comes home after all', async () => {
  const lamp = skuOf('pendant-lamp', 'brass');
  const [mounting] = findProduct(shop, lamp)!.installation!.options;
  await addToCartCustomer({ items: [{ sku: lamp, qty: 1, options: [mounting!.sku] }] });
  await setDeliveryMathod('clickandcollect');
  expect(lastSaid()).toContain(`Not available with pickup: ${mounting!.name.en}`);

  await add(sofa);
  expect(lastSaid()).toContain('switched your order to home delivery');
  said.mockClear();
  await remove(sofa);
  await setDeliveryMathod('clickandcollect');
  await setDeliveryMathod('duduzov');
  expect(lastSaid()).toBeUndefined();
});

test('what cannot come along at sign-in is named, and what the customer’s cart brings along', async () => {
  fillCart(shop, { items: { [sofa]: 1, [cushion]: 3 }, usesPoints: true });
  await add(cushion);
  await setDeliveryMathod('clickandcollect');
  store.dispatch(setUserToken(signIn(shop)));
  await viewCart();
  expect(lastSaid()).toContain('Couldn’t be moved to your cart: Store pickup');
  const [chair, pillow] = [sofa, cushion].map((sku) => findProduct(shop, sku)!.name.en);
  expect(lastSaid()).toContain(`from a previous visit: ${chair}; 2 × ${pillow}; Points payment`);
});

test.each([
  ['paid', /ordered the items in this cart on another device/],
  ['not paid, and is back', undefined],
])(
  'a cart that was ordered on another device while the app was closed: %s',
  async (_how, words) => {
    store.dispatch(setUserToken(signIn(shop)));
    await add(cushion);
    await add(sofa);
    said.mockClear();
    const order = buy(shop, { items: {}, payment: 'tabby' });
    if (words) receivePayment(shop, order);
    else release(shop, order);
    store.dispatch(setCartData(null));
    for (const text of [words, undefined]) {
      await viewCart();
      await wait(0);
      expect(lastSaid()).toEqual(text && expect.stringMatching(text));
      said.mockClear();
    }
  },
);
