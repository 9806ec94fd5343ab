import { store } from '#/core/store';
import { setLogout, setUserToken } from '#/core/store/auth';

import { skuOf } from '../../../backend/data/products';
import { stockOf, deductStock } from '../../../backend/shop/catalogue';
import { testBackend } from '../../../backend/testing';
import { addToCartCustomer } from '../cart';
import {
  addMultipleProductToWishlist,
  addProductToWishlist,
  getWishlist,
  moveToCart,
  removeAllProductsFromWishlist,
  removeSingleProductFromWishlist,
} from '.';

const backend = testBackend();

const cushion = skuOf('cushion', 'teal');
const sofa = skuOf('sofa', 'sand');
const saved = () => store.getState().wishlist.wishlistSkuList.toSorted();

beforeEach(() => {
  store.dispatch(setLogout());
  store.dispatch(setUserToken(backend.headers('noor@example.com').authorization.slice(7)));
});

test('adding and removing products in quick succession saves the last state', async () => {
  backend.faults.set({ service: 'customer', kind: 'slow', delayMs: 30, times: 1 });
  await Promise.all([
    addProductToWishlist({ sku: cushion, analytics: '{"wishList":true}' }),
    addProductToWishlist({ sku: sofa }),
    removeSingleProductFromWishlist(sofa),
  ]);
  expect(saved()).toEqual([cushion]);

  await getWishlist();
  await addProductToWishlist({ sku: sofa });
  const products = store.getState().wishlist.wishlistProductList;
  expect(products.find(({ _id }) => _id === cushion)?.analytics).toEqual({ wishList: true });
});

test('if some changes fail, the others are still shown', async () => {
  await addMultipleProductToWishlist([{ _id: cushion }, { _id: sofa }]);
  expect(saved()).toEqual([cushion, sofa].toSorted());

  backend.faults.set({ service: 'customer', kind: 'refuse', message: 'Not now', times: 1 });
  const result = await removeAllProductsFromWishlist([{ _id: cushion }, { _id: sofa }]);
  expect(result.error?.message).toBe('Not now');
  expect(saved()).toHaveLength(1);
});

test('products that can’t be added to the cart stay in the wishlist', async () => {
  await addToCartCustomer({ items: [{ sku: cushion, qty: 2 }] });
  deductStock(backend.shop, sofa, 'ae', stockOf(backend.shop, sofa, 'ae'));
  await addMultipleProductToWishlist([{ _id: cushion }, { _id: sofa }]);

  const { moved, error } = await moveToCart(store.getState().wishlist.wishlistProductList);
  expect(moved.map(({ _id }) => _id)).toEqual([cushion]);
  expect(error?.message).toContain('out of stock');
  expect(saved()).toEqual([sofa]);
  expect(store.getState().cart.cartData.items).toMatchObject([{ sku: cushion, qty: 2 }]);
});

test('moving a product takes two requests', async () => {
  await addToCartCustomer({ items: [{ sku: sofa, qty: 1 }] });
  await addMultipleProductToWishlist([{ _id: cushion }]);
  const requests = jest.spyOn(globalThis, 'fetch');
  await moveToCart(store.getState().wishlist.wishlistProductList);
  expect(requests).toHaveBeenCalledTimes(2);
  expect(saved()).toEqual([]);
});

test('the wishlist isn’t shown if the customer signs out while it loads', async () => {
  await addProductToWishlist({ sku: cushion });
  const request = getWishlist();
  store.dispatch(setLogout());
  await request;
  expect(saved()).toEqual([]);
});

test('a customer without a wishlist can start one', async () => {
  backend.faults.set({ service: 'customer', operation: 'getWishlist', kind: 'empty' });
  expect((await getWishlist()).success).toBe(true);
  await addProductToWishlist({ sku: cushion });
  expect(saved()).toEqual([cushion]);
});

test('an addition succeeds if the response has no list, and fails if it’s empty', async () => {
  await addProductToWishlist({ sku: sofa });
  const respond = (addToWishlist: object | null) =>
    jest
      .spyOn(globalThis, 'fetch')
      .mockResolvedValueOnce(Response.json({ data: { addToWishlist } }));
  respond({ message: 'Saved' });
  expect((await addProductToWishlist({ sku: cushion })).success).toBe(true);
  respond(null);
  expect((await addProductToWishlist({ sku: cushion })).success).toBe(false);
  expect(saved()).toEqual([sofa]);
});
