import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { type Navigator, registerNavigator } from '#/core/routes';
import { registerSheetHost } from '#/core/sheets';
import { store } from '#/core/store';
import { setUserToken } from '#/core/store/auth';
import { toast } from '#/platform/toast';
import { addMultipleProductToWishlist } from '#/services/wishlist';

import { skuOf } from '../../../../backend/data/products';
import { allProducts, stockOf, deductStock } from '../../../../backend/shop/catalogue';
import { endSessions, findCustomer } from '../../../../backend/shop/customers';
import { signIn, testBackend } from '../../../../backend/testing';
import { scanForWishlist } from './scanForWishlist';
import { WishListScreen } from './WishListScreen';

const { shop, faults } = testBackend();
const [cushion, sofa] = [skuOf('cushion', 'teal'), skuOf('sofa', 'sand')];
const push = jest.fn();
registerNavigator({ push } as unknown as Navigator);
const showToast = jest.spyOn(toast, 'show');
const getLastToast = () =>
  showToast.mock.lastCall?.[0] as { props: { message: string; success: boolean } };
const getSavedSkus = () => store.getState().wishlist.wishlistSkuList;

const open = () =>
  renderWithProviders(
    <NavigationContainer>
      <WishListScreen />
    </NavigationContainer>,
  );
const press = async (name: string | RegExp) =>
  fireEvent.press(await screen.findByRole('button', { name }));

beforeEach(() => void store.dispatch(setUserToken(signIn(shop, 'noor@example.com'))));

test('"Move all to cart" keeps sold-out products in the wishlist and reports how many were moved', async () => {
  await addMultipleProductToWishlist([{ _id: cushion }, { _id: sofa }]);
  deductStock(shop, sofa, 'ae', stockOf(shop, sofa, 'ae'));
  open();
  await press('MOVE ALL TO CART');
  await waitFor(() => expect(getSavedSkus()).toEqual([sofa]));
  await waitFor(() =>
    expect(getLastToast().props.message).toBe('1 of 2 products moved to your cart'),
  );

  await press(/^MOVE TO CART/);
  await waitFor(() => expect(getLastToast().props.message).toContain('out of stock'));
  expect(getSavedSkus()).toEqual([sofa]);
  await press(/^Remove/);
  await waitFor(() => expect(screen.getByText('Your wishlist is empty')).toBeTruthy());
});

test('mattresses move to the cart, except for made-to-measure ones without a size', async () => {
  const mattresses = allProducts(shop).filter(({ kind }) => kind === 'mattress');
  const madeToMeasure = mattresses.find(({ cutToSize }) => cutToSize)!.sku;
  const standard = mattresses.find(({ sku, cutToSize }) => !cutToSize && stockOf(shop, sku, 'ae'))!;
  await addMultipleProductToWishlist([{ _id: standard.sku }, { _id: madeToMeasure }]);
  open();
  await press('MOVE ALL TO CART');
  await waitFor(() => expect(getSavedSkus()).toEqual([madeToMeasure]));
  expect(store.getState().cart.cartData.items).toMatchObject([{ sku: standard.sku, qty: 1 }]);

  await press(/^MOVE TO CART/);
  await waitFor(() => expect(getLastToast().props.message).toContain('choose a size'));
  expect(getSavedSkus()).toEqual([madeToMeasure]);
});

test('a wishlist that fails to load can be retried, and isn’t shown as empty', async () => {
  faults.set({ service: 'customer', kind: 'down' });
  open();
  await screen.findByRole('button', { name: 'Try again' });
  expect(screen.queryByText('Your wishlist is empty')).toBeNull();
  faults.clear();
  await press('Try again');
  await screen.findByRole('button', { name: 'CONTINUE SHOPPING' });
});

test('an expired session shows a sign-in prompt instead of an empty wishlist', async () => {
  await addMultipleProductToWishlist([{ _id: cushion }]);
  endSessions(shop, findCustomer(shop, 'noor@example.com')!);
  open();
  expect(await screen.findByText('Sign in to continue')).toBeTruthy();
  expect(screen.queryByText('Your wishlist is empty')).toBeNull();
});

test('a scanned product is reported as saved only if the request succeeds', async () => {
  const showSheet = jest.fn();
  registerSheetHost(showSheet);
  scanForWishlist();
  const [name, { onScan }] = showSheet.mock.lastCall ?? [];
  expect(name).toBe('scan');

  faults.set({ service: 'customer', kind: 'refuse', message: 'Not now', times: 1 });
  expect(await onScan(cushion)).toBe(false);
  expect(getLastToast().props.success).toBe(false);
  expect(await onScan(cushion)).toBe(true);
  expect(getSavedSkus()).toEqual([cushion]);
});
