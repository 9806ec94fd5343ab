import type { CartOutput } from '#/core/records/cart';
import type { ProductList } from '#/core/records/listing';

import { getFreeGiftOffer } from './freeGiftOffer';

const list = {
  blocks: ['vase', 'cushion'].map((sku) => ({ columns: [{ product: { sku } }] })),
} as ProductList;

const offerFor = (freebieInfo: object, grandTotal = 70, enableFreebiee = true) =>
  getFreeGiftOffer(
    {
      grandTotal,
      cartMeta: { freebieInfo: { productSkus: [{ sku: 'vase', qty: 1 }], ...freebieInfo } },
    } as Partial<CartOutput>,
    list,
    { enableFreebiee, percentageToShowTheMycartStrip: 0.7 },
  );

test.each([
  ['earned', offerFor({ priceLeftToAddFreebie: 0, isFreebieApplicable: true }), true, true],
  ['near', offerFor({ priceLeftToAddFreebie: 29 }), true, false],
  [
    'exactly at the share that counts as near',
    offerFor({ priceLeftToAddFreebie: 30 }),
    false,
    false,
  ],
  [
    'sold at a price of its own',
    offerFor({ priceLeftToAddFreebie: 0, isFreebieApplicable: true, freebiePrice: 5 }),
    false,
    false,
  ],
  [
    'switched off',
    offerFor({ priceLeftToAddFreebie: 0, isFreebieApplicable: true }, 70, false),
    false,
    false,
  ],
  [
    'not offered',
    getFreeGiftOffer({}, list, { enableFreebiee: true, percentageToShowTheMycartStrip: 0.3 }),
    false,
    false,
  ],
])('a gift that is %s', (_state, offer, isShown, isReady) => {
  expect(offer).toMatchObject({ isShown, isReady });
});

test('only the gifts that the cart service names are offered', () => {
  expect(offerFor({}).gifts).toEqual([{ product: { sku: 'vase' }, qty: 1 }]);
});
