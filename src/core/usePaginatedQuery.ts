import {
  hashKey,
  infiniteQueryOptions,
  keepPreviousData,
  type QueryKey,
  useInfiniteQuery,
  type UseInfiniteQueryResult,
} from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';

import { queryClient } from './queryClient';
import { usePullToRefresh } from './usePullToRefresh';

export type ListStatus = 'loading' | 'loadingMore' | 'loaded' | 'failed';

interface PaginatedQuery<Page> {
  queryKey: QueryKey;
  /** Page numbers start at 0. */
  fetchPage: (pageNumber: number) => Promise<Page>;
  getPageCount: (lastPage: Page) => number | null | undefined;
  staleTime?: number;
  /** When the key changes, the previous pages stay visible until the new first page loads. */
  keepsPreviousData?: boolean;
}

/** Loads a list page by page. Returns its pages, and what `<List>` and `<ListFooter>` need. */
export function usePaginatedQuery<Page>(list: PaginatedQuery<Page>) {
  const { queryKey, fetchPage, getPageCount, staleTime, keepsPreviousData } = list;
  const options = infiniteQueryOptions({
    queryKey,
    queryFn: ({ pageParam }) => fetchPage(pageParam),
    initialPageParam: 0,
    getNextPageParam: (lastPage, { length }) =>
      length < (getPageCount(lastPage) ?? 0) ? length : undefined,
    staleTime,
  });
  const query = useInfiniteQuery({
    ...options,
    placeholderData: keepsPreviousData ? keepPreviousData : undefined,
  });
  const { data, isFetching, hasNextPage, isFetchNextPageError, fetchNextPage, refetch } = query;

  // The list reports its end only once, possibly during a refetch: the next page is loaded afterwards.
  const id = hashKey(queryKey);
  const currentEnd = `${id} ${data?.pages.length}`;
  const [reachedEnd, setReachedEnd] = useState<string>();
  const needsNextPage = hasNextPage && reachedEnd === currentEnd && !isFetchNextPageError;
  const loadNextPage = useEffectEvent(() => void fetchNextPage());
  useEffect(() => {
    if (needsNextPage && !isFetching) loadNextPage();
  }, [needsNextPage, isFetching]);

  /** Only reloads the first page, and drops the others if that succeeds. */
  async function refresh() {
    // A next page that’s still loading is cancelled, and requested again after the refresh.
    if (!needsNextPage) setReachedEnd(undefined);
    void queryClient.cancelQueries({ queryKey, exact: true });
    const request = queryClient.infiniteQuery({ ...options, pages: 1, staleTime: 0 });
    return request.then(
      () => ({ isError: false }),
      () => ({ isError: true }),
    );
  }

  return {
    /** Changes with the list’s parameters. */
    id,
    pages: data?.pages ?? noPages,
    status: needsNextPage ? ('loadingMore' as const) : getListStatus(query),
    fetchMore() {
      if (isFetchNextPageError) void fetchNextPage();
      else setReachedEnd(currentEnd);
    },
    retry: () => void (data ? fetchNextPage() : refetch()),
    refresh,
    ...usePullToRefresh(refresh),
  };
}

const noPages: never[] = [];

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
