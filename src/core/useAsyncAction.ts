import { useState } from 'react';

import { logError } from '#/core/report';

/**
 * Runs something that takes its time, once at a time: presses while it runs do nothing.
 *
 *   const [isAdding, add] = useBusy(() => addProductToCart(…));
 */
export function useAsyncAction<Args extends unknown[]>(
  work: (...args: Args) => Promise<unknown>,
): [isBusy: boolean, run: (...args: Args) => void] {
  const [isBusy, setBusy] = useState(false);

  function run(...args: Args) {
    if (isBusy) return;
    setBusy(true);
    void work(...args)
      .catch(logError)
      .finally(() => setBusy(false));
  }
  return [isBusy, run];
}
