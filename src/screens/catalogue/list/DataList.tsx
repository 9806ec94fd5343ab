import { useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { PlpFilter, PlpMetaData, Sort } from '#/core/records/listing';
import { store } from '#/core/store';
import { device } from '#/platform/device';
import { readCategoryLink } from '#/services/listing';

import { reportSponsoredProducts } from '../actions/sponsored';
import type { TileSettings } from '../records';
import { ListScreenHeader } from './ListScreenHeader';
import { ProductRows } from './ProductRows';
import { ProductStrip } from './ProductStrip';
import { reportListLoaded } from './reportListLoaded';
import { sortRecentlyViewed, getBlockProducts } from './rows';
import { useProductPages } from './useProductPages';

interface DataListProps extends TileSettings {
  /** A link to a category; `query` searches in it. */
  plpCategoryId?: string;
  query?: string;
  /** Other filters or another sort start the list again. */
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
  /** The product that a link asks to show first. */
  promoSku?: string | null;

  /** The list turned out to have no products. */
  showWidgetHandler?: () => void;
  /** The list stands in the cart: without products it says so in one line. */
  fromCart?: boolean;
  bounces?: boolean;
  style?: StyleProp<ViewStyle>;
}

const noFilters: PlpFilter[] = [];

/** The products of a category, a search, an offer or a recommendation, page by page. */
export function DataList(props: DataListProps) {
  const {
    plpCategoryId,
    query,
    selectedFilters = noFilters,
    selectedSortOption,
    type,
    recommendationId,
    sortedById,
    initialPageSize,
    hasScreenHeader = false,
    plpCategoryName = '',
    showWidgetHandler,
    fromCart = false,
    bounces = true,
    style,
    promoSku,
    ...tiles
  } = props;
  const numColumns = tiles.numColumns ?? (device.isTablet ? 4 : 2);

  const hasAnswered = useRef(false);
  const pages = useProductPages(
    {
      categoryId: plpCategoryId,
      query,
      filters: selectedFilters,
      sort: selectedSortOption,
      type,
      productId: tiles.productId,
      recommendationId,
      userId: '',
      sortedById,
      pageSize: initialPageSize,
      numColumns,
      showFacets: true,
    },
    (page, list) => {
      if (page === 0 && !list?.totalPages) showWidgetHandler?.();
      if (list) reportSponsoredProducts(getBlockProducts(list.blocks));
      if (!hasAnswered.current) reportListLoaded(list, { plpCategoryId, query });
      hasAnswered.current = true;
    },
  );

  const Products = tiles.horizontal ? ProductStrip : ProductRows;
  return (
    <>
      {hasScreenHeader && (
        <ListScreenHeader
          title={query || titleOf(pages.meta) || plpCategoryName || searchedIn(plpCategoryId)}
        />
      )}
      <Products
        pages={{ ...pages, rows: sortRecentlyViewed(pages.rows, props) }}
        tiles={{ ...tiles, numColumns }}
        fromCart={fromCart}
        bounces={bounces}
        promoSku={promoSku}
        style={style}
      />
    </>
  );
}

const titleOf = ({ ar_title, en_title }: PlpMetaData) =>
  store.getState().auth.language === 'ar' ? ar_title : en_title;

const searchedIn = (link?: string) => readCategoryLink(link).query ?? '';
