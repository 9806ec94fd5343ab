/*
 * Runs the loggers and checks the payloads that reach the mocked collector for the `marketing`
 * destination. The tests share one Redux store and one mock, so the country is reset and the
 * recorded calls are cleared before each test. Otherwise a test would also count the events of the
 * one before it.
 */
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

/**
 * `jest.mocked` just changes the type, so `queueRecord` must already be a mock function at this
 * point.
 */
const mockQueueRecord = jest.mocked(queueRecord);

/** The payloads that marketing received. */
async function getMarketingPayloads() {
  // Yields before the calls are read, so that events queued asynchronously are included.
  await wait(0);
  const calls = mockQueueRecord.mock.calls as unknown as [
    string,
    { payload: { items: object[] } },
  ][];
  // An empty array drops the call, while the remaining payloads keep the order in which they were
  // queued.
  return calls.flatMap(([destination, { payload }]) =>
    destination === 'marketing' ? payload : [],
  );
}

const sofa = { id: 'P1', fields: { name: 'Sofa' } } as ProductListItem;
/**
 * `now` is the price to pay. A null `regular` price must count as no discount, not as a discount
 * from 0.
 */
const withPrices = (now: number, regular: number | null = null) => ({
  ...sofa,
  selectedPrice: { currency: 'AED', specialPrice: now, isFlashSale: null },
  defaultPrice: { currency: 'AED', specialPrice: regular },
});

beforeEach(() => {
  store.dispatch(setCountry('ae'));
  mockQueueRecord.mockClear();
});

// The discount is relative to the regular price: 101 against 202 gives 50, and 150 against 100
// gives -50. A null or zero regular price gives 0. In `ae`, `zerointerest` is 'no' at 100.99 and
// 'yes' at 101, while `bh` gets 'no' even at 500.
test.each<[CountryCode, number, number | null, object]>([
  ['ae', 101, 202, { zerointerest: 'yes', split_payment: 'yes', disc_percent: 50 }],
  ['ae', 100.99, null, { zerointerest: 'no', split_payment: 'yes', disc_percent: 0 }],
  ['ae', 150, 100, { zerointerest: 'yes', disc_percent: -50 }],
  ['bh', 500, 0, { zerointerest: 'no', split_payment: 'no', disc_percent: 0, country: 'BH' }],
])('add to cart in %s: price %s, regular price %s', async (country, now, regular, item) => {
  store.dispatch(setCountry(country));
  addToCartLogEvent({ productData: withPrices(now, regular) });
  expect(await getMarketingPayloads()).toMatchObject([{ value: now, items: [item] }]);
});

test('adding a free gift to the cart isn’t logged', async () => {
  addToCartLogEvent({ productData: withPrices(0, 50) });
  expect(await getMarketingPayloads()).toEqual([]);
});

test('a grouped product is logged with the total price of its parts', async () => {
  // The parts cost 100 + 2 × 50 = 200 now and 150 + 2 × 125 = 400 regularly, hence the 50%
  // discount. The product's own price of 90 must not be used.
  const groupedProducts = [
    { ...withPrices(100, 150), qty: 1 },
    { ...withPrices(50, 125), qty: 2 },
  ];
  logProductViewItem({
    items: [{ ...withPrices(90), groupedProducts } as unknown as ProductDetail],
  });
  expect(await getMarketingPayloads()).toMatchObject([
    { value: 200, items: [{ price: 200, disc_percent: 50 }] },
  ]);
});

test('a product list logs each impression once, with the name of its row', async () => {
  // The null product must be skipped. The returned ids are passed back as `impressed`, which makes
  // the second call log nothing.
  const list = { items: [{ product: sofa }, { product: null }], rowData: { rowName: 'Best/New' } };
  const impressed = productImpressionEvents(list);
  expect(impressed).toEqual(['P1']);
  expect(productImpressionEvents({ ...list, impressed })).toEqual([]);

  logProductClicks({ items: [sofa], rowData: list.rowData, position: 0 });
  logProductClicks({ items: [sofa], variant: 'RECENTLY_VIEWED_ITEMS' });
  // Arrays must match in length, so three payloads also prove that the repeated impression wasn't
  // sent.
  expect(await getMarketingPayloads()).toMatchObject([
    { item_list_id: 'Best/New', items: [{ item_id: 'P1', item_list_name: 'Best/New' }] },
    { items: [{ item_list_id: 'Best_New', item_location_id: '0' }] },
    { items: [{ item_list_id: 'recently_viewed', item_list_name: 'Recently Viewed' }] },
  ]);
});
