import type { GroupedProduct } from '#/core/records/catalogue';

import { totalsOf } from './groupTotals';

const piece = (seaterLabel: string, qty: number, stock: number, now: number, was?: number) =>
  ({
    seaterLabel,
    qty,
    inventoryStock: { qty: stock },
    selectedPrice: { specialPrice: now },
    defaultPrice: { specialPrice: was },
  }) as GroupedProduct;

test('a set costs what its wanted pieces cost that are in stock', () => {
  const group = [
    piece('3', 1, 9, 900, 1000),
    piece('2', 1, 0, 700, 800),
    piece('1', 2, 9, 300),
    piece('1', 0, 9, 300),
  ];
  expect(totalsOf(group)).toMatchObject({
    count: 2,
    price: { now: 1500, was: 1600, saving: 100 },
    seats: '3 + 1 + 1',
  });
});
