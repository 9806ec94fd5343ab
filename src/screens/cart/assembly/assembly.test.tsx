import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { store } from '#/core/store';
import { addToCartCustomer } from '#/services/cart';
import { getScreensAndSettings } from '#/services/content';

import { skuOf } from '../../../../backend/data/products';
import { testBackend } from '../../../../backend/testing';
import { AssemblyChargeBottomSheet } from './AssemblyChargeBottomSheet';
import { assemblyHandler } from './assemblyHandler';

const { faults } = testBackend();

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
