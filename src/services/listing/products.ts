import { listingGraphql } from '#/core/graphql';
import {
  type PlpFilter,
  type PlpMetaData,
  type ProductList,
  productList,
  type Sort,
} from '#/core/records/listing';
import { logInfo } from '#/core/report';
import { store } from '#/core/store';

import { PlexorGraphqlClient } from '../clients/listing';
import { logErrorAs, toResult, type ResultRecord } from '../clients/result';
import { readCategoryLink } from './categoryLink';

export const GET_PLP_LIST = listingGraphql(
  `query GET_PLP_LIST(
    $categoryId: String
    $store: Store!
    $showFacets: Boolean
    $pageSize: Int
    $pageOffset: Int
    $filters: [JSON]
    $sort: Sort
    $query: String
    $numColumns: Int
    $productId: String
    $type: String
    $recommendationId: String
    $userId: String
  ) {
    list(
      categoryId: $categoryId
      store: $store
      showFacets: $showFacets
      pageSize: $pageSize
      pageOffset: $pageOffset
      filters: $filters
      sort: $sort
      query: $query
      numColumns: $numColumns
      productId: $productId
      type: $type
      recommendationId: $recommendationId
      userId: $userId
    ) { ...productList }
  }`,
  [productList],
);

export interface ListRequest {
  /** A link to a category: a path with an optional query. */
  categoryId?: string;
  /** Overrides the search term of the link. */
  query?: string;
  /** Number of products. 0 returns only facets and totals. */
  pageSize?: number;
  /** Zero-based. */
  pageOffset?: number;
  showFacets?: boolean;
  filters?: PlpFilter[];
  /** Without a key, the link’s sort order applies. */
  sort?: Sort;
  /** Number of products per row. */
  numColumns?: number;
  /** "plp" for a category or search, "recommendation" for related products. */
  type?: string;
  recommendationId?: string;
  /** The product to recommend others for. */
  productId?: string;
  userId?: string;
  /** Product IDs that set the order of the first row. */
  sortedById?: string[];
}

/**
 * Loads a page of any product list. It’s never cached, as prices and stock change. Without any
 * products, the service may return no list.
 */
export function getProductList({
  sortedById = [],
  ...request
}: ListRequest): Promise<ResultRecord<ProductList>> {
  return toResult(
    async () => {
      const started = Date.now();
      const variables = toVariables(request);
      const response = await PlexorGraphqlClient.request(GET_PLP_LIST, variables);
      const list = response.list ?? ({} as ProductList);
      const { et, rt, tt } = (list.meta ?? {}) as PlpMetaData;
      logInfo('force', 'PLP DATALIST API TIME:', Date.now() - started, { et, rt, tt });
      return sortByIds(list, sortedById);
    },
    logErrorAs('GET_PLP_LIST', request),
  );
}

/** Products that don’t exist are left out. */
export const getProductsBySku = (skus: string[], limit = 10) =>
  getProductList({ filters: [{ id: { in: skus } }], numColumns: 1, pageSize: limit });

function toVariables({
  categoryId,
  query,
  sort,
  filters = [],
  pageSize = 20,
  pageOffset = 0,
  showFacets = false,
  numColumns = 2,
  ...recommendation
}: ListRequest) {
  const link = readCategoryLink(categoryId);
  const { country, language } = store.getState().auth;
  return {
    ...recommendation,
    categoryId: link.categoryId,
    query: query || link.query,
    sort: sort?.key ? sort : link.sort,
    // The link’s price range applies until the customer sets another one.
    filters:
      link.price && !filters.some((filter) => 'price' in filter)
        ? [...filters, { price: link.price }]
        : filters,
    store: { country, language },
    pageSize,
    pageOffset,
    showFacets,
    numColumns,
  };
}

/** Products that aren’t in `ids` come first. */
function sortByIds(list: ProductList, ids: string[]): ProductList {
  const [first, ...others] = list.blocks ?? [];
  if (ids.length === 0 || !first?.columns) return list;
  const columns = [...first.columns].sort(
    (one, other) => ids.indexOf(one.product?.id ?? '') - ids.indexOf(other.product?.id ?? ''),
  );
  return { ...list, blocks: [{ ...first, columns }, ...others] };
}
