import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { type Navigator, registerNavigator } from '#/core/routes';
import { type Sheets, registerSheetHost } from '#/core/sheets';
import { store } from '#/core/store';
import { setLogout, setUserToken } from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';
import { toast } from '#/platform/toast';
import { addToCartCustomer } from '#/services/cart';
import { getProductList } from '#/services/listing';
import { removeSingleProductFromWishlist } from '#/services/wishlist';

import { skuOf } from '../../../../backend/data/products';
import { stockOf, deductStock } from '../../../../backend/shop/catalogue';
import { testBackend } from '../../../../backend/testing';
import type { TileSettings } from '../records';
import { ProductTile } from './ProductTile';

const backend = testBackend();
const [push, navigate, goBack, openSheet] = [jest.fn(), jest.fn(), jest.fn(), jest.fn()];
registerNavigator({ push, navigate, goBack } as unknown as Navigator);
registerSheetHost(openSheet);

const cushion = skuOf('cushion', 'teal');
const token = () => backend.headers('noor@example.com').authorization.slice(7);

beforeEach(() => {
  jest.clearAllMocks();
  store.dispatch(setLogout());
  store.dispatch(setCartData(null));
});

async function showTile(sku: string, settings: TileSettings = {}) {
  const { data } = await getProductList({ filters: [{ id: { in: [sku] } }] });
  const product = data?.blocks?.[0]?.columns?.[0]?.product;
  if (!product) throw new Error(`The shop has no ${sku}`);
  renderWithProviders(<ProductTile product={product} {...settings} />);
  return product;
}

const press = (name: RegExp) => fireEvent.press(screen.getByRole('button', { name }));
const lines = () => store.getState().cart.cartData.items?.map(({ sku, qty }) => [sku, qty]);

test('adds one more to what the cart holds, however often the button is pressed', async () => {
  await addToCartCustomer({ items: [{ sku: cushion, qty: 2 }] });
  const product = await showTile(cushion);
  press(/add to cart/i);
  press(/add to cart/i);
  await waitFor(() =>
    expect(openSheet.mock.calls).toMatchObject([['addToCart', { name: product.fields?.name }]]),
  );
  expect(lines()).toEqual([[cushion, 3]]);
});

test.each([
  ['combo', skuOf('bed', 'oatmeal'), 'COMBO_SCREEN', { comboData: { name: 'Layla Bedroom Set' } }],
  ['one for free', skuOf('towel-set', 'white'), 'BOGO_SCREEN', { bogoSetId: 'towels-1-1' }],
])('an offer goes on in its own screen: %s', async (_offer, sku, route, params) => {
  await showTile(sku);
  press(/add to cart/i);
  await waitFor(() => expect(navigate.mock.calls).toMatchObject([[route, params]]));
  expect(openSheet).not.toHaveBeenCalled();
});

test('a service that comes along by itself is told, with what it costs', async () => {
  const sku = skuOf('bunk-bed', 'oak');
  await showTile(sku);
  press(/add to cart/i);
  await waitFor(() => expect(openSheet.mock.calls).toMatchObject([['addToCart', { sku }]]));
  expect(store.getState().cart.cartData.optionsTotal).toBeGreaterThan(0);
});

test('an offer that is complete asks for nothing more', async () => {
  await addToCartCustomer({ items: [{ sku: skuOf('towel-set', 'sage'), qty: 1 }] });
  await showTile(skuOf('towel-set', 'white'));
  press(/add to cart/i);
  await waitFor(() => expect(openSheet).toHaveBeenCalledWith('addToCart', expect.anything()));
  expect(navigate).not.toHaveBeenCalled();
});

test('says so when the cart refuses, and can be pressed again', async () => {
  const show = jest.spyOn(toast, 'show');
  const afterAdd = jest.fn();
  await showTile(cushion, { onAdded: afterAdd });
  deductStock(backend.shop, cushion, 'ae', stockOf(backend.shop, cushion, 'ae'));
  press(/add to cart/i);
  await waitFor(() =>
    expect(show).toHaveBeenCalledWith(
      expect.objectContaining({ props: expect.objectContaining({ success: false }) }),
    ),
  );
  expect(openSheet).not.toHaveBeenCalled();
  expect(afterAdd).not.toHaveBeenCalled();
  expect(await screen.findByText('ADD TO CART')).toBeTruthy();
});

test('inside the add-to-cart sheet no second sheet opens', async () => {
  await showTile(cushion, { addedMessage: 'Added' });
  press(/add to cart/i);
  await waitFor(() => expect(lines()).toEqual([[cushion, 1]]));
  expect(openSheet).not.toHaveBeenCalled();
});

test.each([
  ['a mattress, for its size', skuOf('mattress', 'white', 2), /add to cart/i, true, 1],
  ['tiles, for their area', skuOf('tile', 'slate'), /view details/i, false, 1],
  ['a set, for its pieces', '70100', /add to cart/i, true, 0],
  ['a gift card, for its amount', skuOf('gift-card', 'gold'), /buy now/i, true, 0],
])('leads to the page of %s', async (_what, sku, button, hasHeart, clicks) => {
  const afterOpen = jest.fn();
  const product = await showTile(sku, { onOpened: afterOpen });
  expect(Boolean(screen.queryByLabelText(/^Add to wishlist/))).toBe(hasHeart);
  press(button);
  expect(push).toHaveBeenCalledWith('PDP', { productId: sku, productDetail: product });
  expect(afterOpen).toHaveBeenCalledTimes(clicks);
  expect(lines()).toBeUndefined();
});

describe('the heart', () => {
  const isFull = () => Boolean(screen.queryByLabelText(/^Remove from wishlist/));

  test('follows the finger at once and the wishlist in the end', async () => {
    store.dispatch(setUserToken(token()));
    await showTile(cushion);
    press(/add to wishlist/i);
    expect(isFull()).toBe(true);
    await waitFor(() => expect(store.getState().wishlist.wishlistSkuList).toEqual([cushion]));

    await act(() => removeSingleProductFromWishlist(cushion));
    expect(isFull()).toBe(false);

    backend.faults.set({ service: 'customer', kind: 'refuse', message: 'Not now', times: 1 });
    press(/add to wishlist/i);
    expect(isFull()).toBe(true);
    await waitFor(() => expect(isFull()).toBe(false));
  });

  test('fills for a guest who signs in', async () => {
    await showTile(cushion);
    press(/add to wishlist/i);
    expect(isFull()).toBe(false);

    const [sheet, { afterSignIn }] = openSheet.mock.calls[0] as [
      'signIn',
      Sheets['signIn'] & object,
    ];
    expect(sheet).toBe('signIn');
    store.dispatch(setUserToken(token()));
    act(() => afterSignIn?.({ token: token() }));
    await waitFor(() => expect(store.getState().wishlist.wishlistSkuList).toEqual([cushion]));
    expect(isFull()).toBe(true);
  });
});
