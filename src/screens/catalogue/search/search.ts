import { Analytics_Events, createAndStoreTrackData } from '#/core/analytics';
import { EVENT_NAME_LOG_SEARCH } from '#/core/constants/events';
import type { SubCategories } from '#/core/records/listing';
import { push } from '#/core/routes';

import { handleNavigateToPlp } from '../actions/openList';
import { saveRecentSearch } from './useRecentSearches';

export interface SearchTerm {
  text: string;
  /** How the shopper came to it, as analytics knows it. */
  type: 'autoComplete' | 'recentSearches' | 'trending search' | 'WildCard';
}

const way = { source: 'Search', target: 'PLP' };

/** Shows the products that a term finds. */
export function search({ text, type }: SearchTerm) {
  Analytics_Events({ eventName: EVENT_NAME_LOG_SEARCH, params: { search_term: text } });
  createAndStoreTrackData({ ...way, source_name: text, source_type: type });
  push('PLP', { query: text });
  void saveRecentSearch(text);
}

export type Shortcut = NonNullable<SubCategories['divecategories']>[number];

interface Chosen {
  /** The suggestion that the shortcut belongs to. */
  suggestion: string;
  /** The link parameter that chooses a part of it. */
  filter?: string;
  value?: string;
  query: string;
}

/** Shows a part of what a suggestion finds. */
export function openShortcut({ suggestion, filter = '', value = '', query: typed }: Chosen) {
  const plpCategoryId = `/catalogsearch?query=${inLink(suggestion)}&${filter}=${inLink(value)}`;
  createAndStoreTrackData({ ...way, source_type: 'subCategories', source_name: typed });
  handleNavigateToPlp({ plpCategoryId });
}

/** "Chairs & Stools" is one value. What the service has escaped itself stays so. */
const inLink = (text: string) => text.replace(/[&#+\s]/g, encodeURIComponent);
