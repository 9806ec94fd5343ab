import { renderCartData } from '#/core/cart';
import type { CartItem, CartOutput } from '#/core/records/cart';

import { getLinePrice, offPercentage } from './amounts';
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
    'an offer comes off the line',
    line(200, 150, 2, { discountApplied: 20 }),
    'general',
    { now: 280, saving: 120, percent: '30%' },
  ],
  [
    'a set’s price holds it already',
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
  ['percents are cut', line(999, 665.7), 'general', { now: 665.7, saving: 333.3, percent: '33%' }],
  ['29 % is not 28', line(1, 0.71), 'general', { now: 0.71, saving: 0.29, percent: '29%' }],
  ['nothing is saved', line(49.9, 49.9, 3), 'general', { now: 149.7, saving: 0, percent: '' }],
  ['dearer than before', line(50, 60), 'general', { now: 60, saving: -10, percent: '' }],
  ['an unknown price', line(null, 60), 'general', { now: 60, saving: 0, percent: '' }],
])('%s', (_case, item, type, { now, saving, percent }) => {
  const amounts = getLinePrice(item, type);
  expect(amounts.now).toBeCloseTo(now, 6);
  expect(amounts.saving).toBe(saving);
  expect(offPercentage('{percentage}%', amounts)).toBe(percent);
});

test.each<[LineType, number | undefined, boolean, boolean]>([
  ['freebie', 1, false, true],
  ['freebie', 1, true, false],
  ['freebie', 0, true, true],
  ['freebie', undefined, true, true],
  ['general', undefined, false, false],
])('a %s line of which %p more can be taken, checked: %p', (type, qty, isChecked, isMarked) => {
  const productSkus = qty === undefined ? [] : [{ sku: 'vase', qty }];
  const cart = { cartMeta: { freebieInfo: { productSkus } } } as unknown as CartOutput;
  expect(hasGiftBadge(line(9, 9), type, cart, isChecked)).toBe(isMarked);
});

test('every line that is paid for is listed, whatever its promotion', () => {
  const of = (sku: string, ruleType?: string | null, id = '1') =>
    ({
      sku,
      product: { cart: { groupBy: ruleType === undefined ? null : { id, ruleType } } },
    }) as CartItem;
  const rows = getCartRows(
    renderCartData([
      of('bed', 'combo'),
      of('lamp'),
      of('flash', 'flash-sale'),
      of('towel', 'bogo'),
      of('no kind', null, '7'),
      of('plant', 'freebie'),
      of('table', 'combo'),
    ]),
  );
  expect(rows.map(({ line: { sku }, type }) => `${type}: ${sku}`)).toEqual([
    'freebie: plant',
    'general: no kind',
    'general: lamp',
    'general: flash',
    'bogo: towel',
    'combo: bed',
    'combo: table',
  ]);
  expect(rows.at(-1)).toMatchObject({ isFirstOfGroup: false, isLastOfGroup: true });
});

test('the size of what was cut to measure', () => {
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
