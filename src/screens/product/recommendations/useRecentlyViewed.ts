import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import type { PlpFilter } from '#/core/records/listing';

import { getRecentlyViewed } from '../visit/recentlyViewed';

/**
 * Asks a list for the products that were viewed on this device, and nothing before there are any.
 * The shopper may come back from another one.
 */
export function useRecentlyViewed(): PlpFilter[] | undefined {
  const [filters, setFilters] = useState<PlpFilter[]>();
  const read = useCallback(() => {
    void getRecentlyViewed().then((ids) => {
      const latest = ids.length > 0 ? [{ id: { in: ids } }] : undefined;
      setFilters((former) => (isSame(former, latest) ? former : latest));
    });
  }, []);
  useFocusEffect(read);
  return filters;
}

const isSame = (one?: PlpFilter[], other?: PlpFilter[]) =>
  JSON.stringify(one) === JSON.stringify(other);
