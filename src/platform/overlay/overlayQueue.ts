import { useEffect, useState } from 'react';

import { createObservable } from '#/platform/observable';

/** How many overlays are open, and how many of them cover all others. */
const open = createObservable(0);
const coveringAll = createObservable(0);

export const useHasOverlay = () => open.useValue() > 0;

/** Whether an overlay may be drawn: one that opens later than a cover of all waits for that to go. */
export function useCanOpenOverlay(coversAll = false) {
  const isCovered = coveringAll.useValue() > 0;
  const [waits, setWaits] = useState(isCovered && !coversAll);
  if (waits && !isCovered) setWaits(false);

  useEffect(() => {
    const counts = coversAll ? [open, coveringAll] : [open];
    for (const count of counts) count.set(count.get() + 1);
    return () => {
      for (const count of counts) count.set(count.get() - 1);
    };
  }, [coversAll]);
  return !waits;
}
