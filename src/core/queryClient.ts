import { focusManager, QueryClient } from '@tanstack/react-query';

import { onAppResume } from './device';

/**
 * The cache of server data. Failed requests aren’t retried automatically, because most screens have a
 * retry button.
 */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: { networkMode: 'always', retry: false },
  },
});

/** Lists that were opened recently don’t reload all of their pages. */
export const CATALOGUE_STALE_TIME_MS = 5 * 60 * 1000;

// Queries count as focused all the time, and refetch only after a long absence.
focusManager.setEventListener(() => undefined);
focusManager.setFocused(true);
onAppResume(() => focusManager.onFocus());
