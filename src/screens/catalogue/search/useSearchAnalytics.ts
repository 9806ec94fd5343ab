import { useEffect, useEffectEvent } from 'react';

import { reportScreen } from '#/core/analytics';
import { EVENT_NAME_SCREEN_VIEW, EVENT_NAME_SCREEN_VIEW_COMPLETE } from '#/core/constants/events';
import type { SearchSuggestion } from '#/core/records/listing';

const SCREEN = 'Suggest';
const OFFERED = 'Trending Searches, Summer Sale, Recent Searches';

/** After this time without typing the suggestions count as seen. */
const SEEN_MS = 5000;

/** Tells analytics that the search was opened, and what it suggested. */
export function useSearchAnalytics(text: string, suggestions: SearchSuggestion[]) {
  useEffect(() => reportScreen(EVENT_NAME_SCREEN_VIEW, SCREEN, { items_shown: OFFERED }), []);

  const suggested = useEffectEvent(() => suggestions.map((each) => each.text).join(','));
  useEffect(() => {
    const items_shown = suggested();
    const timer = setTimeout(
      () => reportScreen(EVENT_NAME_SCREEN_VIEW_COMPLETE, SCREEN, { items_shown }),
      SEEN_MS,
    );
    return () => clearTimeout(timer);
  }, [text]);
}
