import { store } from '#/core/store';
import { setUserToken } from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';
import { wait } from '#/core/wait';
import { toast } from '#/platform/toast';

import { skuOf } from '../../../backend/data/products';
import { findProduct } from '../../../backend/shop/catalogue';
import { fillCart, guestAddress, signIn, testBackend } from '../../../backend/testing';
import {
  addToCartCustomer,
  removeItemFromCart,
  saveAddressInfoToCart,
  setDeliveryMathod,
  viewCart,
} from '.';

const { shop } = testBackend();
const [cushion, sofa] = [skuOf('cushion', 'teal'), skuOf('sofa', 'sand')];
const vase = skuOf('vase', 'white');

const said = jest.spyOn(toast, 'show');
const lastSaid = () => (said.mock.lastCall?.[0] as { text1: string })?.text1;
const add = (sku: string) => addToCartCustomer({ items: [{ sku, qty: 1 }] });
const remove = (sku: string) => {
  const line = store.getState().cart.cartData.items?.find((each) => each.sku === sku);
  return removeItemFromCart({ itemId: line?._id ?? '' });
};

beforeEach(() => said.mockClear());

test.each<[string, () => Promise<unknown>, RegExp | undefined]>([
  ['the goods that earned it go', () => remove(sofa), /no longer earns .*Vase/],
  ['it sold out while the app was closed', comeBackLater, /can no longer come .*Vase/],
  [
    'it is not brought to the address',
    () => saveAddressInfoToCart({ shippingAddress: { ...guestAddress, city: 'Fujairah' } }),
    /can no longer come .*Vase/,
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
  expect(lastSaid()).toContain(`Not included in what you collect: ${mounting!.name.en}`);

  await add(sofa);
  expect(lastSaid()).toContain('your order comes to your home now');
  said.mockClear();
  await remove(sofa);
  await setDeliveryMathod('clickandcollect');
  await setDeliveryMathod('duduzov');
  expect(lastSaid()).toBeUndefined();
});

test('what cannot come along at sign-in is named, and what the customer’s cart brings along', async () => {
  fillCart(shop, { goods: { [sofa]: 1, [cushion]: 3 }, usesPoints: true });
  await add(cushion);
  await setDeliveryMathod('clickandcollect');
  store.dispatch(setUserToken(signIn(shop)));
  await viewCart();
  expect(lastSaid()).toContain('could not come along to your cart: Pickup from a store');
  const [chair, pillow] = [sofa, cushion].map((sku) => findProduct(shop, sku)!.name.en);
  expect(lastSaid()).toContain(`before: ${chair}, 2 × ${pillow}, Payment with points`);
});
