import { StyleSheet, View } from 'react-native';

import {
  IconButton,
  palette,
  RadioRow,
  Seperator,
  useCommonStrings,
  VelmoraBottomSheet,
  VelmoraText,
} from '#/components';
import { reportClick } from '#/core/analytics';
import { SCREEN_NAME_PLP } from '#/core/constants/screens';
import type { Sort } from '#/core/records/listing';
import type { SheetProps } from '#/core/sheets';
import { useCloseSheet } from '#/platform/sheet';

import { isSameSort, useFilterTexts } from './texts';

export function SortSheet({ sort, onApplySort, onClose }: SheetProps<'sort'>) {
  const { sortTitle } = useFilterTexts();
  return (
    <VelmoraBottomSheet
      visible
      type="simple"
      header={sortTitle}
      heigtPercentage={0.8}
      closeOnPressBack
      onCloseHandler={onClose}
      extraStyle={styles.sheet}
    >
      <SortComponent sort={sort} onApplySort={onApplySort} />
    </VelmoraBottomSheet>
  );
}

function SortComponent({ sort, onApplySort }: Pick<SheetProps<'sort'>, 'sort' | 'onApplySort'>) {
  const { sortTitle, sortOptions } = useFilterTexts();
  const strings = useCommonStrings();
  const closeSheet = useCloseSheet();

  function close() {
    reportClick('plpSortButtonClose', { screen_name: SCREEN_NAME_PLP });
    closeSheet();
  }
  function select(selectedSort: Sort) {
    onApplySort(selectedSort);
    close();
  }
  return (
    <>
      <VelmoraText variant="T18" center marginTop={14} marginBottom={14} accessibilityRole="header">
        {sortTitle}
      </VelmoraText>
      <View style={styles.close}>
        <IconButton icon="close" size={14} label={strings.close} onPress={close} />
      </View>
      <Seperator />
      <View accessibilityRole="radiogroup" accessibilityLabel={sortTitle} style={styles.options}>
        {sortOptions.map(({ label, value }) => (
          <RadioRow
            key={label}
            label={label}
            isSelected={isSameSort(value, sort)}
            onPress={() => select(value)}
          />
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  sheet: { borderTopStartRadius: 4, borderTopEndRadius: 4 },
  close: {
    position: 'absolute',
    top: 8,
    end: 0,
    padding: 7,
    borderRadius: 14,
    backgroundColor: palette.light_grey,
  },
  options: { paddingVertical: 8 },
});
