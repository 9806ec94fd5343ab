import { useEffect, useEffectEvent, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { useCommonStrings } from '#/components';
import type { PlpFilter, PlpMetaData, ProductList, Sort } from '#/core/records/listing';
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
import { type ProductPages, useProductPages } from './useProductPages';

interface DataListProps extends TileSettings {
  /** The link of a category. `query` searches within it. */
  plpCategoryId?: string;
  query?: string;
  /** Changing the filters or the sort order reloads the list. */
  selectedFilters?: PlpFilter[];
  selectedSortOption?: Sort;
  /** "plp" for a full list, "recommendation" for recommendations based on `productId`. */
  type?: string;
  recommendationId?: string;
  sortedById?: string[];
  /** Number of products per page. */
  initialPageSize?: number;

  /** Sets the screen’s title, and adds the wishlist and cart buttons to its header. */
  hasScreenHeader?: boolean;
  /** The screen’s title until the list has loaded. */
  plpCategoryName?: string;
  /** The product that a link promotes above the list. */
  promoSku?: string | null;

  /** Called if the list is empty. */
  showWidgetHandler?: () => void;
  /** Shown in the cart, where an empty list is a single line of text. */
  fromCart?: boolean;
  bounces?: boolean;
  style?: StyleProp<ViewStyle>;
}

const noFilters: PlpFilter[] = [];

/** The paginated products of a category, a search, an offer or a recommendation. */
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
  const { products } = useCommonStrings();
  const numColumns = tiles.numColumns ?? (device.isTablet ? 4 : 2);

  const pages = useProductPages({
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
  });
  useReportPages(pages, (firstPage) => {
    if (!firstPage?.totalPages) showWidgetHandler?.();
    reportListLoaded(firstPage, { plpCategoryId, query });
  });

  const Products = tiles.horizontal ? ProductStrip : ProductRows;
  return (
    <>
      {hasScreenHeader && (
        <ListScreenHeader
          title={
            query ||
            getTitle(pages.meta) ||
            plpCategoryName ||
            getSearchQuery(plpCategoryId) ||
            // An empty search, or an unknown category.
            (pages.status === 'loading' ? '' : products)
          }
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

/** Reports the sponsored products of each page, and calls back once the list has loaded or failed. */
function useReportPages(
  { pages, status }: ProductPages,
  onFirstResponse: (firstPage?: ProductList) => void,
) {
  const reported = useRef(new Set<ProductList>());
  const hasResponded = useRef(false);
  const isSettled = status === 'loaded' || status === 'failed';
  const report = useEffectEvent(() => {
    if (!hasResponded.current) onFirstResponse(pages[0]);
    hasResponded.current = true;
    for (const page of pages) {
      if (!reported.current.has(page)) reportSponsoredProducts(getBlockProducts(page.blocks));
      reported.current.add(page);
    }
  });
  useEffect(() => {
    if (isSettled) report();
  }, [isSettled, pages]);
}

const getTitle = ({ ar_title, en_title }: PlpMetaData) =>
  store.getState().auth.language === 'ar' ? ar_title : en_title;

const getSearchQuery = (link?: string) => readCategoryLink(link).query ?? '';
