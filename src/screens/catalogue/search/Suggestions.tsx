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

/** More wouldn’t fit above the keyboard. */
const MAX_SUGGESTIONS = 5;

interface SuggestionsProps {
  query: string;
  suggestions: SearchSuggestion[];
  onSelect: (term: SearchTerm) => void;
}

/** Search suggestions, followed by shortcuts into the first one. */
export function Suggestions({ query, onSelect, ...props }: SuggestionsProps) {
  const language = useLanguage();
  const suggestions = props.suggestions.filter(({ text }) => text);
  const [first] = suggestions;
  const shown = suggestions.slice(0, MAX_SUGGESTIONS);
  useAccessibilityAnnouncement(pluralize(shown.length, useCommonStrings().suggestions), {
    announceOnMount: true,
  });
  const subCategories = (first?.subCategories ?? {}) as SubCategories;
  return (
    <>
      {shown.map(({ text }, index) => (
        <Fragment key={`${index}${text}`}>
          {index > 0 && <Seperator />}
          <Touchable
            label={text ?? ''}
            onPress={() => onSelect({ text: text ?? '', type: 'autoComplete' })}
            style={styles.row}
          >
            <VelmoraText variant="T13">{text}</VelmoraText>
          </Touchable>
        </Fragment>
      ))}
      {subCategories.heading_en ? (
        <View style={styles.heading}>
          <VelmoraText variant="T13" mediumText accessibilityRole="header">
            {subCategories[`heading_${language}`] || subCategories.heading_en}
          </VelmoraText>
        </View>
      ) : null}
      <Shortcuts query={query} suggestion={first?.text ?? ''} subCategories={subCategories} />
    </>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 16 },
  heading: { paddingHorizontal: 16, paddingVertical: 12, backgroundColor: palette.grey_10 },
});
