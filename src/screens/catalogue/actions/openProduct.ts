import { logProductClicks, type ProductListContext } from '#/core/analytics';
import type { ProductDetail } from '#/core/records/catalogue';
import type { ProductListItem } from '#/core/records/listing';
import { push } from '#/core/routes';
import { store } from '#/core/store';
import { setCartAnalyticsData } from '#/core/store/analytic';

import type { TileProps } from '../records';
import { getTilePosition, getNavigationTrail } from './trail';

/** Opens the product page, with the available data as a preview. */
export const openProductPage = (product: ProductListItem | ProductDetail) =>
  push('PDP', { productId: 'id' in product ? product.id : product._id, productDetail: product });

/** Opens the product of a tile and reports the click. */
export function openProduct(tile: TileProps) {
  const { product, onOpened } = tile;
  openProductPage(product);
  store.dispatch(setCartAnalyticsData(getNavigationTrail(tile)));
  logProductClicks({ items: [product], ...getListContext(tile) });
  onOpened?.(product);
}

/** The list’s details for analytics events. */
export const getListContext = (tile: TileProps): ProductListContext => ({
  plpMetaData: tile.plpMetaData,
  rowData: tile.rowData,
  variant: tile.variant,
  position: getTilePosition(tile) ?? undefined,
});
