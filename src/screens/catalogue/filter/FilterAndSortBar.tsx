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

/** Floats over a list and opens its order and its filters. */
export function FilterAndSortBar(props: FilterAndSortBarProps) {
  const { plpCategoryId, query, preSelectedFilters, selectedSortOption } = props;
  const { sortTitle, sortOptions, filterTitle } = useFilterTexts();
  const order = sortOptions.find(({ value }) => isSameSort(value, selectedSortOption));
  // A gift card comes in one colour and at any price.
  if (plpCategoryId === '/gift-cards') return null;
  return (
    <View style={styles.place}>
      <View style={styles.bar}>
        <Half
          icon="sort"
          label={sortTitle}
          value={order?.label}
          onPress={() =>
            openSheet('sort', { sort: selectedSortOption, onApplySort: props.onApplySort })
          }
        />
        <View style={styles.divider} />
        <Half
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

interface HalfProps {
  icon: IconName;
  label: string;
  /** What is chosen there. Only heard. */
  value?: string;
  onPress: () => void;
}

const Half = ({ icon, label, value, onPress }: HalfProps) => (
  <Touchable
    label={labelFor(label, value)}
    onPress={onPress}
    hitSlop={{ top: 2, bottom: 2 }}
    style={styles.half}
  >
    <Icon name={icon} size={17} color={palette.white} />
    <VelmoraText variant="T14" mediumText color={palette.white}>
      {label}
    </VelmoraText>
  </Touchable>
);

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    bottom: 40,
    start: 0,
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
  half: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 40,
    paddingHorizontal: 18,
  },
  divider: { width: 1, height: 20, backgroundColor: palette.white },
});
