import { useRef, useState } from 'react';

import { logError } from '#/core/report';

/**
 * Runs an async action, and ignores further calls while it’s in progress.
 *
 *   const [isAdding, add] = useAsyncAction(() => addProductToCart(…));
 */
export function useAsyncAction<Args extends unknown[]>(
  action: (...args: Args) => Promise<unknown>,
): [isBusy: boolean, run: (...args: Args) => void] {
  const [isBusy, setBusy] = useState(false);
  // The state only changes with the next render.
  const isRunning = useRef(false);

  function run(...args: Args) {
    if (isRunning.current) return;
    isRunning.current = true;
    setBusy(true);
    void action(...args)
      .catch(logError)
      .finally(() => {
        isRunning.current = false;
        setBusy(false);
      });
  }
  return [isBusy, run];
}
