import { act, waitFor } from '@testing-library/react-native';

import { renderHookWithProviders } from '#/components/testing';
import type { CartItem } from '#/core/records/cart';
import type { ProductDetail } from '#/core/records/catalogue';
import { store } from '#/core/store';
import { setCountry } from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';
import { setMattressDimensions } from '#/core/store/pdp';
import { getBlockProducts } from '#/screens/catalogue/list/rows';
import { addToCartCustomer } from '#/services/cart';
import { getProductDetailForMobile } from '#/services/catalogue';
import { getScreensAndSettings } from '#/services/content';
import { getProductsBySku } from '#/services/listing';

import { products, skuOf } from '../../../../backend/data/products';
import { testBackend } from '../../../../backend/testing';
import { hasExactServices, getDefaultServices } from '../installation/services';
import { getRequestedFields } from '../load/fields';
import { createProductPreview, type DisplayedProduct, toFields } from '../load/preview';
import { useAddToCart } from '../useAddToCart';
import { useProductSelection } from '../useProductSelection';

testBackend();
const cutToSize = (kind: string) =>
  products.find((product) => product.kind === kind && product.cutToSize)?.sku ?? '';

afterEach(() => void store.dispatch(setCountry('ae')));

async function openPage(id: string, country: 'ae' | 'bh') {
  store.dispatch(setCountry(country));
  store.dispatch(setCartData(null));
  await getScreensAndSettings({ language: 'en', country });
  const params = { id, country, language: 'en', fields: getRequestedFields(country) };
  const product = (await getProductDetailForMobile(params)).data as ProductDetail;
  const fields = (product.otherFields ?? []).map(
    ({ field_id, value }) => [field_id, value] as [string | null, unknown],
  );
  const productData = { product, otherProductFields: toFields(fields) };
  const usePage = () => {
    const selection = useProductSelection(productData);
    return { ...selection, ...useAddToCart({ ...productData, ...selection }) };
  };
  return { product, ...renderHookWithProviders(usePage) };
}

type Page = Awaited<ReturnType<typeof openPage>>;

const selectServices = ({ product, result }: Page) =>
  result.current.setServices(getDefaultServices(product));

const cases: [string, string, (page: Page) => void][] = [
  [
    'three desks with assembly',
    skuOf('desk', 'oak'),
    (page) => {
      page.result.current.setProductCount(3);
      selectServices(page);
    },
  ],
  [
    'a mattress with a custom size',
    cutToSize('mattress'),
    () =>
      store.dispatch(
        setMattressDimensions({
          width: '155.5',
          length: '203',
          uom: 'cm-sqm',
          addToCartbuttonStatus: true,
        }),
      ),
  ],
  [
    'three boxes of tiles',
    skuOf('tile', 'marble'),
    (page) => page.result.current.setProductCount(3),
  ],
  [
    'a grass carpet with installation',
    cutToSize('grass-carpet'),
    (page) => {
      page.result.current.setCarpetDimensions({ width: '7', length: '3' });
      selectServices(page);
    },
  ],
];

test.each(cases.flatMap((choice) => [['ae', ...choice] as const, ['bh', ...choice] as const]))(
  'in %s, the price in the cart matches the product page for %s',
  async (country, _what, sku, makeSelection) => {
    const page = await openPage(sku, country);
    act(() => makeSelection(page));
    const { price, handleAddToCart } = page.result.current;
    act(() => handleAddToCart());
    await waitFor(() => expect(store.getState().cart.cartData.items).toHaveLength(1));
    const { subTotal, optionsTotal } = store.getState().cart.cartData;
    expect((subTotal ?? 0) + (optionsTotal ?? 0)).toBeCloseTo(price.now, country === 'bh' ? 3 : 2);
  },
);

test('changing the quantity in the preview keeps the services in the cart', async () => {
  const desk = skuOf('desk', 'oak');
  const { product } = await openPage(desk, 'ae');
  const [assembly] = getDefaultServices(product);
  await addToCartCustomer({ items: [{ sku: desk, qty: 1, options: [assembly?.sku ?? ''] }] });
  const [line] = store.getState().cart.cartData.items ?? [];
  const productDetail = getBlockProducts((await getProductsBySku([desk])).data?.blocks)[0];
  const productData = createProductPreview({ productDetail }) as DisplayedProduct;
  const { result } = renderHookWithProviders(() => {
    const selection = useProductSelection(productData);
    return { ...selection, ...useAddToCart({ ...productData, ...selection }) };
  });
  expect(hasExactServices(result.current.services, line as CartItem)).toBe(true);

  act(() => result.current.setProductCount(2));
  act(() => result.current.handleAddToCart());
  await waitFor(() =>
    expect(store.getState().cart.cartData.items).toMatchObject([
      { qty: 2, options: line?.options },
    ]),
  );
});

test('adding the same custom size again increases its quantity', async () => {
  const page = await openPage(cutToSize('grass-carpet'), 'ae');
  for (const qty of [1, 2]) {
    act(() => page.result.current.handleAddToCart());
    await waitFor(() => expect(store.getState().cart.cartData.items).toMatchObject([{ qty }]));
    await waitFor(() => expect(page.result.current.isAddToCartLoaderVisible).toBe(false));
  }
});

test('installation that was switched off isn’t added to the next carpets', async () => {
  const page = await openPage(cutToSize('grass-carpet'), 'ae');
  const getItems = () => store.getState().cart.cartData.items ?? [];
  act(() => selectServices(page));
  for (const [index, width] of ['10', '5', '4'].entries()) {
    act(() => page.result.current.setCarpetDimensions({ width, length: '3' }));
    act(() => page.result.current.handleAddToCart());
    await waitFor(() => expect(getItems()).toHaveLength(index + 1));
    await waitFor(() => expect(page.result.current.isAddToCartLoaderVisible).toBe(false));
    if (index === 0) act(() => page.result.current.setServices([]));
  }
  expect(getItems().map(({ options }) => options?.length ?? 0)).toEqual([1, 0, 0]);

  // Also when the page is opened again.
  act(() => page.result.current.resetSelection());
  expect(page.result.current.services).toEqual([]);
});
