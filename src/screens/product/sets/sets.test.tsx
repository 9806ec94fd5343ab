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

/** The catalogue may return quantities as text. */
const withTextQuantities = <Data,>(data: Data): Data =>
  JSON.parse(JSON.stringify(data), (key, value) => (key === 'qty' ? String(value) : value));

/** Renders a section for a product with its first service selected. */
async function open(section: ReactElement, id = sofa) {
  const response = await getProductDetailForMobile({ id, country: 'ae', language: 'en' });
  const data = withTextQuantities(response.data);
  const services = data?.installationOptions?.slice(0, 1) ?? [];
  const options = services.flatMap(({ sku }) => sku ?? []);
  const createPage = (product: ProductDetail) => (
    <ProductPageContext
      value={{ product, services, options } as Partial<ProductPage> as ProductPage}
    >
      {section}
    </ProductPageContext>
  );
  const product = data as ProductDetail;
  renderWithProviders(createPage(product));
  return {
    setPrice: (specialPrice: number) =>
      screen.rerender(createPage({ ...product, selectedPrice: { specialPrice } } as ProductDetail)),
  };
}

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
const getCartLines = () => store.getState().cart.cartData.items?.map(({ sku, qty }) => [sku, qty]);

test('a set is added to the existing quantities, and items that fail are reported', async () => {
  await addToCartCustomer({ items: [{ sku: table, qty: 2 }] });
  await open(<BuyTogether name={BUY_TOGETHER} />);
  // Sold out after the page has loaded.
  deductStock(shop, lamp, 'ae', stockOf(shop, lamp, 'ae'));

  const show = jest.spyOn(toast, 'show');
  press('I WANT THIS SET');
  await waitFor(() => expect(openSheet).toHaveBeenCalledTimes(1));
  expect(openSheet).toHaveBeenCalledWith('addToCart', expect.objectContaining({ name: undefined }));
  expect(getCartLines()).toEqual([
    [table, 3],
    [sofa, 1],
  ]);
  const message = expect.stringMatching(/^Couldn’t be added to your cart: .*Lamp/);
  const props = { message, success: false };
  expect(show).toHaveBeenLastCalledWith(expect.objectContaining({ props }));
});

test.each([
  ['an empty cart', 0],
  ['a cart with the desk, but without its assembly', 2],
])('the displayed total of a set is what it adds to %s', async (_cart, quantityInCart) => {
  const getCart = () => store.getState().cart.cartData;
  const getTotal = () => (getCart().subTotal ?? 0) + (getCart().optionsTotal ?? 0);
  if (quantityInCart) await addToCartCustomer({ items: [{ sku: desk, qty: quantityInCart }] });
  const previousTotal = getTotal();
  await open(<BuyTogether name={BUY_TOGETHER} />, desk);
  const total = screen.getAllByText(/^AED/).at(-1)?.props.children as string;
  press('I WANT THIS SET');
  await waitFor(() => expect(openSheet).toHaveBeenCalled());
  expect(getTotal() - previousTotal).toBe(Number(total.replace(/[^\d.]/g, '')));
});

test('deselected items don’t count towards the price of a set', async () => {
  await open(<BuyTogether name={BUY_TOGETHER} />);
  screen.getByText('AED\u00a02,795');
  fireEvent.press(screen.getByRole('checkbox', { name: /Alba/ }));
  screen.getByText('AED\u00a0955');
  for (const name of [/Table/, /Lamp/]) fireEvent.press(screen.getByRole('checkbox', { name }));
  expect(screen.queryByRole('button', { name: 'I WANT THIS SET' })).toBeNull();
});

test('a collection can be shown as a set', async () => {
  await open(<BuyTogether name={BUY_FAMILY} />);
  screen.getByText('Complete set at');
  screen.getByRole('checkbox', { name: 'Noor Accent Armchair, Teal' });
});

test('a collection adds the selected variants to the cart', async () => {
  await open(<Collection />);
  press('ADD: Noor Accent Armchair, Teal');
  press('Colour: Teal, Noor Accent Armchair, Teal');
  fireEvent.press(screen.getByRole('radio', { name: 'Rust' }));
  await screen.findByText('Noor Accent Armchair, Rust');

  press('ADD 2 ITEMS TO THE CART');
  await waitFor(() => expect(openSheet).toHaveBeenCalled());
  expect(getCartLines()).toEqual([
    [sofa, 1],
    [armchair('rust'), 1],
  ]);
});

test('a collection keeps its quantities but not its prices when the product is refetched', async () => {
  const { setPrice } = await open(<Collection />);
  press('Increase quantity: Alba 3-Seater Fabric Sofa, Teal');
  setPrice(1500);
  screen.getByText(/3,000/);
});
