import { Analytics_Events, createAndStoreTrackData } from '#/core/analytics';
import { EVENT_NAME_LOG_SEARCH } from '#/core/constants/events';
import type { SubCategories } from '#/core/records/listing';
import { push } from '#/core/routes';

import { handleNavigateToPlp } from '../actions/openList';
import { saveRecentSearch } from './useRecentSearches';

export interface SearchTerm {
  text: string;
  /** Where the term came from, for analytics. */
  type: 'autoComplete' | 'recentSearches' | 'trending search' | 'WildCard';
}

const searchTrail = { source: 'Search', target: 'PLP' };

export function search({ text, type }: SearchTerm) {
  Analytics_Events({ eventName: EVENT_NAME_LOG_SEARCH, params: { search_term: text } });
  createAndStoreTrackData({ ...searchTrail, source_name: text, source_type: type });
  push('PLP', { query: text });
  void saveRecentSearch(text);
}

export type Shortcut = NonNullable<SubCategories['divecategories']>[number];

interface ShortcutParams {
  suggestion: string;
  /** The query parameter that filters by `value`. */
  filter?: string;
  value?: string;
  query: string;
}

/** Opens the results of a suggestion, filtered by one of its shortcuts. */
export function openShortcut({ suggestion, filter = '', value = '', query }: ShortcutParams) {
  const plpCategoryId = `/catalogsearch?query=${encodeValue(suggestion)}&${filter}=${encodeValue(value)}`;
  createAndStoreTrackData({ ...searchTrail, source_type: 'subCategories', source_name: query });
  handleNavigateToPlp({ plpCategoryId });
}

/** Escapes the "&" in "Chairs & Stools", but not what the service has already escaped. */
const encodeValue = (text: string) => text.replace(/[&#+\s]/g, encodeURIComponent);
