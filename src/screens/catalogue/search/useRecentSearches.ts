import { useEffect, useState } from 'react';

import { RECENT_SEARCHES } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';

const MOST = 10;

/** The latest searches on this device, newest first. */
export function useRecentSearches() {
  const [recent, setRecent] = useState<string[]>([]);
  useEffect(() => {
    RECENT_SEARCHES.get()
      .then((kept = []) => setRecent(kept))
      .catch(logError);
  }, []);

  async function remember(text: string) {
    try {
      await RECENT_SEARCHES.update((known = []) =>
        known.includes(text) ? known : [text, ...known].slice(0, MOST),
      );
      setRecent((await RECENT_SEARCHES.get()) ?? []);
    } catch (error) {
      logError(error, { where: 'customSearchListData ===> error ==>> ' });
    }
  }
  return { recent, remember };
}
