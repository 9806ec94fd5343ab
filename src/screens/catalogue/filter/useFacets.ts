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
  /** For which all this holds. */
  filters: PlpFilter[];
}

/**
 * By what a list can be filtered. What was known stays until the answer for new filters has come,
 * however often that has to be asked for; `isCurrent` tells whether it has.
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
