import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { DEFAULT_SELLER } from '#/core/constants/limits';
import { store } from '#/core/store';
import { setUserToken } from '#/core/store/auth';
import { addToCartCustomer, viewCart } from '#/services/cart';
import { getScreensAndSettings } from '#/services/content';

import { skuOf } from '../../../../backend/data/products';
import { fillCart, signIn, testBackend } from '../../../../backend/testing';
import { AssemblyChargeBottomSheet } from './AssemblyChargeBottomSheet';
import { assemblyHandler } from './assemblyHandler';

const { faults, shop } = testBackend();

const getCheckbox = (seller: string) =>
  screen.getByRole('checkbox', { name: `Shipped and delivered by ${seller}` });
const getSavedCharge = () => assemblyHandler(store.getState().cart.cartData).totalInstallmentCost;
const save = () => fireEvent.press(screen.getByRole('button', { name: 'UPDATE ASSEMBLY CHARGES' }));

async function openSheet() {
  await getScreensAndSettings({ country: 'ae', language: 'en' });
  const skus = [skuOf('desk', 'oak'), skuOf('dressing-table', 'white'), skuOf('cushion', 'teal')];
  await addToCartCustomer({ items: skus.map((sku) => ({ sku, qty: 1 })) });
  const onClose = jest.fn();
  renderWithProviders(<AssemblyChargeBottomSheet onClose={onClose} />);
  return onClose;
}

test('assembly is selected by seller, and only charged once saved', async () => {
  const onClose = await openSheet();

  fireEvent.press(getCheckbox('Velmora Home'));
  fireEvent.press(getCheckbox('Rimal Living'));
  screen.getByText('AED 174');
  expect(getSavedCharge()).toBe(0);

  faults.set({ service: 'cart', kind: 'refuse', times: 1 });
  save();
  await waitFor(() =>
    expect(screen.getByRole('button', { name: 'UPDATE ASSEMBLY CHARGES' })).toBeEnabled(),
  );
  expect(onClose).not.toHaveBeenCalled();
  expect(getCheckbox('Rimal Living')).toBeChecked();

  fireEvent.press(getCheckbox('Velmora Home'));
  save();
  await waitFor(() => expect(getSavedCharge()).toBe(99));
  await waitFor(() => expect(onClose).toHaveBeenCalled());
});

test('a seller that is selected on another device while the sheet is open stays selected', async () => {
  store.dispatch(setUserToken(signIn(shop)));
  const onClose = await openSheet();
  fireEvent.press(getCheckbox('Rimal Living'));
  fillCart(shop, { items: {}, assemblySellers: [DEFAULT_SELLER] });
  await act(viewCart);
  expect(getCheckbox('Velmora Home')).toBeChecked();
  expect(getCheckbox('Rimal Living')).toBeChecked();
  save();
  await waitFor(() => expect(onClose).toHaveBeenCalled());
  expect(getSavedCharge()).toBe(174);
});
