import { useState } from 'react';

import { KeyBoardAwareView, Screen } from '#/components';

import { RecentAndTrendingSearches } from './RecentAndTrendingSearches';
import { search } from './search';
import { SearchHeader } from './SearchHeader';
import { Suggestions } from './Suggestions';
import { useRecentSearches } from './useRecentSearches';
import { useSearchAnalytics } from './useSearchAnalytics';
import { useSuggestions } from './useSuggestions';

/** The search screen: suggestions while typing, otherwise recent and trending searches. */
export function SearchProduct() {
  const [text, setText] = useState('');
  const suggestions = useSuggestions(text);
  const recent = useRecentSearches();
  useSearchAnalytics(text, suggestions);
  return (
    <Screen
      header={
        <SearchHeader
          text={text}
          onChangeText={setText}
          onSubmit={() => search({ text, type: 'WildCard' })}
        />
      }
    >
      <KeyBoardAwareView>
        {suggestions.length > 0 ? (
          <Suggestions query={text} suggestions={suggestions} onSelect={search} />
        ) : (
          <RecentAndTrendingSearches recent={recent} onSelect={search} />
        )}
      </KeyBoardAwareView>
    </Screen>
  );
}
