import { MutationObserver } from '@tanstack/react-query';

import { queryClient } from '#/core/queryClient';
import { waitAtMost } from '#/core/wait';

/** Longer than the timeout of any request. */
const MAX_WAIT_MS = 3 * 60_000;

/** Runs the requests of a scope one after the other. */
export async function runInOrder<Result>(scope: string, request: () => Promise<Result>) {
  const mutation = new MutationObserver(queryClient, {
    async mutationFn() {
      const result = request();
      // A request that awaits another one of its own scope would block the scope forever.
      await waitAtMost(MAX_WAIT_MS, result);
      return { result };
    },
    scope: { id: scope },
  });
  try {
    const { result } = await mutation.mutate();
    return await result;
  } finally {
    mutation.reset();
  }
}
