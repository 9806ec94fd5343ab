import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef } from 'react';

import { store } from '#/core/store';

/**
 * Calls `onView` with the visible items of a row when the row or the page has scrolled. Returns the
 * handler for the row’s own visibility changes.
 *
 * Subscribes to the store without a selector, because that would re-render all rows during scrolling.
 */
export function useVisibleItems(
  rowIndex: number,
  onView: (indexes: number[]) => void,
  /** For rows that don’t report the items visible on mount. */
  initialIndexes: number[] = [],
) {
  const visibleIndexes = useRef(initialIndexes);

  // Pages below this one in the stack share the visible rows in the store.
  const navigation = use(NavigationContext);
  const isInView = () => getVisibleRows().includes(rowIndex) && navigation?.isFocused() !== false;

  const report = useEffectEvent(() => isInView() && onView(visibleIndexes.current));
  useEffect(() => {
    let previousRows = getVisibleRows();
    return store.subscribe(() => {
      const rows = getVisibleRows();
      if (rows !== previousRows) report();
      previousRows = rows;
    });
  }, []);

  return (indexes: number[]) => {
    visibleIndexes.current = indexes;
    if (isInView()) onView(indexes);
  };
}

const getVisibleRows = () => store.getState().analytic.currentViewableRowsIndexes;
