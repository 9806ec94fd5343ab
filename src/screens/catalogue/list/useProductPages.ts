import { CATALOGUE_STALE_TIME_MS } from '#/core/queryClient';
import { useQueryKeys } from '#/core/queryKeys';
import type { PlpMetaData, ProductList } from '#/core/records/listing';
import { usePaginatedQuery } from '#/core/usePaginatedQuery';
import { unwrap } from '#/services/clients/result';
import { getProductList, type ListRequest } from '#/services/listing';

import type { ListRow } from './rows';

/**
 * The paginated products of a list. When the request changes, the previous rows stay visible until
 * the new first page loads.
 */
export function useProductPages(request: ListRequest) {
  const list = usePaginatedQuery({
    queryKey: useQueryKeys().productList(request),
    fetchPage: (pageOffset) => unwrap(getProductList({ ...request, pageOffset })),
    getPageCount: ({ totalPages }) => totalPages,
    keepsPreviousData: true,
    staleTime: CATALOGUE_STALE_TIME_MS,
  });
  return { ...list, rows: list.pages.flatMap(toRows), meta: getMeta(list.pages[0]) };
}

export type ProductPages = ReturnType<typeof useProductPages>;

const getMeta = (list?: ProductList) => (list?.meta ?? {}) as PlpMetaData;

const toRows = (list: ProductList): ListRow[] =>
  (list.blocks ?? []).map((block) => ({ ...block, meta: getMeta(list) }));
