import type { RootStackRoutes, RouteName } from '#/core/routes';

import { getScreenUrl, parseScreenUrl } from './screens';

const parseUrl = (url: string) => {
  const [path = '', query] = url.split('?');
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
])('the URL of %s restores its params in another tab', (name, params) => {
  const url = getScreenUrl({ name, params });
  expect(parseUrl(url)).toEqual({ name, params });
});

test('a URL only sets the params that its screen supports', () => {
  expect(parseUrl('product?productId=20110&productDetail=x')?.params).toEqual({
    productId: '20110',
  });
  expect(parseUrl('information?url=https://evil.test')).toBeUndefined();
  expect(parseUrl('order')).toBeUndefined();
});
