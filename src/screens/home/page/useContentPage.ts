import { useEffect, useEffectEvent } from 'react';

import { useInternetReachable } from '#/core/device';
import { useAppSelector } from '#/core/store';
import { type PageState, selectPageState } from '#/core/store/landing';
import { getHomePage } from '#/services/content';

export interface RefreshablePage extends PageState {
  refresh: () => Promise<{ success: boolean }>;
}

/** A CMS page in the current language, fetched unless it’s already in the store. */
export function useContentPage(pageId: string, fetchPage = getHomePage): RefreshablePage {
  const language = useAppSelector(({ auth }) => auth.language);
  const pageState = useAppSelector((state) => selectPageState(state, { pageId, language }));
  const isOffline = useInternetReachable().isInternetReachable === false;

  const fetchMissing = useEffectEvent(() => {
    if (!pageState.page && !pageState.isLoading) void fetchPage({ pageId, language });
  });
  const isRequested = pageState.isLoading !== undefined;
  useEffect(() => fetchMissing(), [pageId, language, isOffline, isRequested]);

  return { ...pageState, refresh: () => fetchPage({ pageId, language }) };
}
