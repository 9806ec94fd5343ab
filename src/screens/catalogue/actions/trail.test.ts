import { RECENTLY_VIEWED_ITEMS } from '#/core/constants/componentKeys';
import { store } from '#/core/store';
import { setCartAnalyticsData } from '#/core/store/analytic';

import type { TileProps } from '../records';
import { getNavigationTrail } from './trail';

test.each<[string, Omit<TileProps, 'product'>, object]>([
  [
    'a product list keeps the trail that led to it',
    { usedIn: 'plp', rowIndex: 2, columnIndex: 1 },
    { source: 'landing', source_name: 'Sofas', position: 6 },
  ],
  [
    'a list of scanned products has no position',
    { usedIn: 'scan-from-wishlist', rowIndex: 2 },
    { source: 'landing', source_name: 'Sofas', position: null },
  ],
  [
    'recommendations on a product page start a new trail',
    {
      usedIn: 'recommendation',
      variant: RECENTLY_VIEWED_ITEMS,
      productId: '20110',
      calledIn: 'pdp',
    },
    {
      source: 'landing',
      source_name: '20110',
      source_type: 'pdp',
      sub_source: 'recently viewed',
      position: 1,
    },
  ],
  [
    'recommendations on the home page start a new trail',
    { usedIn: 'recommendation', variant: RECENTLY_VIEWED_ITEMS, fromHomeScreen: true },
    { source: 'Home', source_type: 'carousel', sub_source: 'recently viewed', position: 1 },
  ],
])('%s', (_case, tile, trail) => {
  store.dispatch(setCartAnalyticsData({ source: 'landing', source_name: 'Sofas' }));
  expect(getNavigationTrail(tile as TileProps)).toEqual(trail);
});
