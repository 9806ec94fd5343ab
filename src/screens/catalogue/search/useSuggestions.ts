import { useEffect, useState } from 'react';

import type { SearchSuggestion } from '#/core/records/listing';
import { store } from '#/core/store';
import { getAutoSugggest } from '#/services/listing';

const DEBOUNCE_MS = 50;

/** Debounced search suggestions. The previous ones stay visible until new ones load. */
export function useSuggestions(text: string): SearchSuggestion[] {
  const [suggestions, setSuggestions] = useState<SearchSuggestion[]>([]);
  useEffect(() => {
    let isLatest = true;
    async function fetchSuggestions() {
      const { country, language } = store.getState().auth;
      const response = text ? await getAutoSugggest({ query: text, country, language }) : undefined;
      if (isLatest) setSuggestions(response?.data ?? []);
    }
    const timer = setTimeout(fetchSuggestions, DEBOUNCE_MS);
    return () => {
      isLatest = false;
      clearTimeout(timer);
    };
  }, [text]);
  return suggestions;
}
