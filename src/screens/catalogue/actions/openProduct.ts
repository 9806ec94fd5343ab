import { logProductClicks, type ShownIn } from '#/core/analytics';
import type { ProductDetail } from '#/core/records/catalogue';
import type { ProductListItem } from '#/core/records/listing';
import { push } from '#/core/routes';
import { store } from '#/core/store';
import { setCartAnalyticsData } from '#/core/store/analytic';

import type { TileProps } from '../records';
import { placeOf, trailTo } from './trail';

/** Opens the product's page, which shows at once what is known of it. */
export const openProductPage = (product: ProductListItem | ProductDetail) =>
  push('PDP', { productId: 'id' in product ? product.id : product._id, productDetail: product });

/** The same from a tile, which counts as a click on its product. */
export function openProduct(tile: TileProps) {
  const { product, afterOpen } = tile;
  openProductPage(product);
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
