import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderScreen } from '#/components/testing';
import { type Navigator, registerNavigator, type RootStackRoutes } from '#/core/routes';
import { store } from '#/core/store';
import { setCartData } from '#/core/store/checkout';
import { wait } from '#/core/wait';
import { toast } from '#/platform/toast';
import { getProductList } from '#/services/listing';

import { skuOf } from '../../../backend/data/products';
import { testBackend } from '../../../backend/testing';
import { PdpScreen } from './PdpScreen';

const { faults } = testBackend();
const teal = skuOf('armchair', 'teal');
const goBack = jest.fn();
registerNavigator({ goBack } as unknown as Navigator);

beforeEach(() => void store.dispatch(setCartData(null)));

const open = (route: RootStackRoutes['PDP']) => renderScreen('PDP', PdpScreen, route);

async function openTile(sku: string) {
  const { data } = await getProductList({ filters: [{ id: { in: [sku] } }] });
  const productDetail = data?.blocks?.[0]?.columns?.[0]?.product ?? undefined;
  open({ productId: sku, productDetail });
}

const catalogue = { service: 'catalogue', operation: 'getProductDetailForMobile' };
const findColour = (name: string) => screen.findByRole('radio', { name });

test('a tapped tile is shown as a preview, and "Try again" loads the full product', async () => {
  faults.set({ ...catalogue, kind: 'down' });
  await openTile(teal);
  screen.getByText('Noor Accent Armchair, Teal');
  const retry = await screen.findByRole('button', { name: 'Try again' });
  screen.getByText('Noor Accent Armchair, Teal');

  faults.clear();
  fireEvent.press(retry);
  await findColour('Teal');
  expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull();
});

test('selecting a colour replaces the product, unless it fails to load or its response is stale', async () => {
  open({ productId: teal });
  fireEvent.press(await findColour('Rust'));
  await screen.findByText('Noor Accent Armchair, Rust');

  faults.set({ ...catalogue, kind: 'down' });
  const show = jest.spyOn(toast, 'show');
  fireEvent.press(await findColour('Mustard'));
  await waitFor(() => expect(show).toHaveBeenCalled());
  screen.getByText('Noor Accent Armchair, Rust');
  expect(await findColour('Rust')).toBeChecked();

  faults.clear();
  faults.set({ ...catalogue, kind: 'slow', delayMs: 300, times: 1 });
  fireEvent.press(await findColour('Mustard'));
  fireEvent.press(await findColour('Oatmeal'));
  await screen.findByText('Noor Accent Armchair, Oatmeal');
  await act(() => wait(400));
  screen.getByText('Noor Accent Armchair, Oatmeal');
});

test('a price tag link opens its product, and an unknown or rejected one shows a button to go back', async () => {
  open({ urlKey: `/vlhub?sku=${teal}&utm_source=tag` });
  await screen.findByText('Noor Accent Armchair, Teal');
  screen.unmount();

  open({ urlKey: '/p/a-sofa-of-old-99999' });
  await screen.findByText('Product not found');
  screen.unmount();

  faults.set({ ...catalogue, kind: 'refuse', message: 'Not sold in this country' });
  await openTile(teal);
  await screen.findByText('Product not found');
  fireEvent.press(screen.getByRole('button', { name: 'BACK TO HOME' }));
  expect(goBack).toHaveBeenCalled();
});
