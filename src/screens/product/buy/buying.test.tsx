import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderScreen } from '#/components/testing';
import {
  CUSTOMIZE_MATTRESS,
  PDP_MORE_OPTIONS,
  PDP_MORE_OPTIONS_2,
  PDP_PRICE_AND_QUANTITY,
} from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { type Navigator, registerNavigator } from '#/core/routes';
import { store } from '#/core/store';
import { setCartData } from '#/core/store/checkout';
import { setMattressDimensions } from '#/core/store/pdp';
import { setScreenSettings } from '#/core/store/screen';
import { toast } from '#/platform/toast';

import { products, skuOf } from '../../../../backend/data/products';
import { testBackend } from '../../../../backend/testing';
import { PdpScreen } from '../PdpScreen';

testBackend();
const navigate = jest.fn();
registerNavigator({ navigate } as unknown as Navigator);

/** Of the page's sections those that choose and tell the price. */
const sections = [PDP_PRICE_AND_QUANTITY, PDP_MORE_OPTIONS, PDP_MORE_OPTIONS_2, CUSTOMIZE_MATTRESS];
const componentsCollection = {
  items: sections.map((componentName) => ({ componentName, componentData: {}, config: {} })),
};
const items = [{ screenName: SCREEN_NAME_PDP, componentsCollection }];

beforeEach(() => {
  store.dispatch(setCartData(null));
  store.dispatch(setScreenSettings({ screensCollection: { items } }));
});

async function open(productId: string) {
  renderScreen('PDP', PdpScreen, { productId });
  await screen.findByText(`Item code: ${productId}`);
}

const button = (name: string) => screen.getByRole('button', { name });
const press = (name: string) => fireEvent.press(button(name));
const lines = () => store.getState().cart.cartData.items?.map(({ sku, qty }) => [sku, qty]);

test('the bar follows the cart: it adds, brings up to date and leads there', async () => {
  const armchair = skuOf('armchair', 'rust');
  const show = jest.spyOn(toast, 'show');
  await open(armchair);
  expect(screen.getByText('5 left')).toBeTruthy();
  expect(button('Decrease quantity')).toBeDisabled();

  for (let count = 1; count < 5; count++) press('Increase quantity');
  expect(show).not.toHaveBeenCalled();
  press('Increase quantity');
  expect(show).toHaveBeenCalledWith(
    expect.objectContaining({ text1: 'Requested quantity not available' }),
  );

  press('ADD TO CART');
  await screen.findByText('GO TO CART');
  expect(lines()).toEqual([[armchair, 5]]);

  press('Decrease quantity');
  press('UPDATE CART');
  await screen.findByText('GO TO CART');
  expect(lines()).toEqual([[armchair, 4]]);

  // What is pressed while the cart is asked counts too.
  press('Decrease quantity');
  press('UPDATE CART');
  press('Decrease quantity');
  await waitFor(() => expect(lines()).toEqual([[armchair, 3]]));
  press('UPDATE CART');
  await screen.findByText('GO TO CART');
  expect(lines()).toEqual([[armchair, 2]]);

  press('GO TO CART');
  expect(navigate).toHaveBeenCalledWith('My Cart');
});

test('what is sold out can be looked at, and neither bought nor chosen', async () => {
  await open(skuOf('sofa', 'blush'));
  expect(screen.getByText('Out of stock')).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Increase quantity' })).toBeNull();
  expect(button('ADD TO CART')).toBeDisabled();
  expect(screen.getByRole('radio', { name: 'Blush' })).toBeDisabled();
  expect(screen.getByRole('radio', { name: 'Teal' })).toBeEnabled();
});

test('a mattress of the shopper’s own measures is added again and again, once it can be made', async () => {
  const made = products.find(({ kind, cutToSize }) => kind === 'mattress' && cutToSize);
  if (!made) throw new Error('The shop makes no mattresses');
  const type = (width: string, length: string) =>
    act(
      () =>
        void store.dispatch(
          setMattressDimensions({ width, length, uom: 'cm-sqm', addToCartbuttonStatus: true }),
        ),
    );
  await open(made.sku);
  expect(screen.queryByRole('button', { name: 'Increase quantity' })).toBeNull();
  expect(screen.queryByText(/Mattress size/)).toBeNull();

  for (const [width, length] of [
    ['', ''],
    ['150', '.'],
    ['49', '200'],
  ] as const) {
    type(width, length);
    expect(button('ADD TO CART')).toBeDisabled();
  }
  type('150', '200');
  press('ADD TO CART');
  await waitFor(() =>
    expect(store.getState().cart.cartData.items).toMatchObject([
      { sku: made.sku, qty: 1, length: 200, width: 150 },
    ]),
  );
  await waitFor(() => expect(button('ADD TO CART')).toBeEnabled());
});
