import { logProductClicks, type ShownIn } from '#/core/analytics';
import { push } from '#/core/routes';
import { store } from '#/core/store';
import { setCartAnalyticsData } from '#/core/store/analytic';

import type { TileProps } from '../records';
import { placeOf, trailTo } from './trail';

/** Opens the page of a tile's product, which shows at once what the tile knows. */
export function openProduct(tile: TileProps) {
  const { product, afterOpen } = tile;
  push('PDP', { productId: product.id, productDetail: product });
  store.dispatch(setCartAnalyticsData(trailTo(tile)));
  logProductClicks({ items: [product], ...shownIn(tile) });
  afterOpen?.(product);
}

/** What analytics is told of the list that shows a tile. */
export const shownIn = (tile: TileProps): ShownIn => ({
  plpMetaData: tile.plpMetaData,
  rowData: tile.rowData,
  variant: tile.variant,
  position: placeOf(tile) ?? undefined,
});
