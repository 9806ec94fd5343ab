import { useInfiniteQuery } from '@tanstack/react-query';

import { CATALOGUE_STALE_TIME_MS } from '#/core/queryClient';
import { useQueryKeys } from '#/core/queryKeys';
import { uniqueBy, useListControls } from '#/core/useListControls';
import { getAllIdeas } from '#/services/catalogue';
import { unwrap } from '#/services/clients/result';

const PAGE_SIZE = 20;

export function useIdeaPages() {
  const query = useInfiniteQuery({
    queryKey: useQueryKeys().ideas,
    queryFn: ({ pageParam }) => unwrap(getAllIdeas({ limit: PAGE_SIZE, page: pageParam })),
    initialPageParam: 0,
    getNextPageParam: ({ totalPages }, pages) =>
      pages.length < (totalPages ?? 0) ? pages.length : undefined,
    staleTime: CATALOGUE_STALE_TIME_MS,
  });
  const posts = query.data?.pages.flatMap((page) => page.list ?? []) ?? [];
  return { ...useListControls(query), posts: uniqueBy(posts, ({ _id }) => _id) };
}
