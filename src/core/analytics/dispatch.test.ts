import { queueRecord } from '#/platform/collector';
import { productAnalytics } from '#/platform/productAnalytics';

import { Analytics_Events } from './dispatch';
import type { EventName } from './events';

const collected = jest.mocked(queueRecord);

interface Told {
  event?: string;
  params?: object;
  payload?: { items?: object[] };
  token?: string;
  callbackParameters?: object;
  partnerParameters?: object;
}

/** What each party hears of an event. */
function heard(
  eventName: EventName,
  params: object = {},
  EventToken?: string,
): Record<'analytics' | 'marketing' | 'attribution', Told> {
  collected.mockClear();
  Analytics_Events({ eventName, params: { ...params }, EventToken });
  return Object.fromEntries(collected.mock.calls) as ReturnType<typeof heard>;
}

beforeAll(() => productAnalytics.setCollecting(true));

const sofa = { item_id: 'P1', item_name: 'Sofa', price: 1200 };
const [living, furniture] = [{ item_category: 'Living' }, { item_category3: 'Sofas' }];
const layla = { method: 'email', EMAIL: 'layla@example.com', MOBILE: '501234567' };

test.each<[EventName, ...(string | undefined)[]]>([
  // event, product analytics, marketing, attribution
  ['Screen_View', 'screen_view', 'Screen_View', 'f10epf'],
  ['Pdp_Share', 'Pdp_Share', 'custom_click', 'caller'],
  ['Add_To_Cart_Error', 'Add_To_Cart_Error', undefined, undefined],
  ['category viewed', undefined, 'category viewed', undefined],
  ['reviewSubmit', undefined, undefined, undefined],
])('%s goes to those who want it, under their names', (eventName, ...names) => {
  const { analytics, marketing, attribution } = heard(eventName, {}, 'caller');
  expect([analytics, marketing, attribution].map((told) => told?.event ?? told?.token)).toEqual(
    names,
  );
});

test('product analytics hears nothing of the customer and less of the products', () => {
  const signup = heard('Signup', layla);
  expect(signup.analytics.params).toEqual({ method: 'email' });
  expect(signup.marketing.payload).toEqual(layla);
  expect(signup.attribution.callbackParameters).toEqual(layla);

  const item = { ...sofa, quantity: 2, prid: 'P1', material: 'Linen' };
  const checkout = heard('Checkout', { country: 'ae', COUNTRY: 'AE', items: [item] });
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
])('marketing hears more of %s', (eventName, params, more) => {
  expect(heard(eventName, params).marketing.payload).toMatchObject({ ...params, ...more });
});

test('of a search all hear the words alone', () => {
  const search_term = 'sofa';
  expect(heard('search', { search_term }).marketing.payload).toEqual({ term: 'sofa' });
  const found = { search_term, results: 12, items: [sofa] };
  expect(heard('search_results', found).analytics.params).toEqual({ search_term });
});

test('attribution gets texts, and what an order brought in', () => {
  const items = [{ item_id: 'A1', price: 10 }, { item_id: 'B2' }];
  const params = { value: 10.5, currency: 'AED', transaction_id: 'VL1', isFirst: true, items };
  const { attribution } = heard('Purchase', {
    ...params,
    address: { city: 'Dubai' },
    coupon: null,
  });
  expect(attribution).toMatchObject({
    environment: 'sandbox',
    revenue: { amount: 10.5, currency: 'AED' },
    transactionId: 'VL1',
  });
  expect(attribution.partnerParameters).toEqual({
    value: '10.5',
    currency: 'AED',
    transaction_id: 'VL1',
    isFirst: 'true',
    item_id: '["A1","B2"]',
    price: '[10]',
  });
});

test('a party that fails keeps the event from no other', () => {
  collected.mockImplementationOnce(() => {
    throw new Error('No room left');
  });
  expect(Object.keys(heard('Login'))).toEqual(['analytics', 'marketing', 'attribution']);
});

test('marketing forgets the customer after the sign-out', () => {
  jest.useFakeTimers();
  expect(heard('signout').marketing.event).toBe('sign_out');
  jest.advanceTimersByTime(499);
  expect(collected).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(1);
  expect(collected.mock.lastCall).toEqual(['marketing', { logout: '' }]);
  jest.useRealTimers();
});
