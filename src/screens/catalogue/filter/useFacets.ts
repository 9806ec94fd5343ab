import { useEffect, useState } from 'react';

import type { PlpFacet, PlpFilter } from '#/core/records/listing';
import { retryWithBackoff } from '#/core/wait';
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
 * Loads a list's facets and their selection, and retries if that fails. The previous facets stay
 * visible until the new ones load; `isCurrent` is false meanwhile.
 */
export function useFacets({ categoryId, query, filters }: FacetRequest) {
  const [result, setResult] = useState<FacetResult>();
  const [failedFilters, setFailedFilters] = useState<PlpFilter[]>();
  const [attempt, setAttempt] = useState(0);
  useEffect(() => {
    let isActive = true;
    void retryWithBackoff(async () => {
      if (!isActive) return;
      try {
        const latest = await fetchFacets({ categoryId, query, filters });
        if (isActive) setResult(latest);
      } catch (error) {
        if (isActive) setFailedFilters(filters);
        throw error;
      }
    });
    return () => void (isActive = false);
  }, [categoryId, query, filters, attempt]);

  const isCurrent = result?.filters === filters;
  return {
    total: result?.total,
    facets: result?.facets.map((facet) => withOptimisticSelection(facet, filters, result.filters)),
    isCurrent,
    hasFailed: failedFilters === filters && !isCurrent,
    retry() {
      setFailedFilters(undefined);
      setAttempt(attempt + 1);
    },
  };
}

async function fetchFacets(request: FacetRequest): Promise<FacetResult> {
  const { filters } = request;
  const list = await fetchList(request);
  const facets = list.facets ?? [];
  const unfilteredList = lacksSelection(facets, filters)
    ? await fetchList({ ...request, filters: [] })
    : list;
  return {
    facets: restoreMissingSelections(facets, filters, unfilteredList.facets ?? []),
    total: list.totalProducts ?? 0,
    filters,
  };
}

async function fetchList(request: FacetRequest) {
  const { success, data, error } = await getProductList({
    ...request,
    showFacets: true,
    pageSize: 0,
  });
  if (!success) throw error;
  return data;
}
