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
const mattress = allProducts(shop).find(({ cutToSize }) => cutToSize === 'mattress')?.sku ?? '';
const push = jest.fn();
registerNavigator({ push } as unknown as Navigator);
const said = jest.spyOn(toast, 'show');
const lastSaid = () => said.mock.lastCall?.[0] as { props: { message: string; success: boolean } };
const saved = () => store.getState().wishlist.wishlistSkuList;

const open = () =>
  renderWithProviders(
    <NavigationContainer>
      <WishListScreen />
    </NavigationContainer>,
  );
const press = async (name: string | RegExp) =>
  fireEvent.press(await screen.findByRole('button', { name }));

beforeEach(() => void store.dispatch(setUserToken(signIn(shop, 'noor@example.com'))));

test('what is sold out stays on the list, and the shopper hears how many went', async () => {
  await addMultipleProductToWishlist([{ _id: cushion }, { _id: sofa }]);
  deductStock(shop, sofa, 'ae', stockOf(shop, sofa, 'ae'));
  open();
  await press('MOVE ALL TO CART');
  await waitFor(() => expect(saved()).toEqual([sofa]));
  await waitFor(() => expect(lastSaid().props.message).toBe('1 of 2 products moved to your cart'));

  await press(/^MOVE TO CART/);
  await waitFor(() => expect(lastSaid().props.message).toContain('out of stock'));
  expect(saved()).toEqual([sofa]);
  await press(/^Remove/);
  await waitFor(() => expect(screen.getByText('Your wishlist is empty')).toBeTruthy());
});

test('what is made to measure is chosen on its page, and never goes with the others', async () => {
  await addMultipleProductToWishlist([{ _id: cushion }, { _id: mattress }]);
  open();
  await press('MOVE ALL TO CART');
  await waitFor(() => expect(saved()).toEqual([mattress]));
  await waitFor(() =>
    expect(lastSaid().props.message).toMatch(/options on the product page first: Serene/),
  );
  await press(/^MOVE TO CART/);
  await waitFor(() => expect(push).toHaveBeenCalledWith('PDP', { productId: mattress }));
  expect(saved()).toEqual([mattress]);
});

test('what is in the cart, but could not leave the list, is told', async () => {
  await addMultipleProductToWishlist([{ _id: cushion }]);
  open();
  faults.set({ service: 'customer', operation: 'deleteWishlist', kind: 'down' });
  await press(/^MOVE TO CART/);
  await waitFor(() => expect(lastSaid().props.message).toContain('still in your wishlist'));
});

test('a wishlist that did not come is not an empty one', async () => {
  faults.set({ service: 'customer', kind: 'down' });
  open();
  await screen.findByRole('button', { name: 'Try again' });
  expect(screen.queryByText('Your wishlist is empty')).toBeNull();
  faults.clear();
  await press('Try again');
  await screen.findByRole('button', { name: 'CONTINUE SHOPPING' });
});

test('the wishlist of a customer whose session has ended is not an empty one', async () => {
  await addMultipleProductToWishlist([{ _id: cushion }]);
  endSessions(shop, findCustomer(shop, 'noor@example.com')!);
  open();
  expect(await screen.findByText(/Sign in again to see your wishlist/)).toBeTruthy();
  expect(screen.queryByText('Your wishlist is empty')).toBeNull();
});

test('a scanned product counts as saved only once it is', async () => {
  const showSheet = jest.fn();
  registerSheetHost(showSheet);
  scanForWishlist();
  const [name, { onScan }] = showSheet.mock.lastCall ?? [];
  expect(name).toBe('scan');

  faults.set({ service: 'customer', kind: 'refuse', message: 'Not now', times: 1 });
  expect(await onScan(cushion)).toBe(false);
  expect(lastSaid().props.success).toBe(false);
  expect(await onScan(cushion)).toBe(true);
  expect(saved()).toEqual([cushion]);
});
