import { useEffect, useState } from 'react';

import type { PlpFacet, PlpFilter } from '#/core/records/listing';
import { retryWithBackoff } from '#/core/wait';
import { getProductList } from '#/services/listing';

import {
  lacksSelection,
  restoreMissingSelections,
  withOptimisticSelection,
} from './facetSelection';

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
 * The facets by which a list can be filtered, with what is chosen of them now. The former ones stay
 * until those for new filters have come, which are asked for until they do; `isCurrent` tells whether
 * they have.
 */
export function useFacets({ categoryId, query, filters }: Asked) {
  const [answer, setAnswer] = useState<Answer>();
  const [failed, setFailed] = useState<PlpFilter[]>();
  const [attempt, setAttempt] = useState(0);
  useEffect(() => {
    let isWanted = true;
    void retryWithBackoff(async () => {
      if (!isWanted) return;
      try {
        const latest = await askFacets({ categoryId, query, filters });
        if (isWanted) setAnswer(latest);
      } catch (error) {
        if (isWanted) setFailed(filters);
        throw error;
      }
    });
    return () => void (isWanted = false);
  }, [categoryId, query, filters, attempt]);

  const isCurrent = answer?.filters === filters;
  return {
    total: answer?.total,
    facets: answer?.facets.map((facet) => withOptimisticSelection(facet, filters, answer.filters)),
    isCurrent,
    hasFailed: failed === filters && !isCurrent,
    retry() {
      setFailed(undefined);
      setAttempt(attempt + 1);
    },
  };
}

async function askFacets(asked: Asked): Promise<Answer> {
  const { filters } = asked;
  const list = await ask(asked);
  const facets = list.facets ?? [];
  const whole = lacksSelection(facets, filters) ? await ask({ ...asked, filters: [] }) : list;
  return {
    facets: restoreMissingSelections(facets, filters, whole.facets ?? []),
    total: list.totalProducts ?? 0,
    filters,
  };
}

async function ask(asked: Asked) {
  const { success, data, error } = await getProductList({
    ...asked,
    showFacets: true,
    pageSize: 0,
  });
  if (!success) throw error;
  return data;
}
