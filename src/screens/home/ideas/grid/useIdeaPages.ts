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
  const posts = list.pages.flatMap((page) => page.list ?? []);
  return { ...list, posts: uniqueBy(posts, ({ _id }) => _id) };
}
