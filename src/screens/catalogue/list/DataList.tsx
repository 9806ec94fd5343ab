import type { StyleProp, ViewStyle } from 'react-native';

import type { ProductDetail } from '#/core/records/catalogue';

import type { PlpFilter, Sort, TileSettings } from '../records';

export interface DataListProps extends TileSettings {
  /** A link to a category; `query` searches in it. */
  plpCategoryId?: string;
  query?: string;
  /** A new list of filters or a new sort starts the list again, even with the same content. */
  selectedFilters?: PlpFilter[];
  selectedSortOption?: Sort;
  /** "plp" for a list of its own, "recommendation" for products that go with `productId`. */
  type?: string;
  recommendationId?: string;
  sortedById?: string[];
  /** In products. */
  initialPageSize?: number;

  /** The list names its screen and puts the wishlist and the cart into its header. */
  hasScreenHeader?: boolean;
  /** The name of the screen until the list tells its own. */
  plpCategoryName?: string;
  /** The product that a link asks to show first, and the same once its page was loaded. */
  promoSku?: string | null;
  slectedPlpProductData?: ProductDetail | null;

  /** The list turned out to have no products. */
  showWidgetHandler?: () => void;
  /** The list stands in the cart: without products it says so in one line. */
  fromCart?: boolean;
  bounces?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The products of a category, a search, an offer or a recommendation, page by page. */
export function DataList(_props: DataListProps) {
  return null;
}
