import { env } from '#/core/config/env';
import { COMPONENT_GOOGLE_MAP } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { queryClient } from '#/core/queryClient';
import { store } from '#/core/store';
import { setLogout, setUserToken } from '#/core/store/auth';
import { setScreenSettings } from '#/core/store/screen';
import { toast } from '#/platform/toast';

import { ideas } from '../../backend/data/ideas';
import { skuOf } from '../../backend/data/products';
import { places } from '../../backend/services/location/places';
import { testBackend } from '../../backend/testing';
import {
  createProductReview,
  getAllIdeas,
  getCartCoupons,
  getIdeaForId,
  getProductDeliveryTime,
  getProductDetailForMobile,
} from './catalogue';
import type { ResultRecord } from './clients/result';
import { getVouchersAndCouponsList } from './customer';
import { submitEnquiry } from './leads';
import { getAutoSugggest, getTrendingSearch } from './listing';
import { fetchLatAndLng, getExpressDeliveryAreas, getGeoCodeData, searchPlaces } from './location';
import { getOrderList, getOrdersDataForTracking, getStoreOrderList } from './orders';
import { getReturnData } from './returns';
import { getStoresList } from './stores';
import { getWallaetTransactionsList, viewWallet } from './wallet';
import { getWishlist } from './wishlist';

const backend = testBackend();
const country = 'ae';
const language = 'en';
const id = skuOf('sofa', 'sand');
const wallet = { country, mobileNumber: '501234567' };
const firstTransactions = {
  ...wallet,
  page: 0,
  pageSize: 10,
  search: '',
  sortBy: 'createdAt',
  sortOrder: 'DESC',
  status: '',
} as const;
const dubai = { lat: 25.2, lng: 55.27 };

const [{ id: ideaId = '' } = {}] = ideas;
const [{ id: placeId = '' } = {}] = places;

const review = {
  orderId: 'VL100001',
  typeIdentifier: 'product',
  typeId: id,
  rating: 5,
  title: 'Soft',
  sellerId: '',
  review: 'We never leave it.',
  wentWrong: [],
  reviewBy: { name: 'Layla Haddad', email: 'layla@example.com', customerId: 'demo-layla' },
};
const lead = {
  first_name: 'Layla',
  last_name: 'Haddad',
  comments: 'Which fabric is best with cats?',
  mobile: '501234567',
  email: 'layla@example.com',
  country,
  lead_type: 'sofa',
  store: 'AE01',
  product_features: [],
};

/** Each action with a part of the expected data. */
const actions: [name: string, service: string, () => Promise<ResultRecord<unknown>>, object][] = [
  [
    'a product',
    'catalogue',
    () => getProductDetailForMobile({ id, country, language }),
    { _id: id },
  ],
  [
    'a delivery estimate',
    'catalogue',
    () => getProductDeliveryTime({ ...dubai, rec: 7, sku: id, sellerId: 'S1' }),
    { startDay: 2, endDay: 4 },
  ],
  ['a review', 'catalogue', () => createProductReview({ ratingReview: review }), {}],
  ['ideas', 'catalogue', () => getAllIdeas({ limit: 2, page: 0 }), { list: [{}, {}] }],
  ['an idea', 'catalogue', () => getIdeaForId({ id: ideaId }), { list: [{ _id: ideaId }] }],
  ['offers', 'catalogue', () => getCartCoupons({ country }), [{ codes: expect.any(Array) }]],
  ['stores', 'stores', () => getStoresList(country), [{ storeCode: expect.any(String) }]],
  [
    'a place',
    'location',
    () => fetchLatAndLng({ placeId, language }),
    { geometry: { location: { lat: expect.any(Number) } } },
  ],
  [
    'the address of a position',
    'location',
    () => getGeoCodeData({ ...dubai, language }),
    { status: 'OK' },
  ],
  [
    'matching places',
    'maps',
    () => searchPlaces({ input: 'deira', language }),
    [{ place_id: 'dubai-deira' }],
  ],
  [
    'express delivery areas',
    'areas',
    () => getExpressDeliveryAreas(env.DELIVERY_AREAS_URL),
    { features: expect.any(Array) },
  ],
  ['a wallet', 'wallet', () => viewWallet(wallet), { balance: { redeemableAmount: 325.5 } }],
  [
    'wallet transactions',
    'wallet',
    () => getWallaetTransactionsList(firstTransactions),
    { tabs: { history: { pageInfo: { currentPage: 0 } } } },
  ],
  ['an enquiry', 'leads', () => submitEnquiry({ data: lead }), { resdata: { code: '100' } }],
  ['suggestions', 'listing', () => getAutoSugggest({ query: 'so', country, language }), []],
  ['trending searches', 'listing', () => getTrendingSearch({ country, language }), []],
];

beforeEach(() => {
  store.dispatch(setLogout());
  store.dispatch(setUserToken(backend.headers('layla@example.com').authorization.slice(7)));
});

for (const [name, service, request, expected] of actions) {
  test(`${name}: returns the service’s data, or an error if the service fails`, async () => {
    const { data } = await request();
    expect(
      Array.isArray(expected) ? (data as unknown[]).slice(0, expected.length) : data,
    ).toMatchObject(expected);

    for (const kind of ['down', 'nonsense', 'refuse'] as const) {
      // Customers without a wallet are rejected, too.
      if (kind === 'refuse' && service === 'wallet') continue;
      backend.faults.clear();
      queryClient.clear();
      backend.faults.set({ service, kind });
      expect(await request()).toMatchObject({ success: false, data: null });
    }
  });
}

test('customers without any records get empty lists if a service returns that as an error', async () => {
  backend.faults.set({ service: '*', kind: 'refuse', message: 'No records found' });
  const firstPage = { country, start: 0, limit: 5 };
  const newestFirst = { range: '-12', sortBy: 'created_at', orderBy: 'desc' } as const;
  const lists = await Promise.all([
    getOrderList({ ...firstPage, ...newestFirst }),
    getStoreOrderList(wallet),
    getOrdersDataForTracking({ country }),
    getReturnData({ ...firstPage, customer_id: 'demo-layla' }),
    getVouchersAndCouponsList(),
    getWishlist(),
    viewWallet(wallet),
    getWallaetTransactionsList(firstTransactions),
  ]);
  expect(lists.map(({ data }) => data)).toEqual([{ orderList: [] }, [], [], [], [], [], {}, {}]);
});

test('a product that can’t be loaded shows an error toast; a delivery estimate requires a seller', async () => {
  const show = jest.fn();
  toast.registerHost({ show, hide() {} });
  backend.faults.set({ service: 'catalogue', kind: 'refuse', message: 'Sold under the counter' });
  await getProductDetailForMobile({ id });
  expect(show.mock.calls).toMatchObject([[{ type: 'error', text1: 'Sold under the counter' }]]);

  backend.faults.clear();
  expect((await getProductDeliveryTime({ ...dubai, rec: 7, sku: id })).success).toBe(false);
});

test('stores are loaded by country, and only code 200 is a success', async () => {
  expect((await getStoresList('qa')).data).toContainEqual(
    expect.objectContaining({ storeCode: 'QA01' }),
  );
  backend.faults.set({ service: 'stores', kind: 'refuse' });
  expect((await getStoresList('qa')).error?.message).toBe('Store fetching failed');
});

test.each([
  ['succeed', {}, true],
  ['fail if the provider rejects the key', { gmapKey: 'expired' }, false],
])(
  'the settings can switch places and addresses to the maps provider’s API: requests %s',
  async (_case, key, isSuccess) => {
    const config = { useCustomePlacesAPIs: false, ...key };
    const map = { componentName: COMPONENT_GOOGLE_MAP, componentData: {}, config };
    const screen = { screenName: SCREEN_NAME_CHECKOUT, componentsCollection: { items: [map] } };
    store.dispatch(setScreenSettings({ screensCollection: { items: [screen] } }));
    backend.faults.set({ service: 'location', kind: 'down' });
    const results = await Promise.all([
      searchPlaces({ input: 'deira', language }),
      fetchLatAndLng({ placeId, language }),
      getGeoCodeData({ ...dubai, language }),
    ]);
    expect(results.map(({ success }) => success)).toEqual([isSuccess, isSuccess, isSuccess]);
  },
);
