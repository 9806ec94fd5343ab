import type { UseInfiniteQueryResult } from '@tanstack/react-query';

import { usePullToRefresh } from './usePullToRefresh';

export type ListStatus = 'loading' | 'loadingMore' | 'loaded' | 'failed';

/** The status, pagination and pull-to-refresh props of a list that loads page by page. */
export function useListControls(query: UseInfiniteQueryResult<unknown>) {
  const { data, isFetching, hasNextPage, fetchNextPage, refetch } = query;
  return {
    status: getListStatus(query),
    hasMore: hasNextPage,
    fetchMore: () => {
      if (hasNextPage && !isFetching) void fetchNextPage();
    },
    retry: () => void (data ? fetchNextPage() : refetch()),
    ...usePullToRefresh(refetch),
  };
}

/** A failed refetch doesn’t count, because the list keeps its items. */
function getListStatus(query: UseInfiniteQueryResult<unknown>): ListStatus {
  if (query.isFetchingNextPage) return 'loadingMore';
  if (query.isFetchNextPageError) return 'failed';
  if (query.isLoadingError && !query.isFetching) return 'failed';
  return query.data && !query.isPlaceholderData ? 'loaded' : 'loading';
}

/** Items can move to the next page between two requests, and would then be listed twice. */
export const uniqueBy = <Item>(items: Item[], getKey: (item: Item) => unknown): Item[] => [
  ...new Map(items.map((item) => [getKey(item), item])).values(),
];
