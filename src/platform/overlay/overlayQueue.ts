import { useEffect, useState } from 'react';

import { createObservable } from '#/platform/observable';

const overlayCount = createObservable(0);
const blockingCount = createObservable(0);

export const useHasOverlay = () => overlayCount.useValue() > 0;

/** False while a blocking overlay is open that was opened earlier. */
export function useCanOpenOverlay(isBlocking = false) {
  const isBlocked = blockingCount.useValue() > 0;
  const [isWaiting, setWaiting] = useState(isBlocked && !isBlocking);
  if (isWaiting && !isBlocked) setWaiting(false);

  useEffect(() => {
    const counts = isBlocking ? [overlayCount, blockingCount] : [overlayCount];
    for (const count of counts) count.set(count.get() + 1);
    return () => {
      for (const count of counts) count.set(count.get() - 1);
    };
  }, [isBlocking]);
  return !isWaiting;
}
