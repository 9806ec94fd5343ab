import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef } from 'react';

import { store } from '#/core/store';

/**
 * Tells which places of a row are in view, each time that others have come into view in the row or
 * on the page. Gives what the row calls with the places that it shows.
 *
 * It draws nothing anew: that would cost every row a drawing while the page scrolls.
 */
export function useVisibleItems(
  rowIndex: number,
  onView: (places: number[]) => void,
  /** For rows that show some from the first. */
  shownAtStart: number[] = [],
) {
  const shown = useRef(shownAtStart);

  // Pages under this one hear of the same rows.
  const navigation = use(NavigationContext);
  const isInView = () => rowsInView().includes(rowIndex) && navigation?.isFocused() !== false;

  const tell = useEffectEvent(() => isInView() && onView(shown.current));
  useEffect(() => {
    let known = rowsInView();
    return store.subscribe(() => {
      const rows = rowsInView();
      if (rows !== known) tell();
      known = rows;
    });
  }, []);

  return (places: number[]) => {
    shown.current = places;
    if (isInView()) onView(places);
  };
}

const rowsInView = () => store.getState().analytic.currentViewableRowsIndexes;
