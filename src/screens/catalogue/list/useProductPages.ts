import { keepPreviousData, useInfiniteQuery } from '@tanstack/react-query';

import { CATALOGUE_STALE_TIME_MS } from '#/core/queryClient';
import { useQueryKeys } from '#/core/queryKeys';
import type { PlpMetaData, ProductList } from '#/core/records/listing';
import { useListControls } from '#/core/useListControls';
import { unwrap } from '#/services/clients/result';
import { getProductList, type ListRequest } from '#/services/listing';

import { measureBanners } from './banners';
import type { ListRow } from './rows';

/**
 * The paginated products of a list. When the request changes, the previous rows stay visible until
 * the new first page loads.
 */
export function useProductPages(request: ListRequest) {
  const query = useInfiniteQuery({
    queryKey: useQueryKeys().productList(request),
    queryFn: async ({ pageParam }) => {
      const list = await unwrap(getProductList({ ...request, pageOffset: pageParam }));
      await measureBanners(list);
      return list;
    },
    initialPageParam: 0,
    getNextPageParam: ({ totalPages }, pages) =>
      pages.length < (totalPages ?? 0) ? pages.length : undefined,
    placeholderData: keepPreviousData,
    staleTime: CATALOGUE_STALE_TIME_MS,
  });
  const pages = query.data?.pages ?? noPages;
  return {
    ...useListControls(query),
    pages,
    rows: pages.flatMap(toRows),
    meta: getMeta(pages[0]),
  };
}

const noPages: ProductList[] = [];

export type ProductPages = ReturnType<typeof useProductPages>;

const getMeta = (list?: ProductList) => (list?.meta ?? {}) as PlpMetaData;

const toRows = (list: ProductList): ListRow[] =>
  (list.blocks ?? []).map((block) => ({ ...block, meta: getMeta(list) }));
