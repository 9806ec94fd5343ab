import type { CartOutput } from '#/core/records/cart';
import type { ProductList } from '#/core/records/listing';

import { getFreeGiftOffer } from './freeGiftOffer';

const list = {
  blocks: ['vase', 'cushion'].map((sku) => ({ columns: [{ product: { sku } }] })),
} as ProductList;

const getOffer = (freebieInfo: object, grandTotal = 70, enableFreebiee = true) =>
  getFreeGiftOffer(
    {
      grandTotal,
      cartMeta: { freebieInfo: { productSkus: [{ sku: 'vase', qty: 1 }], ...freebieInfo } },
    } as Partial<CartOutput>,
    list,
    { enableFreebiee, percentageToShowTheMycartStrip: 0.7 },
  );

test.each([
  ['earned', getOffer({ priceLeftToAddFreebie: 0, isFreebieApplicable: true }), true, true],
  ['nearly earned', getOffer({ priceLeftToAddFreebie: 29 }), true, false],
  [
    'exactly at the share above which it’s displayed',
    getOffer({ priceLeftToAddFreebie: 30 }),
    false,
    false,
  ],
  [
    'sold at a price',
    getOffer({ priceLeftToAddFreebie: 0, isFreebieApplicable: true, freebiePrice: 5 }),
    false,
    false,
  ],
  [
    'turned off in the settings',
    getOffer({ priceLeftToAddFreebie: 0, isFreebieApplicable: true }, 70, false),
    false,
    false,
  ],
  [
    'not part of a promotion',
    getFreeGiftOffer({}, list, { enableFreebiee: true, percentageToShowTheMycartStrip: 0.3 }),
    false,
    false,
  ],
])('whether a free gift is displayed and can be added: %s', (_state, offer, isShown, isReady) => {
  expect(offer).toMatchObject({ isShown, isReady });
});

test('only the gifts listed by the cart service are offered', () => {
  expect(getOffer({}).gifts).toEqual([{ product: { sku: 'vase' }, qty: 1 }]);
});
