import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import type { PlpFilter } from '#/core/records/listing';

import { getRecentlyViewed } from '../visit/recentlyViewed';

/**
 * A filter for the products viewed on this device, or undefined if there are none. It’s updated on
 * focus, as the customer may return from another product.
 */
export function useRecentlyViewed(): PlpFilter[] | undefined {
  const [filters, setFilters] = useState<PlpFilter[]>();
  const read = useCallback(() => {
    void getRecentlyViewed().then((ids) => {
      const latest = ids.length > 0 ? [{ id: { in: ids } }] : undefined;
      setFilters((previous) => (isSame(previous, latest) ? previous : latest));
    });
  }, []);
  useFocusEffect(read);
  return filters;
}

const isSame = (one?: PlpFilter[], other?: PlpFilter[]) =>
  JSON.stringify(one) === JSON.stringify(other);
