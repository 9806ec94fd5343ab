import { useState } from 'react';

import { logError } from '#/core/report';

/**
 * Runs something that takes its time, once at a time: presses while it runs do nothing.
 *
 *   const [isAdding, add] = useBusy(() => addProductToCart(…));
 */
export function useBusy(work: () => Promise<unknown>): [isBusy: boolean, run: () => void] {
  const [isBusy, setBusy] = useState(false);

  function run() {
    if (isBusy) return;
    setBusy(true);
    void work()
      .catch(logError)
      .finally(() => setBusy(false));
  }
  return [isBusy, run];
}
