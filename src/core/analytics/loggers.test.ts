import type { CountryCode } from '#/core/constants/countries';
import type { ProductDetail } from '#/core/records/catalogue';
import type { ProductListItem } from '#/core/records/listing';
import { store } from '#/core/store';
import { setCountry } from '#/core/store/auth';
import { wait } from '#/core/wait';
import { queueRecord } from '#/platform/collector';

import {
  addToCartLogEvent,
  logProductClicks,
  logProductViewItem,
  productImpressionEvents,
} from '.';

const collected = jest.mocked(queueRecord);

/** What marketing hears of each event. */
async function heard() {
  await wait(0);
  const calls = collected.mock.calls as unknown as [string, { payload: { items: object[] } }][];
  return calls.flatMap(([party, { payload }]) => (party === 'marketing' ? payload : []));
}

const sofa = { id: 'P1', fields: { name: 'Sofa' } } as ProductListItem;
const priced = (now: number, before: number | null = null) => ({
  ...sofa,
  selectedPrice: { currency: 'AED', specialPrice: now, isFlashSale: null },
  defaultPrice: { currency: 'AED', specialPrice: before },
});

beforeEach(() => {
  store.dispatch(setCountry('ae'));
  collected.mockClear();
});

test.each<[CountryCode, number, number | null, object]>([
  ['ae', 101, 202, { zerointerest: 'yes', split_payment: 'yes', disc_percent: 50 }],
  ['ae', 100.99, null, { zerointerest: 'no', split_payment: 'yes', disc_percent: 0 }],
  ['ae', 150, 100, { zerointerest: 'yes', disc_percent: -50 }],
  ['bh', 500, 0, { zerointerest: 'no', split_payment: 'no', disc_percent: 0, country: 'BH' }],
])('in %s a product costs %s, before %s', async (country, now, before, item) => {
  store.dispatch(setCountry(country));
  addToCartLogEvent({ productData: priced(now, before) });
  expect(await heard()).toMatchObject([{ value: now, items: [item] }]);
});

test('a gift is not reported as bought', async () => {
  addToCartLogEvent({ productData: priced(0, 50) });
  expect(await heard()).toEqual([]);
});

test('a group costs what its parts cost together', async () => {
  const groupedProducts = [
    { ...priced(100, 150), qty: 1 },
    { ...priced(50, 125), qty: 2 },
  ];
  logProductViewItem({ items: [{ ...priced(90), groupedProducts } as unknown as ProductDetail] });
  expect(await heard()).toMatchObject([{ value: 200, items: [{ price: 200, disc_percent: 50 }] }]);
});

test('a list reports each product once, under the name of its row', async () => {
  const list = { items: [{ product: sofa }, { product: null }], rowData: { rowName: 'Best/New' } };
  const impressed = productImpressionEvents(list);
  expect(impressed).toEqual(['P1']);
  expect(productImpressionEvents({ ...list, impressed })).toEqual([]);

  logProductClicks({ items: [sofa], rowData: list.rowData, position: 0 });
  logProductClicks({ items: [sofa], variant: 'RECENTLY_VIEWED_ITEMS' });
  expect(await heard()).toMatchObject([
    { item_list_id: 'Best/New', items: [{ item_id: 'P1', item_list_name: 'Best/New' }] },
    { items: [{ item_list_id: 'Best_New', item_location_id: '0' }] },
    { items: [{ item_list_id: 'recently_viewed', item_list_name: 'Recently Viewed' }] },
  ]);
});
