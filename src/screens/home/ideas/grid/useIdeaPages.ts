import { CATALOGUE_STALE_TIME_MS } from '#/core/queryClient';
import { useQueryKeys } from '#/core/queryKeys';
import { uniqueBy, usePaginatedQuery } from '#/core/usePaginatedQuery';
import { getAllIdeas } from '#/services/catalogue';
import { unwrap } from '#/services/clients/result';

const PAGE_SIZE = 20;

export function useIdeaPages() {
  const list = usePaginatedQuery({
    queryKey: useQueryKeys().ideas,
    fetchPage: (page) => unwrap(getAllIdeas({ limit: PAGE_SIZE, page })),
    getPageCount: ({ totalPages }) => totalPages,
    staleTime: CATALOGUE_STALE_TIME_MS,
  });
  const { pages } = list;
  // Only changes with the pages: the list reports its end again for each new array.
  const posts = uniqueBy(
    pages.flatMap((page) => page.list ?? []),
    ({ _id }) => _id,
  );
  return { ...list, posts };
}
