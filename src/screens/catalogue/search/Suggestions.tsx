import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  palette,
  Seperator,
  Touchable,
  useAccessibilityAnnouncement,
  useLanguage,
  useCommonStrings,
  VelmoraText,
} from '#/components';
import { pluralize } from '#/core/format';
import type { SearchSuggestion, SubCategories } from '#/core/records/listing';

import type { SearchTerm } from './search';
import { Shortcuts } from './Shortcuts';

/** More than these would lie under the keyboard. */
const MOST = 5;

interface SuggestionsProps {
  query: string;
  suggestions: SearchSuggestion[];
  onSelect: (term: SearchTerm) => void;
}

/** What the shopper may mean, and the parts of the likeliest. */
export function Suggestions({ query, onSelect, ...props }: SuggestionsProps) {
  const language = useLanguage();
  const suggestions = props.suggestions.filter(({ text }) => text);
  const [first] = suggestions;
  const shown = suggestions.slice(0, MOST);
  useAccessibilityAnnouncement(pluralize(shown.length, useCommonStrings().suggestions), {
    announceOnMount: true,
  });
  const parts = (first?.subCategories ?? {}) as SubCategories;
  return (
    <>
      {shown.map(({ text }, place) => (
        <Fragment key={`${place}${text}`}>
          {place > 0 && <Seperator />}
          <Touchable
            label={text ?? ''}
            onPress={() => onSelect({ text: text ?? '', type: 'autoComplete' })}
            style={styles.row}
          >
            <VelmoraText variant="T13">{text}</VelmoraText>
          </Touchable>
        </Fragment>
      ))}
      {parts.heading_en ? (
        <View style={styles.heading}>
          <VelmoraText variant="T13" mediumText accessibilityRole="header">
            {parts[`heading_${language}`] || parts.heading_en}
          </VelmoraText>
        </View>
      ) : null}
      <Shortcuts query={query} suggestion={first?.text ?? ''} subCategories={parts} />
    </>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 16 },
  heading: { paddingHorizontal: 16, paddingVertical: 12, backgroundColor: palette.grey_10 },
});
