import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { store, useAppSelector } from '#/core/store';
import { setCartData } from '#/core/store/checkout';
import { toast } from '#/platform/toast';
import { addToCartCustomer } from '#/services/cart';

import { skuOf } from '../../../../../backend/data/products';
import { testBackend } from '../../../../../backend/testing';
import { CartInstallationOption } from './CartInstallationOption';

const { faults } = testBackend();
beforeEach(() => void store.dispatch(setCartData(null)));

function FirstLine() {
  const line = useAppSelector(({ cart }) => cart.cartData.items?.[0]);
  return line && <CartInstallationOption line={line} change={(work) => void work()} />;
}

async function add(sku: string, ...options: string[]) {
  await addToCartCustomer({ items: [{ sku, qty: 1, options }] });
  renderWithProviders(<FirstLine />);
}

test('a service stays on its line until the cart has taken it off', async () => {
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

test('a service is told at what it costs for the whole line', async () => {
  const items = [{ sku: skuOf('desk', 'oak'), qty: 2, options: ['SRV-ASSEMBLY'] }];
  await addToCartCustomer({ items });
  renderWithProviders(<FirstLine />);
  const { optionsTotal } = store.getState().cart.cartData;
  screen.getByText(`Home assembly\nAED\u00a0${optionsTotal}`);
});

test('what a product cannot do without is not taken off', async () => {
  await add(skuOf('bunk-bed', 'oak'));
  screen.getByText(/Home assembly/);
  expect(screen.queryByRole('button', { name: 'Remove' })).toBeNull();
});
