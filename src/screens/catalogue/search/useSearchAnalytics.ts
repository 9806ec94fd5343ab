import { useEffect, useEffectEvent } from 'react';

import { reportScreen } from '#/core/analytics';
import { EVENT_NAME_SCREEN_VIEW, EVENT_NAME_SCREEN_VIEW_COMPLETE } from '#/core/constants/events';
import type { SearchSuggestion } from '#/core/records/listing';

const SCREEN = 'Suggest';
const INITIAL_SECTIONS = 'Trending Searches, Summer Sale, Recent Searches';

/** Suggestions count as seen after this long without typing. */
const SEEN_MS = 5000;

/** Reports that the search was opened, and which suggestions were seen. */
export function useSearchAnalytics(text: string, suggestions: SearchSuggestion[]) {
  useEffect(
    () => reportScreen(EVENT_NAME_SCREEN_VIEW, SCREEN, { items_shown: INITIAL_SECTIONS }),
    [],
  );

  const joinSuggestions = useEffectEvent(() => suggestions.map((each) => each.text).join(','));
  useEffect(() => {
    const items_shown = joinSuggestions();
    const timer = setTimeout(
      () => reportScreen(EVENT_NAME_SCREEN_VIEW_COMPLETE, SCREEN, { items_shown }),
      SEEN_MS,
    );
    return () => clearTimeout(timer);
  }, [text]);
}
