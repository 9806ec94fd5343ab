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
import { addToCartCustomer } from '#/services/cart';

import { products, skuOf } from '../../../../backend/data/products';
import { testBackend } from '../../../../backend/testing';
import { PdpScreen } from '../PdpScreen';

testBackend();
const navigate = jest.fn();
registerNavigator({ navigate } as unknown as Navigator);

/** Only the sections with the price and the options. */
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

const getButton = (name: string) => screen.getByRole('button', { name });
const press = (name: string) => fireEvent.press(getButton(name));
const getCartLines = () => store.getState().cart.cartData.items?.map(({ sku, qty }) => [sku, qty]);

test('the bar adds the product, then updates its quantity, then opens the cart', async () => {
  const armchair = skuOf('armchair', 'rust');
  const show = jest.spyOn(toast, 'show');
  await open(armchair);
  expect(screen.getByText('5 left')).toBeTruthy();
  expect(getButton('Decrease quantity')).toBeDisabled();

  for (let count = 1; count < 5; count++) press('Increase quantity');
  expect(show).not.toHaveBeenCalled();
  press('Increase quantity');
  expect(show).toHaveBeenCalledWith(
    expect.objectContaining({ text1: 'Requested quantity not available' }),
  );

  press('ADD TO CART');
  await screen.findByText('GO TO CART');
  expect(getCartLines()).toEqual([[armchair, 5]]);

  press('Decrease quantity');
  press('UPDATE CART');
  await screen.findByText('GO TO CART');
  expect(getCartLines()).toEqual([[armchair, 4]]);

  // Changes while the request is in flight count too.
  press('Decrease quantity');
  press('UPDATE CART');
  press('Decrease quantity');
  await waitFor(() => expect(getCartLines()).toEqual([[armchair, 3]]));
  press('UPDATE CART');
  await screen.findByText('GO TO CART');
  expect(getCartLines()).toEqual([[armchair, 2]]);

  press('GO TO CART');
  expect(navigate).toHaveBeenCalledWith('My Cart');
  await addToCartCustomer({ items: [{ sku: armchair, qty: 4 }] });
  await screen.findByText('4');
  screen.getByText('GO TO CART');
});

test('a sold-out product can be viewed, but not added or selected as a variant', async () => {
  await open(skuOf('sofa', 'blush'));
  expect(screen.getByText('Out of stock')).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Increase quantity' })).toBeNull();
  expect(getButton('ADD TO CART')).toBeDisabled();
  expect(screen.getByRole('radio', { name: 'Blush' })).toBeDisabled();
  expect(screen.getByRole('radio', { name: 'Teal' })).toBeEnabled();
});

test('a custom mattress can be added once its size is valid, and then again', async () => {
  const customMattress = products.find(({ kind, cutToSize }) => kind === 'mattress' && cutToSize);
  if (!customMattress) throw new Error('No custom mattress in the catalogue');
  const enterSize = (width: string, length: string) =>
    act(
      () =>
        void store.dispatch(
          setMattressDimensions({ width, length, uom: 'cm-sqm', addToCartbuttonStatus: true }),
        ),
    );
  await open(customMattress.sku);
  expect(screen.queryByRole('button', { name: 'Increase quantity' })).toBeNull();
  expect(screen.queryByText(/Mattress size/)).toBeNull();

  for (const [width, length] of [
    ['', ''],
    ['150', '.'],
    ['49', '200'],
  ] as const) {
    enterSize(width, length);
    expect(getButton('ADD TO CART')).toBeDisabled();
  }
  enterSize('150', '200');
  press('ADD TO CART');
  await waitFor(() =>
    expect(store.getState().cart.cartData.items).toMatchObject([
      { sku: customMattress.sku, qty: 1, length: 200, width: 150 },
    ]),
  );
  await waitFor(() => expect(getButton('ADD TO CART')).toBeEnabled());
});
