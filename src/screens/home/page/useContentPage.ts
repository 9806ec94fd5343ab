import { useEffect, useEffectEvent } from 'react';

import { useInternetReachable } from '#/core/device';
import { useAppSelector } from '#/core/store';
import { type PageState, selectPageState } from '#/core/store/landing';
import { getHomePage } from '#/services/content';

export interface ShownPage extends PageState {
  /** Asks for it anew, whatever is there. */
  refresh: () => Promise<{ success: boolean }>;
}

/** A page in the shopper's language. It is fetched where it is not there yet. */
export function useContentPage(pageId: string, fetchPage = getHomePage): ShownPage {
  const language = useAppSelector(({ auth }) => auth.language);
  const held = useAppSelector((state) => selectPageState(state, { pageId, language }));
  const isOffline = useInternetReachable().isInternetReachable === false;

  const fetchMissing = useEffectEvent(() => {
    if (!held.page && !held.isLoading) void fetchPage({ pageId, language });
  });
  useEffect(() => fetchMissing(), [pageId, language, isOffline]);

  return { ...held, refresh: () => fetchPage({ pageId, language }, true) };
}
