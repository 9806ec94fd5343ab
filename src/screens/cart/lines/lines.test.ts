import { renderCartData } from '#/core/cart';
import type { CartItem, CartOutput } from '#/core/records/cart';

import { getLinePrice, formatOffPercentage } from './amounts';
import { getCartRows, type LineType } from './rows';
import { formatCustomSize } from './customSize';
import { hasGiftBadge } from './useGiftBadge';

type Product = NonNullable<CartItem['product']>;

function line(was: number | null, now: number, qty = 1, cart: Partial<Product['cart']> = {}) {
  const price = (specialPrice: number | null) => ({ specialPrice });
  return {
    sku: 'vase',
    qty,
    product: { defaultPrice: price(was), selectedPrice: price(now), cart },
  } as CartItem;
}

test.each<[string, CartItem, LineType, { now: number; saving: number; percent: string }]>([
  [
    'an offer’s discount is deducted',
    line(200, 150, 2, { discountApplied: 20 }),
    'general',
    { now: 280, saving: 120, percent: '30%' },
  ],
  [
    'a combo’s price already includes the discount',
    line(200, 150, 2, { discountApplied: 20 }),
    'combo',
    { now: 300, saving: 100, percent: '25%' },
  ],
  [
    'a free item costs nothing',
    line(99, 99, 1, { isFreeItem: true }),
    'bogo',
    { now: 0, saving: 99, percent: '100%' },
  ],
  [
    'a gift costs what the cart says',
    line(99, 99, 1, { isFreeItem: true, grandTotal: 9 }),
    'freebie',
    { now: 9, saving: 90, percent: '90%' },
  ],
  [
    'percentages are rounded down',
    line(999, 665.7),
    'general',
    { now: 665.7, saving: 333.3, percent: '33%' },
  ],
  [
    '29% isn’t rounded down to 28%',
    line(1, 0.71),
    'general',
    { now: 0.71, saving: 0.29, percent: '29%' },
  ],
  [
    'no percentage without a discount',
    line(49.9, 49.9, 3),
    'general',
    { now: 149.7, saving: 0, percent: '' },
  ],
  [
    'no percentage if the price has increased',
    line(50, 60),
    'general',
    { now: 60, saving: -10, percent: '' },
  ],
  [
    'no percentage without an original price',
    line(null, 60),
    'general',
    { now: 60, saving: 0, percent: '' },
  ],
])('%s', (_case, item, type, { now, saving, percent }) => {
  const amounts = getLinePrice(item, type);
  expect(amounts.now).toBeCloseTo(now, 6);
  expect(amounts.saving).toBe(saving);
  expect(formatOffPercentage('{percentage}%', amounts)).toBe(percent);
});

test.each<[LineType, number | undefined, boolean, boolean]>([
  ['freebie', 1, false, true],
  ['freebie', 1, true, false],
  ['freebie', 0, true, true],
  ['freebie', undefined, true, true],
  ['general', undefined, false, false],
])(
  'gift badge of a %s line with %p more available, safety check: %p',
  (type, qty, hasSafetyCheck, hasBadge) => {
    const productSkus = qty === undefined ? [] : [{ sku: 'vase', qty }];
    const cart = { cartMeta: { freebieInfo: { productSkus } } } as unknown as CartOutput;
    expect(hasGiftBadge(line(9, 9), type, cart, hasSafetyCheck)).toBe(hasBadge);
  },
);

test('lines with any promotion are listed, sorted by type', () => {
  const createLine = (sku: string, ruleType?: string | null, id = '1') =>
    ({
      sku,
      product: { cart: { groupBy: ruleType === undefined ? null : { id, ruleType } } },
    }) as CartItem;
  const rows = getCartRows(
    renderCartData([
      createLine('bed', 'combo'),
      createLine('lamp'),
      createLine('flash', 'flash-sale'),
      createLine('towel', 'bogo'),
      createLine('untyped', null, '7'),
      createLine('plant', 'freebie'),
      createLine('table', 'combo'),
    ]),
  );
  expect(rows.map(({ line: { sku }, type }) => `${type}: ${sku}`)).toEqual([
    'freebie: plant',
    'general: untyped',
    'general: lamp',
    'general: flash',
    'bogo: towel',
    'combo: bed',
    'combo: table',
  ]);
  expect(rows.at(-1)).toMatchObject({ isFirstOfGroup: false, isLastOfGroup: true });
});

test('formats the size of made-to-measure items', () => {
  const texts = {
    mattressDesc: '{totalArea} {areaUnit}: {length} {lengthUnit}',
    grassCarpetDesc: '',
  };
  const size = (measures: object) => formatCustomSize(measures, texts, { 'cm-sqm': 'm²' });
  const mattress = {
    uom: 'cm-sqm',
    area: '3.00',
    length: '150',
    isCustomized: true,
    customizedCategory: 'mattress',
  };
  expect(size(mattress)).toBe('3.00\u00a0m²: 150\u00a0cm');
  expect(size({ ...mattress, area: 0 })).toBe('');
  expect(size({ ...mattress, customizedCategory: 'tiles' })).toBe('');
});
