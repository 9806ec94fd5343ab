import { useEffect, useState } from 'react';

import type { SearchSuggestion } from '#/core/records/listing';
import { store } from '#/core/store';
import { getAutoSugggest } from '#/services/listing';

/** A pause in typing that is long enough to ask. */
const PAUSE_MS = 50;

/** What the shopper may be about to type. The former suggestions stay until new ones have come. */
export function useSuggestions(text: string): SearchSuggestion[] {
  const [suggestions, setSuggestions] = useState<SearchSuggestion[]>([]);
  useEffect(() => {
    let isLatest = true;
    async function ask() {
      const { country, language } = store.getState().auth;
      const found = text ? await getAutoSugggest({ query: text, country, language }) : undefined;
      if (isLatest) setSuggestions(found?.data ?? []);
    }
    const timer = setTimeout(ask, PAUSE_MS);
    return () => {
      isLatest = false;
      clearTimeout(timer);
    };
  }, [text]);
  return suggestions;
}
