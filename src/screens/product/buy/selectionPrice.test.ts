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

const createItem = (seaterLabel: string, qty: number, stock: number, now: number, was?: number) =>
  ({ seaterLabel, qty, inventoryStock: { qty: stock }, ...price(now, was) }) as GroupedProduct;

const group = [
  createItem('3', 1, 9, 900, 1000),
  createItem('2', 1, 0, 700, 800),
  createItem('1', 2, 9, 300),
  createItem('1', 0, 9, 300),
];

test('a set consists of the selected items that are in stock', () => {
  expect(summarizeSet(group)).toEqual({ count: 2, seats: '3 + 1 + 1' });
});

const product = price(100, 120) as ProductDetail;
const services = [
  { price: 30, pricePerQty: true },
  { price: 50, pricePerQty: false },
] as InstallationOptionRecord[];
const baseSelection = {
  product,
  otherProductFields: {},
  productCount: 2,
  groupProductsListData: [],
  services: [],
};

test.each([
  ['two items', baseSelection, 200, 240],
  ['two items with services', { ...baseSelection, services }, 310, 350],
  [
    'a custom size with services',
    { ...baseSelection, services, customSize: { width: 150, length: 200, uom: 'cm', area: 3 } },
    440,
    500,
  ],
  [
    'a set',
    {
      ...baseSelection,
      product: { ...product, groupedProducts: group },
      groupProductsListData: group,
    },
    1500,
    1600,
  ],
])('the price of %s', (_choice, selection, now, was) => {
  expect(getSelectionPrice(selection)).toMatchObject({ now, was });
});
