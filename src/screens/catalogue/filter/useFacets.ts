import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { useQueryKeys } from '#/core/queryKeys';
import type { PlpFacet, PlpFilter } from '#/core/records/listing';
import { unwrap } from '#/services/clients/result';
import { getProductList } from '#/services/listing';

import { withOptimisticSelection } from './facetSelection';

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
 * Loads a list’s facets and their selection. The previous facets stay visible until the new ones load,
 * and if no product matches: the service then leaves out most of them.
 */
export function useFacets(request: FacetRequest) {
  const { data, isLoadingError, refetch } = useQuery({
    queryKey: useQueryKeys().facets(request),
    queryFn: () => fetchFacets(request),
  });
  const [previous, setPrevious] = useState(data);
  const shown = data?.total ? data : (previous ?? data);
  if (shown !== previous) setPrevious(shown);

  return {
    facets: shown?.facets.map((facet) =>
      withOptimisticSelection(facet, request.filters, shown.filters),
    ),
    /** Undefined until the current filters have loaded. */
    total: data?.total,
    isLoading: !data && !isLoadingError,
    hasFailed: isLoadingError,
    retry: refetch,
  };
}

async function fetchFacets(request: FacetRequest): Promise<FacetResult> {
  const list = await unwrap(getProductList({ ...request, showFacets: true, pageSize: 0 }));
  return {
    facets: list.facets ?? [],
    total: list.totalProducts ?? 0,
    filters: request.filters,
  };
}
