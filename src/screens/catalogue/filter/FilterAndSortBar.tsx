import { StyleSheet, View } from 'react-native';

import { FloatingBar, Icon, type IconName, palette, Touchable, VelmoraText } from '#/components';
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

/** Opens the sort and filter sheets of a product list. */
export function FilterAndSortBar(props: FilterAndSortBarProps) {
  const { plpCategoryId, query, preSelectedFilters, selectedSortOption } = props;
  const { sortTitle, sortOptions, filterTitle } = useFilterTexts();
  const selectedOption = sortOptions.find(({ value }) => isSameSort(value, selectedSortOption));
  // Gift cards have nothing to sort or filter by.
  if (plpCategoryId === '/gift-cards') return null;
  return (
    <FloatingBar>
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
    </FloatingBar>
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
