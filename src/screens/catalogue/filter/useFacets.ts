import { keepPreviousData, useQuery } from '@tanstack/react-query';

import { restartQuery } from '#/core/queryClient';
import { useQueryKeys } from '#/core/queryKeys';
import type { PlpFacet, PlpFilter } from '#/core/records/listing';
import { retryUnlessRejected, unwrap } from '#/services/clients/result';
import { getProductList } from '#/services/listing';

import {
  lacksSelection,
  restoreMissingSelections,
  withOptimisticSelection,
} from './facetSelection';

interface FacetRequest {
  categoryId?: string;
  query?: string;
  filters: PlpFilter[];
}

interface FacetResult {
  facets: PlpFacet[];
  /** Number of matching products. */
  total: number;
  /** The filters that the facets were loaded for. */
  filters: PlpFilter[];
}

/**
 * Loads a list’s facets and their selection, and retries if that fails. The previous facets stay
 * visible until the new ones load; `isCurrent` is false meanwhile.
 */
export function useFacets(request: FacetRequest) {
  const queryKey = useQueryKeys().facets(request);
  const { data, isPlaceholderData, failureCount } = useQuery({
    queryKey,
    queryFn: () => fetchFacets(request),
    placeholderData: keepPreviousData,
    retry: retryUnlessRejected,
  });
  const isCurrent = !!data && !isPlaceholderData;
  return {
    total: data?.total,
    facets: data?.facets.map((facet) =>
      withOptimisticSelection(facet, request.filters, data.filters),
    ),
    isCurrent,
    hasFailed: failureCount > 0 && !isCurrent,
    retry: () => restartQuery(queryKey),
  };
}

async function fetchFacets(request: FacetRequest): Promise<FacetResult> {
  const { filters } = request;
  const list = await fetchList(request);
  const facets = list.facets ?? [];
  // The service may reject a request without any filter.
  const unfilteredList = lacksSelection(facets, filters)
    ? await fetchList({ ...request, filters: [] }).catch(() => list)
    : list;
  return {
    facets: restoreMissingSelections(facets, filters, unfilteredList.facets ?? []),
    total: list.totalProducts ?? 0,
    filters,
  };
}

const fetchList = (request: FacetRequest) =>
  unwrap(getProductList({ ...request, showFacets: true, pageSize: 0 }));
