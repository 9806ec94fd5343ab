import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';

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
  if (!product) throw new Error(`No product has the SKU ${sku}`);
  renderWithProviders(<ProductTile product={product} {...settings} />);
  return product;
}

const press = (name: RegExp) => fireEvent.press(screen.getByRole('button', { name }));
const getCartLines = () => store.getState().cart.cartData.items?.map(({ sku, qty }) => [sku, qty]);

test('screen readers on phones find one button with the product’s name and price', async () => {
  const { fields } = await showTile(cushion);
  const name = fields?.name ?? '';
  const button = screen.getByRole('button', { name, includeHiddenElements: false });
  fireEvent.press(within(button).getByText(/^AED/));
  expect(push).toHaveBeenCalledWith('PDP', expect.objectContaining({ productId: cushion }));
});

test('pressing the button twice adds only one item to the quantity in the cart', async () => {
  await addToCartCustomer({ items: [{ sku: cushion, qty: 2 }] });
  const product = await showTile(cushion);
  press(/add to cart/i);
  press(/add to cart/i);
  await waitFor(() =>
    expect(openSheet.mock.calls).toMatchObject([['addToCart', { name: product.fields?.name }]]),
  );
  expect(getCartLines()).toEqual([[cushion, 3]]);
});

test.each([
  ['combo', skuOf('bed', 'oatmeal'), 'COMBO_SCREEN', { comboData: { name: 'Layla Bedroom Set' } }],
  ['buy one, get one', skuOf('towel-set', 'white'), 'BOGO_SCREEN', { bogoSetId: 'towels-1-1' }],
])('an incomplete offer opens its own screen: %s', async (_offer, sku, route, params) => {
  await showTile(sku);
  press(/add to cart/i);
  await waitFor(() => expect(navigate.mock.calls).toMatchObject([[route, params]]));
  expect(openSheet).not.toHaveBeenCalled();
});

test('the add-to-cart sheet shows a mandatory service that was added automatically', async () => {
  const sku = skuOf('bunk-bed', 'oak');
  await showTile(sku);
  press(/add to cart/i);
  await waitFor(() => expect(openSheet.mock.calls).toMatchObject([['addToCart', { sku }]]));
  expect(store.getState().cart.cartData.optionsTotal).toBeGreaterThan(0);
});

test('a completed offer opens the add-to-cart sheet instead of the offer screen', async () => {
  await addToCartCustomer({ items: [{ sku: skuOf('towel-set', 'sage'), qty: 1 }] });
  await showTile(skuOf('towel-set', 'white'));
  press(/add to cart/i);
  await waitFor(() => expect(openSheet).toHaveBeenCalledWith('addToCart', expect.anything()));
  expect(navigate).not.toHaveBeenCalled();
});

test('a rejected product shows an error, and the button can be pressed again', async () => {
  const show = jest.spyOn(toast, 'show');
  const onAdded = jest.fn();
  await showTile(cushion, { onAdded });
  deductStock(backend.shop, cushion, 'ae', stockOf(backend.shop, cushion, 'ae'));
  press(/add to cart/i);
  await waitFor(() =>
    expect(show).toHaveBeenCalledWith(
      expect.objectContaining({ props: expect.objectContaining({ success: false }) }),
    ),
  );
  expect(openSheet).not.toHaveBeenCalled();
  expect(onAdded).not.toHaveBeenCalled();
  expect(await screen.findByText('ADD TO CART')).toBeTruthy();
});

test('a tile inside the add-to-cart sheet doesn’t open a second sheet', async () => {
  await showTile(cushion, { addedMessage: 'Added' });
  press(/add to cart/i);
  await waitFor(() => expect(getCartLines()).toEqual([[cushion, 1]]));
  expect(openSheet).not.toHaveBeenCalled();
});

test.each([
  ['a mattress, to choose its size', skuOf('mattress', 'white', 2), /add to cart/i, true, 1],
  ['tiles, to enter their area', skuOf('tile', 'slate'), /view details/i, false, 1],
  ['a set, to choose its items', '70100', /add to cart/i, true, 0],
  ['a gift card, to choose its amount', skuOf('gift-card', 'gold'), /buy now/i, true, 0],
])('the button opens the page of %s', async (_what, sku, button, hasWishlistButton, clicks) => {
  const onOpened = jest.fn();
  const product = await showTile(sku, { onOpened });
  expect(Boolean(screen.queryByLabelText(/^Add to wishlist/))).toBe(hasWishlistButton);
  press(button);
  expect(push).toHaveBeenCalledWith('PDP', { productId: sku, productDetail: product });
  expect(onOpened).toHaveBeenCalledTimes(clicks);
  expect(getCartLines()).toBeUndefined();
});

describe('the wishlist button', () => {
  const isSaved = () => Boolean(screen.queryByLabelText(/^Remove from wishlist/));

  test('updates immediately, then matches the wishlist', async () => {
    store.dispatch(setUserToken(token()));
    await showTile(cushion);
    press(/add to wishlist/i);
    expect(isSaved()).toBe(true);
    await waitFor(() => expect(store.getState().wishlist.wishlistSkuList).toEqual([cushion]));

    await act(() => removeSingleProductFromWishlist(cushion));
    expect(isSaved()).toBe(false);

    backend.faults.set({ service: 'customer', kind: 'refuse', message: 'Not now', times: 1 });
    press(/add to wishlist/i);
    expect(isSaved()).toBe(true);
    await waitFor(() => expect(isSaved()).toBe(false));
  });

  test('saves the product once a guest has signed in', async () => {
    await showTile(cushion);
    press(/add to wishlist/i);
    expect(isSaved()).toBe(false);

    const [sheet, { afterSignIn }] = openSheet.mock.calls[0] as [
      'signIn',
      Sheets['signIn'] & object,
    ];
    expect(sheet).toBe('signIn');
    store.dispatch(setUserToken(token()));
    act(() => afterSignIn?.({ token: token() }));
    await waitFor(() => expect(store.getState().wishlist.wishlistSkuList).toEqual([cushion]));
    expect(isSaved()).toBe(true);
  });
});
