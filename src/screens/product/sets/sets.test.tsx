import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';

import { renderWithProviders } from '#/components/testing';
import { BUY_FAMILY, BUY_TOGETHER } from '#/core/constants/componentKeys';
import type { ProductDetail } from '#/core/records/catalogue';
import { registerSheetHost } from '#/core/sheets';
import { store } from '#/core/store';
import { setCartData } from '#/core/store/checkout';
import { toast } from '#/platform/toast';
import { addToCartCustomer } from '#/services/cart';
import { getProductDetailForMobile } from '#/services/catalogue';

import { skuOf } from '../../../../backend/data/products';
import { stockOf, deductStock } from '../../../../backend/shop/catalogue';
import { testBackend } from '../../../../backend/testing';
import { type ProductPage, ProductPageContext } from '../page';
import { BuyTogether } from './BuyTogether';
import { Collection } from './Collection';

const { shop } = testBackend();
const openSheet = jest.fn();
registerSheetHost(openSheet);

const sofa = skuOf('sofa', 'teal');
const armchair = (colour: string) => skuOf('armchair', colour);
const desk = skuOf('desk', 'oak');
const [table, lamp] = [skuOf('coffee-table', 'oak'), skuOf('floor-lamp', 'brass')];

beforeEach(() => {
  store.dispatch(setCartData(null));
  openSheet.mockClear();
});

/** Draws a section of the sofa's page, or another's with its first service chosen. */
async function open(section: ReactElement, id = sofa) {
  const { data } = await getProductDetailForMobile({ id, country: 'ae', language: 'en' });
  const services = data?.installationOptions?.slice(0, 1) ?? [];
  const options = services.flatMap(({ sku }) => sku ?? []);
  const page = { product: data as ProductDetail, services, options } as Partial<ProductPage>;
  renderWithProviders(
    <ProductPageContext value={page as ProductPage}>{section}</ProductPageContext>,
  );
}

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
const lines = () => store.getState().cart.cartData.items?.map(({ sku, qty }) => [sku, qty]);

test('a set comes on top of what the cart holds, and the shopper hears what the cart refused', async () => {
  await addToCartCustomer({ items: [{ sku: table, qty: 2 }] });
  await open(<BuyTogether name={BUY_TOGETHER} />);
  // Sold since the page was loaded.
  deductStock(shop, lamp, 'ae', stockOf(shop, lamp, 'ae'));

  const show = jest.spyOn(toast, 'show');
  press('I WANT THIS SET');
  await waitFor(() => expect(openSheet).toHaveBeenCalledTimes(1));
  expect(openSheet).toHaveBeenCalledWith('addToCart', expect.objectContaining({ name: undefined }));
  expect(lines()).toEqual([
    [table, 3],
    [sofa, 1],
  ]);
  const message = expect.stringMatching(/^Couldn’t be added to your cart: .*Lamp/);
  const props = { message, success: false };
  expect(show).toHaveBeenLastCalledWith(expect.objectContaining({ props }));
});

test.each([
  ['an empty cart', 0],
  ['a cart that holds the desk without its assembly', 2],
])('the total beside the button is what a press adds to %s', async (_cart, held) => {
  const cost = () => store.getState().cart.cartData;
  const spent = () => (cost().subTotal ?? 0) + (cost().optionsTotal ?? 0);
  if (held) await addToCartCustomer({ items: [{ sku: desk, qty: held }] });
  const before = spent();
  await open(<BuyTogether name={BUY_TOGETHER} />, desk);
  const total = screen.getAllByText(/^AED/).at(-1)?.props.children as string;
  press('I WANT THIS SET');
  await waitFor(() => expect(openSheet).toHaveBeenCalled());
  expect(spent() - before).toBe(Number(total.replace(/[^\d.]/g, '')));
});

test('what is left out of a set costs nothing', async () => {
  await open(<BuyTogether name={BUY_TOGETHER} />);
  screen.getByText('AED\u00a02,795');
  fireEvent.press(screen.getByRole('checkbox', { name: /Alba/ }));
  screen.getByText('AED\u00a0955');
  for (const name of [/Table/, /Lamp/]) fireEvent.press(screen.getByRole('checkbox', { name }));
  expect(screen.queryByRole('button', { name: 'I WANT THIS SET' })).toBeNull();
});

test('a collection can be offered as a set', async () => {
  await open(<BuyTogether name={BUY_FAMILY} />);
  screen.getByText('Complete set at');
  screen.getByRole('checkbox', { name: 'Noor Accent Armchair, Teal' });
});

test('a collection brings what is shown on its cards into the cart', async () => {
  await open(<Collection />);
  press('ADD: Noor Accent Armchair, Teal');
  press('Colour: Teal, Noor Accent Armchair, Teal');
  fireEvent.press(screen.getByRole('radio', { name: 'Rust' }));
  await screen.findByText('Noor Accent Armchair, Rust');

  press('ADD 2 ITEMS TO THE CART');
  await waitFor(() => expect(openSheet).toHaveBeenCalled());
  expect(lines()).toEqual([
    [sofa, 1],
    [armchair('rust'), 1],
  ]);
});
