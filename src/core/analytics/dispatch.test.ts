/*
 * Checks what product analytics, marketing and attribution receive for an event, from the
 * dispatcher down to the queue. The mocked `queueRecord` is the point of observation: the
 * `dispatch` helper sends one event and turns the recorded calls into an object keyed by service.
 * The tests then compare names, params, failure handling and the delayed sign-out.
 */
import { queueRecord } from '#/platform/collector';
import { productAnalytics } from '#/platform/productAnalytics';

import { Analytics_Events } from './dispatch';
import type { EventName } from './events';

/**
 * `jest.mocked` only adds types, so `queueRecord` has to be a mock already.
 */
const mockQueueRecord = jest.mocked(queueRecord);

/**
 * All fields are optional because each service fills its own: attribution has a `token` where the
 * others have an `event`.
 */
interface TrackedEvent {
  event?: string;
  params?: object;
  payload?: { items?: object[] };
  token?: string;
  callbackParameters?: object;
  partnerParameters?: object;
}

/** Dispatches an event and returns what each service received. */
function dispatch(
  eventName: EventName,
  params: object = {},
  EventToken?: string,
): Record<'analytics' | 'marketing' | 'attribution', TrackedEvent> {
  // Drops the calls of earlier events but keeps a queued `mockImplementationOnce`, which the test
  // with the throwing service relies on.
  mockQueueRecord.mockClear();
  Analytics_Events({ eventName, params: { ...params }, EventToken });
  // Each call is a pair of service and record. A service that wasn’t called is missing from the
  // result, and a second call for the same service would replace the first.
  return Object.fromEntries(mockQueueRecord.mock.calls) as ReturnType<typeof dispatch>;
}

beforeAll(() => productAnalytics.setEnabled(true));

const sofa = { item_id: 'P1', item_name: 'Sofa', price: 1200 };
/**
 * Level 2 is left out on purpose of the fixture, so the joined category below has an empty middle:
 * 'Living >  > Sofas'.
 */
const [living, furniture] = [{ item_category: 'Living' }, { item_category3: 'Sofas' }];
/**
 * The upper-case fields are the personal ones that product analytics must not receive; `method`
 * may pass.
 */
const layla = { method: 'email', EMAIL: 'layla@example.com', MOBILE: '501234567' };

test.each<[EventName, ...(string | undefined)[]]>([
  // event, product analytics, marketing, attribution
  ['Screen_View', 'screen_view', 'Screen_View', 'f10epf'],
  ['Pdp_Share', 'Pdp_Share', 'custom_click', 'caller'],
  ['Add_To_Cart_Error', 'Add_To_Cart_Error', undefined, undefined],
  ['category viewed', undefined, 'category viewed', undefined],
  ['reviewSubmit', undefined, undefined, undefined],
])('%s is sent to its destinations under their own event names', (eventName, ...names) => {
  // The token 'caller' only shows up where the event has none of its own, as with `Pdp_Share`;
  // `Screen_View` keeps its own.
  const { analytics, marketing, attribution } = dispatch(eventName, {}, 'caller');
  expect(
    [analytics, marketing, attribution].map((tracked) => tracked?.event ?? tracked?.token),
  ).toEqual(names);
});

test('product analytics receives no personal data and fewer product fields', () => {
  const signup = dispatch('Signup', layla);
  expect(signup.analytics.params).toEqual({ method: 'email' });
  expect(signup.marketing.payload).toEqual(layla);
  expect(signup.attribution.callbackParameters).toEqual(layla);

  const item = { ...sofa, quantity: 2, prid: 'P1', material: 'Linen' };
  const checkout = dispatch('Checkout', { country: 'ae', COUNTRY: 'AE', items: [item] });
  // `toEqual` is strict about extra fields, so this proves that `COUNTRY`, `quantity`, `prid` and
  // `material` were removed.
  expect(checkout.analytics.params).toEqual({ country: 'ae', items: [sofa] });
  expect(checkout.marketing.payload?.items).toEqual([item]);
});

test.each<[EventName, object, object]>([
  [
    'Add_To_Cart',
    { currency: 'AED', items: [{ ...sofa, ...living, ...furniture }] },
    { 'Product Name': 'Sofa', Category: 'Living >  > Sofas', Price: 1200, PrId: 'P1' },
  ],
  [
    'Product_View_Item',
    { image: '//media.example/sofa.jpg', items: [sofa] },
    { 'Product Image': 'https://media.example/sofa.jpg' },
  ],
  [
    'Purchase',
    { value: 2400, transaction_id: 'VL1', currency: 'AED', items: [sofa, sofa, sofa] },
    { 'Cart value': 2400, 'Transaction Id': 'VL1', Currency: 'AED', 'Item count': 3 },
  ],
])('marketing receives additional params with %s', (eventName, params, additional) => {
  // `toMatchObject` tolerates further fields. Spreading `params` in checks that the original
  // params survive next to the additional ones.
  expect(dispatch(eventName, params).marketing.payload).toMatchObject({ ...params, ...additional });
});

test('search events only contain the search term', () => {
  const search_term = 'sofa';
  expect(dispatch('search', { search_term }).marketing.payload).toEqual({ term: 'sofa' });
  const params = { search_term, results: 12, items: [sofa] };
  // The number of results and the items are dropped for product analytics.
  expect(dispatch('search_results', params).analytics.params).toEqual({ search_term });
});

test('attribution receives string params, and the revenue of a purchase', () => {
  // The second item has no price, so `price` becomes '[10]' while `item_id` lists both ids.
  const items = [{ item_id: 'A1', price: 10 }, { item_id: 'B2' }];
  const params = { value: 10.5, currency: 'AED', transaction_id: 'VL1', isFirst: true, items };
  const { attribution } = dispatch('Purchase', {
    ...params,
    address: { city: 'Dubai' },
    coupon: null,
  });
  expect(attribution).toMatchObject({
    environment: 'sandbox',
    revenue: { amount: 10.5, currency: 'AED' },
    transactionId: 'VL1',
  });
  // The strict comparison shows that the nested address and the null coupon are left out.
  expect(attribution.partnerParameters).toEqual({
    value: '10.5',
    currency: 'AED',
    transaction_id: 'VL1',
    isFirst: 'true',
    item_id: '["A1","B2"]',
    price: '[10]',
  });
});

test('an event reaches the other services if one of them throws', () => {
  // Only the first call throws, which is the one for product analytics. Jest records a call even
  // if it throws, so 'analytics' is still among the keys.
  mockQueueRecord.mockImplementationOnce(() => {
    throw new Error('Queue full');
  });
  expect(Object.keys(dispatch('Login'))).toEqual(['analytics', 'marketing', 'attribution']);
});

test('the marketing identity is cleared shortly after the sign-out event', () => {
  // The fake clock has to be in place before the event is dispatched, or the delay would run on
  // the real one.
  jest.useFakeTimers();
  expect(dispatch('signout').marketing.event).toBe('sign_out');
  // After 499 ms only the event itself has been queued; one more millisecond completes the 500 ms
  // delay and queues the logout.
  jest.advanceTimersByTime(499);
  expect(mockQueueRecord).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(1);
  expect(mockQueueRecord.mock.lastCall).toEqual(['marketing', { logout: '' }]);
  jest.useRealTimers();
});
