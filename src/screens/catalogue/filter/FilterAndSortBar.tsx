import { StyleSheet, View } from 'react-native';

import { Icon, type IconName, palette, Touchable, VelmoraText } from '#/components';
import { labelFor } from '#/core/format';
import type { PlpFilter, Sort } from '#/core/records/listing';
import { openSheet } from '#/core/sheets';
import { screenReaderEnabled } from '#/platform/motion';

import { isSameSort, useFilterTexts } from './texts';

interface FilterAndSortBarProps {
  plpCategoryId?: string;
  query?: string;
  preSelectedFilters: PlpFilter[];
  selectedSortOption: Sort;
  onApplyFilter: (filters: PlpFilter[]) => void;
  onApplySort: (sort: Sort) => void;
}

/**
 * Opens the sort and filter sheets of a product list. Floats over the list, except with a screen reader, which
 * would only reach it after the last product.
 */
export function FilterAndSortBar(props: FilterAndSortBarProps) {
  const { plpCategoryId, query, preSelectedFilters, selectedSortOption } = props;
  const { sortTitle, sortOptions, filterTitle } = useFilterTexts();
  const isFloating = !screenReaderEnabled.useValue();
  const selectedOption = sortOptions.find(({ value }) => isSameSort(value, selectedSortOption));
  // Gift cards have nothing to sort or filter by.
  if (plpCategoryId === '/gift-cards') return null;
  return (
    <View style={[styles.container, isFloating && styles.floating]}>
      <View style={styles.bar}>
        <BarButton
          icon="sort"
          label={sortTitle}
          value={selectedOption?.label}
          onPress={() =>
            openSheet('sort', { sort: selectedSortOption, onApplySort: props.onApplySort })
          }
        />
        <View style={styles.divider} />
        <BarButton
          icon="filter"
          label={filterTitle}
          onPress={() =>
            openSheet('filter', {
              categoryId: plpCategoryId,
              query,
              filters: preSelectedFilters,
              onApplyFilter: props.onApplyFilter,
            })
          }
        />
      </View>
    </View>
  );
}

interface BarButtonProps {
  icon: IconName;
  label: string;
  /** The current selection, for screen readers only. */
  value?: string;
  onPress: () => void;
}

const BarButton = ({ icon, label, value, onPress }: BarButtonProps) => (
  <Touchable
    label={labelFor(label, value)}
    onPress={onPress}
    hitSlop={{ top: 2, bottom: 2 }}
    style={styles.button}
  >
    <Icon name={icon} size={17} color={palette.white} />
    <VelmoraText variant="T14" mediumText color={palette.white}>
      {label}
    </VelmoraText>
  </Touchable>
);

const styles = StyleSheet.create({
  container: { alignItems: 'center' },
  floating: {
    position: 'absolute',
    bottom: 40,
    start: 0,
    end: 0,
    zIndex: 1,
    pointerEvents: 'box-none',
  },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 40,
    borderRadius: 20,
    backgroundColor: palette.black_6,
  },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 40,
    paddingHorizontal: 18,
  },
  divider: { width: 1, height: 20, backgroundColor: palette.white },
});
