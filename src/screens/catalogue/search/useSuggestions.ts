import { keepPreviousData, useQuery } from '@tanstack/react-query';

import { useQueryKeys } from '#/core/queryKeys';
import type { SearchSuggestion } from '#/core/records/listing';
import { useAppSelector } from '#/core/store';
import { useDebouncedValue } from '#/core/useDebouncedValue';
import { retryUnlessRejected, unwrap } from '#/services/clients/result';
import { getAutoSugggest } from '#/services/listing';

const DEBOUNCE_MS = 50;

/** Debounced search suggestions. The previous ones stay visible until new ones load or fail. */
export function useSuggestions(text: string): SearchSuggestion[] {
  const { country, language } = useAppSelector(({ auth }) => auth);
  const query = useDebouncedValue(text, DEBOUNCE_MS);
  const { data = [], failureCount } = useQuery({
    queryKey: useQueryKeys().searchSuggestions(query),
    queryFn: () => (query ? unwrap(getAutoSugggest({ query, country, language })) : []),
    staleTime: Infinity,
    placeholderData: keepPreviousData,
    retry: retryUnlessRejected,
  });
  return failureCount > 0 ? [] : data;
}
