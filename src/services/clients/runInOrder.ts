import { MutationObserver } from '@tanstack/react-query';

import { queryClient } from '#/core/queryClient';

/**
 * Runs the requests of a scope one after the other. A request that awaits another one of its own scope
 * would never end.
 */
export async function runInOrder<Result>(scope: string, request: () => Promise<Result>) {
  const mutation = new MutationObserver(queryClient, {
    mutationFn: request,
    scope: { id: scope },
  });
  try {
    return await mutation.mutate();
  } finally {
    mutation.reset();
  }
}
