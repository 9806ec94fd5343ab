import { useState } from 'react';

import type { PlpMetaData, ProductList } from '#/core/records/listing';
import { useInfiniteQuery } from '#/core/useInfiniteQuery';
import { getProductList, type ListRequest } from '#/services/listing';

import { measureBanners } from './banners';
import type { ListRow } from './rows';

/**
 * The pages of a list. It starts again whenever it is given other filters or another sort: until then
 * its former rows stay. `onAnswer` hears of every answer; one without a list has failed.
 */
export function useProductPages(
  request: ListRequest,
  onAnswer: (page: number, list: ProductList | null) => void,
) {
  async function fetchPage(pageOffset: number) {
    const answer = await getProductList({ ...request, pageOffset });
    if (answer.data) await measureBanners(answer.data);
    return answer;
  }
  const list = useInfiniteQuery(fetchPage, {
    queryKey: JSON.stringify(request),
    isPublic: true,
    total: ({ totalPages }) => totalPages,
    onPageSettled: onAnswer,
  });

  const [shown, show] = useState(list.pages);
  if (list.pages.length > 0 && list.pages !== shown) show(list.pages);
  const isFirst = list.phase === 'first';
  return { ...list, rows: (isFirst ? shown : list.pages).flatMap(rowsOf), meta: metaOf(shown[0]) };
}

export type ProductPages = ReturnType<typeof useProductPages>;

const metaOf = (list?: ProductList) => (list?.meta ?? {}) as PlpMetaData;

const rowsOf = (list: ProductList): ListRow[] =>
  (list.blocks ?? []).map((block) => ({ ...block, meta: metaOf(list) }));
