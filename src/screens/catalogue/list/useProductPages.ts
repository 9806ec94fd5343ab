import { useState } from 'react';

import type { PlpMetaData, ProductList } from '#/core/records/listing';
import { useInfiniteQuery } from '#/core/useInfiniteQuery';
import { getProductList, type ListRequest } from '#/services/listing';

import { measureBanners } from './banners';
import type { ListRow } from './rows';

/**
 * The paginated products of a list. When the request changes, the previous rows stay visible until
 * the new first page loads. `onAnswer` is called for every response, with null if the request
 * failed.
 */
export function useProductPages(
  request: ListRequest,
  onAnswer: (page: number, list: ProductList | null) => void,
) {
  async function fetchPage(pageOffset: number) {
    const response = await getProductList({ ...request, pageOffset });
    if (response.data) await measureBanners(response.data);
    return response;
  }
  const list = useInfiniteQuery(fetchPage, {
    queryKey: JSON.stringify(request),
    isPublic: true,
    total: ({ totalPages }) => totalPages,
    onPageSettled: onAnswer,
  });

  const [shownPages, setShownPages] = useState(list.pages);
  if (list.pages.length > 0 && list.pages !== shownPages) setShownPages(list.pages);
  const isFirst = list.phase === 'first';
  return {
    ...list,
    rows: (isFirst ? shownPages : list.pages).flatMap(toRows),
    meta: getMeta(shownPages[0]),
  };
}

export type ProductPages = ReturnType<typeof useProductPages>;

const getMeta = (list?: ProductList) => (list?.meta ?? {}) as PlpMetaData;

const toRows = (list: ProductList): ListRow[] =>
  (list.blocks ?? []).map((block) => ({ ...block, meta: getMeta(list) }));
