import type { RootStackRoutes, RouteName } from '#/core/routes';

import { getScreenUrl, parseScreenUrl } from './screens';

const opens = (address: string) => {
  const [path = '', query] = address.split('?');
  return parseScreenUrl(path, Object.fromEntries(new URLSearchParams(query)));
};

test.each<{ [Name in RouteName]: [Name, RootStackRoutes[Name]] }[RouteName]>([
  ['PDP', { productId: '20110' }],
  ['LandingPage', { pageId: 'summer', isLandingPage: true }],
  ['MyOrderDetails', { item: { referenceNo: 'AB-1' }, isStoreOrder: true }],
  [
    'MyOrderDetails',
    { item: { referenceNo: 'CNC1' }, isStoreOrder: false, isCnc: true, awsNo: 'AWS1' },
  ],
  ['PLP', { plpCategoryId: '/sofas', completeUrlObj: { query: { ft_color: 'Red', dir: 'asc' } } }],
])('another tab opens the same %s', (name, params) => {
  const address = getScreenUrl({ name, params });
  expect(opens(address)).toEqual({ name, params });
});

test('an address sets nothing but what its screen reads', () => {
  expect(opens('product?productId=20110&productDetail=x')?.params).toEqual({ productId: '20110' });
  expect(opens('information?url=https://evil.test')).toBeUndefined();
  expect(opens('order')).toBeUndefined();
});
