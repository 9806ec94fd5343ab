import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  Icon,
  IconButton,
  palette,
  BaseTextInput,
  Touchable,
  useAccessibilityAnnouncement,
  useCommonStrings,
  VelmoraText,
} from '#/components';
import { pluralize } from '#/core/format';
import { useAppSelector } from '#/core/store';
import { type PlaceSuggestion, searchPlaces } from '#/services/location';

import { useMapConfig, useMapTexts } from './texts';

interface PlaceSearchProps {
  /** The address under the pin, shown while nothing is typed. */
  address?: string;
  query?: string;
  onQueryChange: (text: string | undefined) => void;
  onSelect: (suggestion: PlaceSuggestion) => void;
  onClose: () => void;
}

export function PlaceSearch(props: PlaceSearchProps) {
  const { address = '', query, onQueryChange, onSelect, onClose } = props;
  const texts = useMapTexts();
  const words = useCommonStrings();
  const suggestions = useSuggestions(query ?? '');
  useAccessibilityAnnouncement(
    suggestions.length > 0 ? pluralize(suggestions.length, words.suggestions) : undefined,
  );
  // An address that is found while the shopper begins to type stays out of the way.
  const [atFocus, setAtFocus] = useState<string>();
  return (
    <View style={styles.box}>
      <View style={styles.row}>
        <IconButton icon="back" label={words.back} onPress={onClose} />
        <BaseTextInput
          value={query ?? atFocus ?? address}
          onChangeText={onQueryChange}
          onFocus={() => setAtFocus(address)}
          onBlur={() => setAtFocus(undefined)}
          selectTextOnFocus
          placeholder={texts.searchPlaceholder}
          placeholderTextColor={palette.grey_8}
          autoCorrect={false}
          returnKeyType="search"
          style={styles.input}
        />
        {query ? (
          <IconButton
            icon="close"
            size={16}
            label={words.remove}
            onPress={() => onQueryChange('')}
          />
        ) : null}
      </View>
      {suggestions.map((suggestion) => (
        <Touchable
          key={suggestion.place_id}
          label={suggestion.description}
          onPress={() => {
            onQueryChange(undefined);
            onSelect(suggestion);
          }}
          style={styles.suggestion}
        >
          <Icon name="location" size={18} color={palette.grey_7} />
          <VelmoraText variant="T14" style={styles.description}>
            {suggestion.description}
          </VelmoraText>
        </Touchable>
      ))}
    </View>
  );
}

/** Asked once the shopper pauses; an answer for older letters is dropped. */
function useSuggestions(input: string) {
  const { language, country } = useAppSelector((state) => state.auth);
  const { debounce } = useMapConfig();
  const [found, setFound] = useState<{ input: string; suggestions: PlaceSuggestion[] }>();
  const isLongEnough = input.trim().length >= 2;
  useEffect(() => {
    if (!isLongEnough) return;
    let isLatest = true;
    const timer = setTimeout(async () => {
      const { data } = await searchPlaces({ input, language, country });
      if (isLatest) setFound({ input, suggestions: data ?? [] });
    }, debounce);
    return () => {
      isLatest = false;
      clearTimeout(timer);
    };
  }, [input, isLongEnough, language, country, debounce]);
  return isLongEnough ? (found?.suggestions ?? []) : [];
}

const styles = StyleSheet.create({
  box: {
    margin: 12,
    borderRadius: 8,
    backgroundColor: palette.white,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.2)',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 48, paddingHorizontal: 14 },
  input: { flex: 1, minWidth: 0, height: 48 },
  suggestion: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderColor: palette.grey_3,
  },
  description: { flex: 1 },
});
