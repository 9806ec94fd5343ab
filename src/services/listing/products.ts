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
  /** A link to a category: a path, which may have a query. */
  categoryId?: string;
  /** Searched for instead of what the link says. */
  query?: string;
  /** In products; 0 for the facets and totals alone. */
  pageSize?: number;
  /** The number of the page, from 0. */
  pageOffset?: number;
  showFacets?: boolean;
  filters?: PlpFilter[];
  /** Without a key the link's own order counts. */
  sort?: Sort;
  /** Products in one row. */
  numColumns?: number;
  /** "plp" for a list of its own, "recommendation" for products that go with another. */
  type?: string;
  recommendationId?: string;
  /** The product that the recommendations go with. */
  productId?: string;
  userId?: string;
  /** Ids in the order in which the first row is to stand. */
  sortedById?: string[];
}

/** One page of any list of products. It always asks the service: prices and stock change. */
export function getProductList({
  sortedById = [],
  ...request
}: ListRequest): Promise<ResultRecord<ProductList>> {
  return toResult(
    async () => {
      const started = Date.now();
      const variables = variablesOf(request);
      const { list } = await PlexorGraphqlClient.request(GET_PLP_LIST, variables);
      if (!list) throw new Error('The service gave no list');
      const { et, rt, tt } = (list.meta ?? {}) as PlpMetaData;
      logInfo('force', 'PLP DATALIST API TIME:', Date.now() - started, { et, rt, tt });
      return inOrder(list, sortedById);
    },
    logErrorAs('GET_PLP_LIST', request),
  );
}

/** The products with these SKUs, as far as the shop has them. */
export const getProductsBySku = (skus: string[], most = 10) =>
  getProductList({ filters: [{ id: { in: skus } }], numColumns: 1, pageSize: most });

function variablesOf({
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
    // As with the order, the link counts until the shopper says otherwise.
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

/** Products that were not named come first. */
function inOrder(list: ProductList, ids: string[]): ProductList {
  const [first, ...others] = list.blocks ?? [];
  if (ids.length === 0 || !first?.columns) return list;
  const columns = [...first.columns].sort(
    (one, other) => ids.indexOf(one.product?.id ?? '') - ids.indexOf(other.product?.id ?? ''),
  );
  return { ...list, blocks: [{ ...first, columns }, ...others] };
}
