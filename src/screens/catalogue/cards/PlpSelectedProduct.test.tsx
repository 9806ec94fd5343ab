import { screen, waitFor } from '@testing-library/react-native';

import { renderInApp } from '#/components/testing';
import { showSheetsIn } from '#/core/sheets';

import { allProducts } from '../../../../backend/shop/catalogue';
import { testBackend } from '../../../../backend/testing';
import { PlpSelectedProductV2 } from './PlpSelectedProduct';
import { priceOf, type PricedProduct } from './productPrice';

const backend = testBackend();
showSheetsIn(jest.fn());

const buttons = () => screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel);

test('a link shows the product that it promotes, and the next link the next', async () => {
  const goods = allProducts(backend.shop);
  const [set, single] = [
    goods.find(({ members }) => members),
    goods.find(({ members }) => !members),
  ];
  const { rerender } = renderInApp(<PlpSelectedProductV2 promoSku={set?.sku} />);
  await waitFor(() => expect(buttons()).toEqual([set?.name.en, 'View Details']));

  rerender(<PlpSelectedProductV2 promoSku={single?.sku} />);
  await waitFor(() => expect(buttons()).toEqual([single?.name.en, 'ADD TO CART', 'View Details']));
});

const price = (specialPrice: number, currency = 'AED') => ({ specialPrice, currency });
const member = (now: number, was: number, qty: number | null) => ({
  selectedPrice: price(now, 'USD'),
  defaultPrice: price(was),
  qty,
});

test.each([
  ['a single product', { selectedPrice: price(75), defaultPrice: price(100) }, 75, 100],
  ['a group', { groupedProducts: [member(50, 60, 2), member(20, 20, 1)] }, 120, 140],
  ['a group that does not tell how many', { groupedProducts: [member(50, 60, null)] }, NaN, NaN],
])('what %s costs', (_product, product, now, was) => {
  expect(priceOf(product as PricedProduct)).toEqual({ now, was, currency: 'AED' });
});
