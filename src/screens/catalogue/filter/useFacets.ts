import { useEffect, useState } from 'react';

import type { PlpFacet, PlpFilter } from '#/core/records/listing';
import { patiently } from '#/core/wait';
import { getProductList } from '#/services/listing';

interface Asked {
  categoryId?: string;
  query?: string;
  filters: PlpFilter[];
}

interface Answer {
  facets: PlpFacet[];
  /** How many products there are. */
  total: number;
  /** The filters that this is the answer for. */
  filters: PlpFilter[];
}

/**
 * The facets by which a list can be filtered. The former ones stay until those for new filters have
 * come, which are asked for until they do; `isCurrent` tells whether they have.
 */
export function useFacets({ categoryId, query, filters }: Asked) {
  const [answer, setAnswer] = useState<Answer>();
  const [failed, setFailed] = useState<PlpFilter[]>();
  const [attempt, setAttempt] = useState(0);
  useEffect(() => {
    let isWanted = true;
    const request = { categoryId, query, filters, showFacets: true, pageSize: 0 };
    void patiently(async () => {
      if (!isWanted) return;
      const { success, data, error } = await getProductList(request);
      if (!isWanted) return;
      setFailed(success ? undefined : filters);
      if (!success) throw error;
      setAnswer({ facets: data.facets ?? [], total: data.totalProducts ?? 0, filters });
    });
    return () => void (isWanted = false);
  }, [categoryId, query, filters, attempt]);

  return {
    ...answer,
    isCurrent: answer?.filters === filters,
    hasFailed: failed === filters,
    retry() {
      setFailed(undefined);
      setAttempt(attempt + 1);
    },
  };
}
