import { useState } from 'react';

import { KeyBoardAwareView, Screen } from '#/components';

import { PopularTerms } from './PopularTerms';
import { search } from './search';
import { SearchHeader } from './SearchHeader';
import { Suggestions } from './Suggestions';
import { useRecentSearches } from './useRecentSearches';
import { useSearchReports } from './useSearchReports';
import { useSuggestions } from './useSuggestions';

/** Finds products by what the shopper types, or by what is often looked for. */
export function SearchProduct() {
  const [text, setText] = useState('');
  const suggestions = useSuggestions(text);
  const recent = useRecentSearches();
  useSearchReports(text, suggestions);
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
          <Suggestions typed={text} suggestions={suggestions} onSelect={search} />
        ) : (
          <PopularTerms recent={recent} onSelect={search} />
        )}
      </KeyBoardAwareView>
    </Screen>
  );
}
