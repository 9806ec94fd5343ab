import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderScreen } from '#/components/testing';
import { renderCartData } from '#/core/cart';
import { type Navigator, registerNavigator } from '#/core/routes';
import { store } from '#/core/store';
import { toast } from '#/platform/toast';
import { addToCartCustomer } from '#/services/cart';
import { getScreensAndSettings } from '#/services/content';

import { skuOf } from '../../../../backend/data/products';
import { stockOf, deductStock } from '../../../../backend/shop/catalogue';
import { testBackend } from '../../../../backend/testing';
import { BogoScreen } from '../bogo/BogoScreen';
import { ComboScreen } from './ComboScreen';

const { shop, faults } = testBackend();
const goBack = jest.fn();

const openOffer = (component: () => React.ReactNode, params: object) =>
  renderScreen('Offer', component, params);
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const getQuantities = () =>
  Object.fromEntries(
    (store.getState().cart.cartData.items ?? []).map((line) => [line.sku, line.qty]),
  );

const bed = skuOf('bed', 'oatmeal');
const tables = skuOf('bedside-table', 'oak');
const chest = skuOf('chest-of-drawers', 'oak');
const towel = skuOf('towel-set', 'white');

beforeEach(async () => {
  jest.clearAllMocks();
  registerNavigator({ goBack } as unknown as Navigator);
  await getScreensAndSettings({ country: 'ae', language: 'en' });
});

async function openCombo() {
  await addToCartCustomer({ items: [{ sku: bed, qty: 2 }] });
  const { items } = store.getState().cart.cartData;
  const [comboData] = Object.values(renderCartData(items).combo ?? {});
  openOffer(ComboScreen, { comboData });
  await screen.findByText('Ridge Chest of Drawers, Oak');
}

test('a combo adds its missing items, and only retries those that were rejected', async () => {
  const show = jest.spyOn(toast, 'show');
  await openCombo();
  faults.set({ service: 'cart', operation: 'addToCart', kind: 'refuse', times: 1 });
  press('ADD YOUR COMBO');
  await waitFor(() => expect(getQuantities()).toEqual({ [bed]: 2, [chest]: 1 }));
  await waitFor(() =>
    expect(show).toHaveBeenCalledWith(
      expect.objectContaining({
        props: {
          message: 'Couldn’t be added to your cart: Layla Bedside Table, Oak',
          success: false,
        },
      }),
    ),
  );
  expect(goBack).not.toHaveBeenCalled();

  press('ADD YOUR COMBO');
  await waitFor(() => expect(goBack).toHaveBeenCalled());
  expect(getQuantities()).toEqual({ [bed]: 2, [chest]: 1, [tables]: 2 });
});

test('a combo with a sold-out item can’t be added', async () => {
  deductStock(shop, chest, 'ae', stockOf(shop, chest, 'ae'));
  await openCombo();
  expect(screen.getByRole('button', { name: 'ADD YOUR COMBO' })).toBeDisabled();
  screen.getByText(/due to high demand/);
});

test('an offer shows its free items until one is in the cart, and closes once it has no lines left', async () => {
  await addToCartCustomer({ items: [{ sku: towel, qty: 1 }] });
  openOffer(BogoScreen, { bogoSetId: 'towels-1-1' });
  await screen.findByText('1 in your cart');
  screen.getByText('Pick Your Free Item');
  await act(() => addToCartCustomer({ items: [{ sku: towel, qty: 2 }] }));
  expect(screen.queryByText('Pick Your Free Item')).toBeNull();
  expect(goBack).not.toHaveBeenCalled();
  press('Remove: Cloud Cotton Towel Set, 4 Pieces, White');
  await waitFor(() => expect(goBack).toHaveBeenCalledTimes(1));
});
