import type {
  GroupedProduct,
  InstallationOptionRecord,
  ProductDetail,
} from '#/core/records/catalogue';

import { summarizeSet } from './setItems';
import { getSelectionPrice } from './selectionPrice';

const price = (now: number, was?: number) => ({
  selectedPrice: { specialPrice: now },
  defaultPrice: { specialPrice: was },
});

const piece = (seaterLabel: string, qty: number, stock: number, now: number, was?: number) =>
  ({ seaterLabel, qty, inventoryStock: { qty: stock }, ...price(now, was) }) as GroupedProduct;

const group = [
  piece('3', 1, 9, 900, 1000),
  piece('2', 1, 0, 700, 800),
  piece('1', 2, 9, 300),
  piece('1', 0, 9, 300),
];

test('a set is made of the wanted pieces that are in stock', () => {
  expect(summarizeSet(group)).toEqual({ count: 2, seats: '3 + 1 + 1' });
});

const product = price(100, 120) as ProductDetail;
const services = [
  { price: 30, pricePerQty: true },
  { price: 50, pricePerQty: false },
] as InstallationOptionRecord[];
const choice = {
  product,
  otherProductFields: {},
  productCount: 2,
  groupProductsListData: [],
  services: [],
};

test.each([
  ['pieces', choice, 200, 240],
  ['pieces with their services', { ...choice, services }, 310, 350],
  [
    'square metres',
    { ...choice, services, customSize: { width: 150, length: 200, uom: 'cm', area: 3 } },
    440,
    500,
  ],
  [
    'a set',
    { ...choice, product: { ...product, groupedProducts: group }, groupProductsListData: group },
    1500,
    1600,
  ],
])('the price of %s', (_choice, chosen, now, was) => {
  expect(getSelectionPrice(chosen)).toMatchObject({ now, was });
});
