import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { RECENT_SEARCHES } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';

const MAX_SEARCHES = 10;

/** The latest searches on this device, newest first. */
export function useRecentSearches(): string[] {
  const isFocused = useIsFocused();
  const [recent, setRecent] = useState<string[]>([]);
  useEffect(() => {
    if (!isFocused) return;
    RECENT_SEARCHES.get()
      .then((saved = []) => setRecent(saved))
      .catch(logError);
  }, [isFocused]);
  return recent;
}

export const saveRecentSearch = (text: string) =>
  RECENT_SEARCHES.update((saved = []) =>
    saved.includes(text) ? saved : [text, ...saved].slice(0, MAX_SEARCHES),
  ).catch((error) => logError(error, { where: 'customSearchListData ===> error ==>> ' }));
