import { useRef } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';

import {
  BackButton,
  Icon,
  IconButton,
  palette,
  BaseTextInput,
  useCommonStrings,
} from '#/components';
import { reportClick } from '#/core/analytics';
import { SEARCH_DATA } from '#/core/constants/componentKeys';
import { SCREEN_NAME_SEARCH } from '#/core/constants/screens';
import { SCANNED_IN_SEARCH } from '#/core/constants/storageKeys';
import { type ByCountry, useConfig } from '#/core/settings';
import { openSheet } from '#/core/sheets';
import { useScreenName } from '#/platform/focus';

import { ScanButton } from '../scan/ScanButton';
import { useSearchTexts } from './texts';

interface SearchHeaderProps {
  text: string;
  onChangeText: (text: string) => void;
  onSubmit: () => void;
}

const defaultConfig = { showScanButton: {} as ByCountry<unknown> };

export function SearchHeader({ text, onChangeText, onSubmit }: SearchHeaderProps) {
  const { SearchPlaceholderTitle } = useSearchTexts();
  const { showScanButton } = useConfig(SCREEN_NAME_SEARCH, SEARCH_DATA, defaultConfig);
  const { search, clearSearch } = useCommonStrings();
  useScreenName(search);
  const input = useRef<TextInputInstance>(null);

  function clearText() {
    onChangeText('');
    input.current?.focus();
  }
  return (
    <View style={styles.header}>
      <BackButton />
      <View style={styles.box}>
        <BaseTextInput
          ref={input}
          autoFocus
          value={text}
          onChangeText={onChangeText}
          onSubmitEditing={onSubmit}
          placeholder={SearchPlaceholderTitle}
          accessibilityLabel={SearchPlaceholderTitle || search}
          placeholderTextColor={palette.grey_8}
          inputMode="search"
          returnKeyType="search"
          enterKeyHint="search"
          autoCorrect={false}
          style={styles.field}
        />
        {text ? (
          <IconButton icon="close" size={13} weight={2.5} label={clearSearch} onPress={clearText} />
        ) : (
          <>
            <ScanButton enabledByCountry={showScanButton} onPress={openScanner} />
            <Icon name="search" size={22} />
          </>
        )}
      </View>
    </View>
  );
}

function openScanner() {
  openSheet('scan', { storageKey: SCANNED_IN_SEARCH });
  reportClick('scan_barcode', { screen_name: 'search' });
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 15,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: palette.grey_3,
  },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 46,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.grey_9,
  },
  field: { flex: 1, minWidth: 0, alignSelf: 'stretch' },
});
