import { useState } from 'react';

import { KeyBoardAwareView, Screen } from '#/components';

import { PopularTerms } from './PopularTerms';
import { search, type SearchTerm } from './search';
import { SearchHeader } from './SearchHeader';
import { Suggestions } from './Suggestions';
import { useRecentSearches } from './useRecentSearches';
import { useSearchReports } from './useSearchReports';
import { useSuggestions } from './useSuggestions';

/** Finds products by what the shopper types, or by what is often looked for. */
export function SearchProduct() {
  const [text, setText] = useState('');
  const suggestions = useSuggestions(text);
  const { recent, remember } = useRecentSearches();
  useSearchReports(text, suggestions);

  function onSelectSearchItem(term: SearchTerm) {
    search(term);
    void remember(term.text);
  }
  return (
    <Screen
      header={
        <SearchHeader
          text={text}
          onChangeText={setText}
          onSubmit={() => onSelectSearchItem({ text, type: 'WildCard' })}
        />
      }
    >
      <KeyBoardAwareView>
        {suggestions.length > 0 ? (
          <Suggestions typed={text} suggestions={suggestions} onSelect={onSelectSearchItem} />
        ) : (
          <PopularTerms recent={recent} onSelect={onSelectSearchItem} />
        )}
      </KeyBoardAwareView>
    </Screen>
  );
}
