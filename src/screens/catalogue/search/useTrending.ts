import { useQuery } from '@tanstack/react-query';

import { useQueryKeys } from '#/core/queryKeys';
import { useAppSelector } from '#/core/store';
import { retryUnlessRejected, unwrap } from '#/services/clients/result';
import { getTrendingSearch } from '#/services/listing';

export function useTrending(): string[] {
  const { country, language } = useAppSelector(({ auth }) => auth);
  const { data } = useQuery({
    queryKey: useQueryKeys().trendingSearches,
    queryFn: () => unwrap(getTrendingSearch({ country, language })),
    retry: retryUnlessRejected,
    staleTime: Infinity,
  });
  return data?.flatMap(({ searchTerm }) => searchTerm ?? []) ?? [];
}
