import { RECENTLY_VIEWED_ITEMS } from '#/core/constants/componentKeys';
import { store } from '#/core/store';
import { setCartAnalyticsData } from '#/core/store/analytic';

import type { TileProps } from '../records';
import { getNavigationTrail } from './trail';

test.each<[string, Omit<TileProps, 'product'>, object]>([
  [
    'a list goes on with the way that led to it',
    { usedIn: 'plp', rowIndex: 2, columnIndex: 1 },
    { source: 'landing', source_name: 'Sofas', position: 6 },
  ],
  [
    'a list that does not count its places',
    { usedIn: 'scan-from-wishlist', rowIndex: 2 },
    { source: 'landing', source_name: 'Sofas', position: null },
  ],
  [
    "a product page's recommendations begin a new one",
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
    'so do those of the home page',
    { usedIn: 'recommendation', variant: RECENTLY_VIEWED_ITEMS, fromHomeScreen: true },
    { source: 'Home', source_type: 'carousel', sub_source: 'recently viewed', position: 1 },
  ],
])('%s', (_case, tile, trail) => {
  store.dispatch(setCartAnalyticsData({ source: 'landing', source_name: 'Sofas' }));
  expect(getNavigationTrail(tile as TileProps)).toEqual(trail);
});
