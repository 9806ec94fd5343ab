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

const box = (seller: string) =>
  screen.getByRole('checkbox', { name: `Shipped and delivered by ${seller}` });
const saved = () => assemblyHandler(store.getState().cart.cartData).totalInstallmentCost;
const save = () => fireEvent.press(screen.getByRole('button', { name: 'UPDATE ASSEMBLY CHARGES' }));

async function open() {
  await getScreensAndSettings({ country: 'ae', language: 'en' });
  const goods = [skuOf('desk', 'oak'), skuOf('dressing-table', 'white'), skuOf('cushion', 'teal')];
  await addToCartCustomer({ items: goods.map((sku) => ({ sku, qty: 1 })) });
  const onClose = jest.fn();
  renderWithProviders(<AssemblyChargeBottomSheet onClose={onClose} />);
  return onClose;
}

test('assembly is chosen seller by seller, and only what was saved is charged', async () => {
  const onClose = await open();

  fireEvent.press(box('Velmora Home'));
  fireEvent.press(box('Rimal Living'));
  screen.getByText('AED 174');
  expect(saved()).toBe(0);

  faults.set({ service: 'cart', kind: 'refuse', times: 1 });
  save();
  await waitFor(() =>
    expect(screen.getByRole('button', { name: 'UPDATE ASSEMBLY CHARGES' })).toBeEnabled(),
  );
  expect(onClose).not.toHaveBeenCalled();
  expect(box('Rimal Living')).toBeChecked();

  fireEvent.press(box('Velmora Home'));
  save();
  await waitFor(() => expect(saved()).toBe(99));
  await waitFor(() => expect(onClose).toHaveBeenCalled());
});

test('what another device chooses while the sheet is open is ticked there, and stays', async () => {
  store.dispatch(setUserToken(signIn(shop)));
  const onClose = await open();
  fireEvent.press(box('Rimal Living'));
  fillCart(shop, { items: {}, assemblySellers: [DEFAULT_SELLER] });
  await act(viewCart);
  expect(box('Velmora Home')).toBeChecked();
  expect(box('Rimal Living')).toBeChecked();
  save();
  await waitFor(() => expect(onClose).toHaveBeenCalled());
  expect(saved()).toBe(174);
});
