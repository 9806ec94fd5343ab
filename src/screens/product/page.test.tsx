import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';

import { renderInApp } from '#/components/testing';
import type { ProductDetail, SetMemberProduct } from '#/core/records/catalogue';
import { type Navigator, navigateWith, type RootStackRoutes } from '#/core/routes';
import { showSheetsIn } from '#/core/sheets';
import { store } from '#/core/store';
import { setCartData } from '#/core/store/checkout';
import { wait } from '#/core/wait';
import { toast } from '#/platform/toast';
import { getProductList } from '#/services/listing';
import { addToCartCustomer } from '#/services/cart';
import { getProductDetailForMobile } from '#/services/catalogue';

import { skuOf } from '../../../backend/data/products';
import { stockOf, takeStock } from '../../../backend/shop/catalogue';
import { testBackend } from '../../../backend/testing';
import { PdpScreen } from './PdpScreen';
import { useAddToCart } from './useAddToCart';

const { faults, shop } = testBackend();
const Stack = createNativeStackNavigator<Pick<RootStackRoutes, 'PDP'>>();
const teal = skuOf('armchair', 'teal');
const [goBack, openSheet] = [jest.fn(), jest.fn()];
navigateWith({ goBack } as unknown as Navigator);
showSheetsIn(openSheet);

beforeEach(() => void store.dispatch(setCartData(null)));

const open = (route: RootStackRoutes['PDP']) =>
  renderInApp(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="PDP" component={PdpScreen} initialParams={route} />
      </Stack.Navigator>
    </NavigationContainer>,
  );

async function openTile(sku: string) {
  const { data } = await getProductList({ filters: [{ id: { in: [sku] } }] });
  const productDetail = data?.blocks?.[0]?.columns?.[0]?.product ?? undefined;
  open({ productId: sku, productDetail });
}

const catalogue = { service: 'catalogue', operation: 'getProductDetailForMobile' };
const colour = (name: string) => screen.findByRole('radio', { name });

test('a tapped tile stands there at once; what else there is to know can be asked for again', async () => {
  faults.set({ ...catalogue, kind: 'down' });
  await openTile(teal);
  screen.getByText('Noor Accent Armchair, Teal');
  const retry = await screen.findByRole('button', { name: 'Try again' });
  screen.getByText('Noor Accent Armchair, Teal');

  faults.clear();
  fireEvent.press(retry);
  await colour('Teal');
  expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull();
});

test('another colour takes the place of the first, or leaves it there if it can’t be had', async () => {
  open({ productId: teal });
  fireEvent.press(await colour('Rust'));
  await screen.findByText('Noor Accent Armchair, Rust');

  faults.set({ ...catalogue, kind: 'down' });
  const show = jest.spyOn(toast, 'show');
  fireEvent.press(await colour('Mustard'));
  await waitFor(() => expect(show).toHaveBeenCalled());
  screen.getByText('Noor Accent Armchair, Rust');
  expect(await colour('Rust')).toBeChecked();

  faults.clear();
  faults.set({ ...catalogue, kind: 'slow', delayMs: 300, times: 1 });
  fireEvent.press(await colour('Mustard'));
  fireEvent.press(await colour('Oatmeal'));
  await screen.findByText('Noor Accent Armchair, Oatmeal');
  await act(() => wait(400));
  screen.getByText('Noor Accent Armchair, Oatmeal');
});

test('a price tag names its product; what the shop doesn’t have leads back', async () => {
  open({ urlKey: `/vlhub?sku=${teal}&utm_source=tag` });
  await screen.findByText('Noor Accent Armchair, Teal');
  screen.unmount();

  open({ urlKey: '/p/a-sofa-of-old-99999' });
  await screen.findByText('Product not found');
  fireEvent.press(screen.getByRole('button', { name: 'BACK TO HOME' }));
  expect(goBack).toHaveBeenCalled();
});

test('a set comes into the cart on top of what is there, and the shopper hears what the cart refused', async () => {
  const [cushion, lamp, vase] = [
    skuOf('cushion', 'teal'),
    skuOf('table-lamp', 'brass'),
    skuOf('vase', 'white'),
  ];
  const loaded = await getProductDetailForMobile({ id: teal, country: 'ae', language: 'en' });
  const product = loaded.data as ProductDetail;
  const member = (_id: string, qty: number, inStock = 9) =>
    ({ _id, qty, name: _id, inventoryStock: { qty: inStock } }) as SetMemberProduct;
  await addToCartCustomer({ items: [{ sku: cushion, qty: 1 }] });
  // The last one was sold since the page was loaded.
  takeStock(shop, vase, 'ae', stockOf(shop, vase, 'ae'));

  const show = jest.spyOn(toast, 'show');
  const page = { product, productCount: 5, groupProductsListData: [], services: [] };
  const { result } = renderHook(() => useAddToCart(page));
  act(() =>
    result.current.addSetToTheCart([member(cushion, 2), member(lamp, 1, 0), member(vase, 1)]),
  );
  await waitFor(() => expect(openSheet).toHaveBeenCalledTimes(1));
  expect(openSheet).toHaveBeenCalledWith('addToCart', {
    name: undefined,
    picture: product.media_gallery?.[0]?.value,
  });
  const props = { message: `Not added to your cart: ${vase}`, success: false };
  expect(show).toHaveBeenLastCalledWith(expect.objectContaining({ props }));
  expect(store.getState().cart.cartData.items?.map(({ sku, qty }) => [sku, qty])).toEqual([
    [cushion, 3],
    [teal, 1],
  ]);
});
