import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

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
import { useQueryKeys } from '#/core/queryKeys';
import { useAppSelector } from '#/core/store';
import { useDebouncedValue } from '#/core/useDebouncedValue';
import { retryUnlessRejected, unwrap } from '#/services/clients/result';
import { type PlaceSuggestion, searchPlaces } from '#/services/location';

import { useMapConfig, useMapTexts } from './texts';

interface PlaceSearchProps {
  /** The address under the pin, shown until the customer types. */
  address?: string;
  query?: string;
  onQueryChange: (text: string | undefined) => void;
  onSelect: (suggestion: PlaceSuggestion) => void;
  onClose: () => void;
}

export function PlaceSearch(props: PlaceSearchProps) {
  const { address = '', query, onQueryChange, onSelect, onClose } = props;
  const texts = useMapTexts();
  const strings = useCommonStrings();
  const suggestions = useSuggestions(query ?? '');
  useAccessibilityAnnouncement(
    suggestions.length > 0 ? pluralize(suggestions.length, strings.suggestions) : undefined,
  );
  // Freezes the address on focus, so that a geocoding response doesn’t replace it while the
  // customer starts typing.
  const [addressAtFocus, setAddressAtFocus] = useState<string>();
  return (
    <View style={styles.box}>
      <View style={styles.row}>
        <IconButton icon="back" label={strings.back} onPress={onClose} />
        <BaseTextInput
          value={query ?? addressAtFocus ?? address}
          onChangeText={onQueryChange}
          onFocus={() => setAddressAtFocus(address)}
          onBlur={() => setAddressAtFocus(undefined)}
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
            label={strings.clearSearch}
            onPress={() => onQueryChange('')}
          />
        ) : null}
      </View>
      {suggestions.map((suggestion) => (
        <Touchable
          key={suggestion.place_id}
          label={suggestion.description}
          onPress={() => {
            Keyboard.dismiss();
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

/** The previous suggestions stay visible until new ones load or fail. */
function useSuggestions(text: string): PlaceSuggestion[] {
  const { language, country } = useAppSelector((state) => state.auth);
  const input = useDebouncedValue(text, useMapConfig().debounce);
  const isLongEnough = input.trim().length >= 2;
  const { data = [], failureCount } = useQuery({
    queryKey: useQueryKeys().placeSuggestions(input),
    queryFn: () => (isLongEnough ? unwrap(searchPlaces({ input, language, country })) : []),
    placeholderData: keepPreviousData,
    retry: retryUnlessRejected,
  });
  return text && failureCount === 0 ? data : [];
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
