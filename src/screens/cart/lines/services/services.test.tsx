import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { store, useAppSelector } from '#/core/store';
import { setCartData } from '#/core/store/checkout';
import { toast } from '#/platform/toast';
import { addToCartCustomer } from '#/services/cart';

import { skuOf } from '../../../../../backend/data/products';
import { testBackend } from '../../../../../backend/testing';
import { CartInstallationOption } from './CartInstallationOption';
import { InstallationSheet } from './InstallationSheet';

const { faults } = testBackend();
beforeEach(() => void store.dispatch(setCartData(null)));

function FirstLine() {
  const line = useAppSelector(({ cart }) => cart.cartData.items?.[0]);
  return line && <CartInstallationOption line={line} change={(task) => void task()} />;
}

async function add(sku: string, ...options: string[]) {
  await addToCartCustomer({ items: [{ sku, qty: 1, options }] });
  renderWithProviders(<FirstLine />);
}

test('a service stays on its line if it can’t be removed', async () => {
  const show = jest.spyOn(toast, 'show');
  await add(skuOf('desk', 'oak'), 'SRV-ASSEMBLY');
  faults.set({ service: 'cart', operation: 'addToCart', kind: 'down' });
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Remove' })));
  expect(show).toHaveBeenLastCalledWith(
    expect.objectContaining({ props: expect.objectContaining({ success: false }) }),
  );
  screen.getByText(/Home assembly/);

  faults.clear();
  fireEvent.press(screen.getByRole('button', { name: 'Remove' }));
  await screen.findByRole('button', { name: 'ADD INSTALLATION' });
});

test('a service shows its cost for the whole line', async () => {
  const items = [{ sku: skuOf('desk', 'oak'), qty: 2, options: ['SRV-ASSEMBLY'] }];
  await addToCartCustomer({ items });
  renderWithProviders(<FirstLine />);
  const { optionsTotal } = store.getState().cart.cartData;
  screen.getByText(`Home assembly\nAED\u00a0${optionsTotal}`);
});

test('a mandatory service can’t be removed', async () => {
  await add(skuOf('bunk-bed', 'oak'));
  screen.getByText(/Home assembly/);
  expect(screen.queryByRole('button', { name: 'Remove' })).toBeNull();
});

test('the selected service is kept until the sheet is opened again', async () => {
  await addToCartCustomer({ items: [{ sku: skuOf('desk', 'oak'), qty: 1 }] });
  const lineId = store.getState().cart.cartData.items?.[0]?._id ?? '';
  const openSheet = () =>
    renderWithProviders(<InstallationSheet lineId={lineId} onClose={() => {}} />);
  openSheet();
  fireEvent.press(screen.getAllByRole('radio')[1]!);
  screen.unmount();
  openSheet();
  fireEvent.press(screen.getByRole('button', { name: 'ADD INSTALLATION' }));
  await waitFor(() =>
    expect(store.getState().cart.cartData.items?.[0]?.options).toMatchObject([
      { sku: 'SRV-ASSEMBLY-WALL' },
    ]),
  );
});
