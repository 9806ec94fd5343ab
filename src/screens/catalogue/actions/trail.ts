import {
  RECENTLY_VIEWED_ITEMS,
  RECOMMENDATION_WIDGET_CUSTOMER_ALSO_BOUGHTED,
  RECOMMENDATION_WIDGET_OFTEN_BROUGHT_TOGETHER,
  RECOMMENDATION_WIDGET_SIMILAR_PRODUCTS,
  RECOMMENDATION_WIDGET_SIMILAR_PRODUCTS_FROM_SELLER,
  RECOMMENDATION_WIDGET_YOU_MAY_ALSO_LIKE,
} from '#/core/constants/componentKeys';
import { store } from '#/core/store';
import type { NavigationTrail } from '#/core/store/analytic';

import type { TileProps } from '../records';

/** Names of the recommendation widgets in analytics, by component key. */
const recommendationNames: Record<string, string> = {
  [RECENTLY_VIEWED_ITEMS]: 'recently viewed',
  [RECOMMENDATION_WIDGET_SIMILAR_PRODUCTS]: 'Similar Product',
  [RECOMMENDATION_WIDGET_CUSTOMER_ALSO_BOUGHTED]: 'Customer also bought',
  [RECOMMENDATION_WIDGET_OFTEN_BROUGHT_TOGETHER]: 'Often Bought together',
  [RECOMMENDATION_WIDGET_YOU_MAY_ALSO_LIKE]: 'You may also like',
  [RECOMMENDATION_WIDGET_SIMILAR_PRODUCTS_FROM_SELLER]: 'Similar product from seller',
};

export const isRecommendation = ({ variant = '' }: TileProps) => variant in recommendationNames;

/** The tile’s position, starting at 1, or null in lists that don’t report one. */
export function getTilePosition({
  usedIn,
  rowIndex = 0,
  columnIndex = 0,
}: TileProps): number | null {
  if (usedIn === 'plp') return 2 * rowIndex + columnIndex + 1;
  return usedIn === 'recommendation' ? rowIndex + 1 : null;
}

/** The navigation trail to a tile. Recommendations start a new one. */
export function getNavigationTrail(tile: TileProps): NavigationTrail {
  const { trackData } = store.getState().analytic;
  const recommendation = recommendationNames[tile.variant ?? ''];
  if (!recommendation) return { ...trackData, position: getTilePosition(tile) };

  const { calledIn, productId, fromHomeScreen } = tile;
  const source = fromHomeScreen ? 'Home' : trackData.source;
  return {
    source_type: calledIn || 'carousel',
    position: getTilePosition(tile),
    ...(productId && { source_name: productId }),
    ...(source && { source }),
    sub_source: recommendation,
  };
}
