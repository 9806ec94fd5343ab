import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderScreen } from '#/components/testing';
import { ORDER_PAYMENTS } from '#/core/constants/storageKeys';
import type { CartOutput } from '#/core/records/cart';
import { registerSheetHost } from '#/core/sheets';
import { store } from '#/core/store';
import { setGuestToken, setLogout, setUserToken } from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';
import { toast } from '#/platform/toast';
import { addToCartCustomer, viewCart } from '#/services/cart';
import { getScreensAndSettings } from '#/services/content';

import { skuOf } from '../../../backend/data/products';
import { stockOf, deductStock } from '../../../backend/shop/catalogue';
import { testBackend } from '../../../backend/testing';
import { changeQuantity } from './lines/changeLine';
import { MyCartScreen } from './MyCartScreen';

const { shop, faults } = testBackend();

const openCart = () => renderScreen('My Cart', MyCartScreen);

const cushion = skuOf('cushion', 'teal');
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
const quantities = () => store.getState().cart.cartData.items?.map(({ qty }) => qty);

beforeEach(async () => {
  store.dispatch(setLogout());
  store.dispatch(setCartData(null));
  await getScreensAndSettings({ country: 'ae', language: 'en' });
});

test.each(['down', 'refuse'] as const)(
  'a cart that fails to load can be retried, and isn’t displayed as empty: %s',
  async (kind) => {
    await addToCartCustomer({ items: [{ sku: cushion, qty: 1 }] });
    store.dispatch(setCartData(null));
    faults.set({ service: 'cart', kind });
    openCart();
    const retry = await screen.findByRole('button', { name: 'Try again' });
    expect(screen.queryByText('Your cart is empty')).toBeNull();

    faults.clear();
    fireEvent.press(retry);
    await screen.findByText('My Cart (1)');
  },
);

test('a cart that has expired is displayed as empty', async () => {
  store.dispatch(setGuestToken('long-gone'));
  openCart();
  await screen.findByText('Your cart is empty');
  expect(store.getState().auth.guestToken).toBeFalsy();
});

test('the empty cart opens if the device can’t read the last payments', async () => {
  const read = jest.spyOn(ORDER_PAYMENTS, 'get').mockRejectedValue(new Error('Keystore failed'));
  openCart();
  await screen.findByText('Your cart is empty');
  read.mockRestore();
});

test('an expired session prompts the customer to sign in, instead of showing an empty cart', async () => {
  store.dispatch(setUserToken('expired'));
  openCart();
  await screen.findByText('Sign in to continue');
  expect(screen.queryByText('Your cart is empty')).toBeNull();
  const openSheet = jest.fn();
  registerSheetHost(openSheet);
  press('Sign in');
  expect(openSheet).toHaveBeenCalledWith('signIn');
});

test('the quantity increases one at a time, up to the available stock', async () => {
  const show = jest.spyOn(toast, 'show');
  const stock = stockOf(shop, cushion, 'ae');
  deductStock(shop, cushion, 'ae', stock - 2);
  await addToCartCustomer({ items: [{ sku: cushion, qty: 1 }] });
  openCart();
  press(/^Increase quantity/);
  press(/^Increase quantity/);
  await waitFor(() => expect(quantities()).toEqual([2]));

  await waitFor(() => expect(screen.queryByLabelText('Loading')).toBeNull());
  press(/^Increase quantity/);
  expect(show).toHaveBeenCalledWith(expect.objectContaining({ text1: 'No more in stock' }));
  press(/^Decrease quantity/);
  await waitFor(() => expect(quantities()).toEqual([1]));
});

test('the quantity of an item doesn’t depend on a gift of the same product', async () => {
  await addToCartCustomer({ items: [{ sku: cushion, qty: 3 }] });
  const { cartData } = store.getState().cart;
  const line = cartData.items![0]!;
  const items = [{ ...line, _id: 'gift', qty: 1 }, line];
  store.dispatch(setCartData({ ...cartData, items } as CartOutput));
  await changeQuantity(line, 1);
  expect(quantities()).toEqual([4]);
});

test('sold-out items have to be removed before checkout', async () => {
  const lamp = skuOf('table-lamp', 'sage');
  await addToCartCustomer({
    items: [
      { sku: cushion, qty: 1 },
      { sku: lamp, qty: 1 },
    ],
  });
  openCart();
  const checkout = () => screen.getByRole('button', { name: 'CHECKOUT' });
  await waitFor(() => expect(checkout()).toBeEnabled());

  deductStock(shop, lamp, 'ae', stockOf(shop, lamp, 'ae'));
  await act(async () => void (await addToCartCustomer({ items: [{ sku: cushion, qty: 2 }] })));
  expect(checkout()).toBeDisabled();
  screen.getByText(/remove .*from your cart/);

  fireEvent.press(screen.getAllByRole('button', { name: /^Remove/ })[1]!);
  await waitFor(() => expect(checkout()).toBeEnabled());
});

test('a guest who moves an item to the wishlist signs in without continuing to checkout', async () => {
  const openSheet = jest.fn();
  registerSheetHost(openSheet);
  await addToCartCustomer({ items: [{ sku: cushion, qty: 1 }] });
  openCart();
  await act(viewCart);
  press('Move to Wishlist');
  expect(openSheet).toHaveBeenCalledWith('signIn', { afterSignIn: expect.any(Function) });
});
