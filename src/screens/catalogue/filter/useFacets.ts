import { useEffect, useState } from 'react';

import type { PlpFacet, PlpFilter } from '#/core/records/listing';
import { patiently } from '#/core/wait';
import { getProductList } from '#/services/listing';

interface Asked {
  categoryId?: string;
  query?: string;
  filters: PlpFilter[];
}

/**
 * By what a list can be filtered. What was known stays until the answer for new filters has come,
 * however often that has to be asked for; `isCurrent` tells whether it has.
 */
export function useFacets({ categoryId, query, filters }: Asked) {
  const [answer, setAnswer] = useState<{ facets: PlpFacet[]; filters: PlpFilter[] }>();
  useEffect(() => {
    let isWanted = true;
    const request = { categoryId, query, filters, showFacets: true, pageSize: 0 };
    void patiently(async () => {
      if (!isWanted) return;
      const { success, data, error } = await getProductList(request);
      if (!success) throw error;
      if (isWanted) setAnswer({ facets: data.facets ?? [], filters });
    });
    return () => void (isWanted = false);
  }, [categoryId, query, filters]);
  return { facets: answer?.facets, isCurrent: answer?.filters === filters };
}
