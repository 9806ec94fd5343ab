import { StyleSheet, View } from 'react-native';

import { Icon, type IconName, palette, Touchable, VelmoraText } from '#/components';
import { labelFor } from '#/core/format';
import type { PlpFilter, Sort } from '#/core/records/listing';
import { openSheet } from '#/core/sheets';

import { isSameSort, useFilterTexts } from './texts';

interface FilterAndSortBarProps {
  plpCategoryId?: string;
  query?: string;
  preSelectedFilters: PlpFilter[];
  selectedSortOption: Sort;
  onApplyFilter: (filters: PlpFilter[]) => void;
  onApplySort: (sort: Sort) => void;
}

/** Floats over a product list and opens its sort and filter sheets. */
export function FilterAndSortBar(props: FilterAndSortBarProps) {
  const { plpCategoryId, query, preSelectedFilters, selectedSortOption } = props;
  const { sortTitle, sortOptions, filterTitle } = useFilterTexts();
  const selectedOption = sortOptions.find(({ value }) => isSameSort(value, selectedSortOption));
  // Gift cards have nothing to sort or filter by.
  if (plpCategoryId === '/gift-cards') return null;
  return (
    <View style={styles.container}>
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
  container: {
    position: 'absolute',
    bottom: 40,
    // TalkBack reads overlapping views by position, so the bar has to start before the list.
    start: -1,
    end: 0,
    alignItems: 'center',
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
