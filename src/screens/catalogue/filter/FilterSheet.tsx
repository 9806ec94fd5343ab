import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  BackButton,
  Loader,
  LoadFailure,
  palette,
  TextLink,
  useFrameSize,
  VelmoraBottomSheet,
  VelmoraText,
} from '#/components';
import { reportClick } from '#/core/analytics';
import { SCREEN_NAME_PLP } from '#/core/constants/screens';
import type { SheetProps } from '#/core/sheets';
import { useCloseSheet } from '#/platform/sheet';

import { type FacetSelection, hasOptions, setFacetFilter } from './facetSelection';
import { FilterContent } from './FilterContent';
import { FilterFooter } from './FilterFooter';
import { FilterSideBar } from './FilterSideBar';
import { useFilterTexts } from './texts';
import { useFacets } from './useFacets';

/** The list only changes once the filters are applied. */
export function FilterSheet({ onClose, ...list }: SheetProps<'filter'>) {
  const { filterTitle } = useFilterTexts();
  return (
    <VelmoraBottomSheet
      visible
      type="simple"
      header={filterTitle}
      heigtPercentage={1}
      scroll={false}
      closeOnPressBack
      onCloseHandler={onClose}
      extraStyle={styles.sheet}
    >
      <Filter {...list} />
    </VelmoraBottomSheet>
  );
}

function Filter({
  categoryId,
  query,
  filters,
  onApplyFilter,
}: Omit<SheetProps<'filter'>, 'onClose'>) {
  const [selectedFilters, setSelectedFilters] = useState(filters);
  const result = useFacets({ categoryId, query, filters: selectedFilters });
  const facets = (result.facets ?? []).filter(hasOptions);
  const [openFacetCode, setOpenFacetCode] = useState<string>();
  const openFacet = facets.find(({ facet }) => facet === openFacetCode) ?? facets[0];

  const close = useCloseSheet();
  const { height } = useFrameSize();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={{ height: height - top - bottom }}>
      <FilterHeader />
      {openFacet ? (
        <View style={styles.body}>
          <FilterSideBar facets={facets} selectedFacet={openFacet} onSelect={setOpenFacetCode} />
          <FilterContent
            key={openFacet.facet}
            facet={openFacet}
            onFilterChange={(selection: FacetSelection) =>
              setSelectedFilters(setFacetFilter(selectedFilters, openFacet.facet, selection))
            }
          />
        </View>
      ) : (
        <View style={styles.middle}>
          {result.hasFailed ? (
            <LoadFailure onRetry={result.retry} />
          ) : (
            result.isLoading && <Loader />
          )}
        </View>
      )}
      <FilterFooter
        count={result.total}
        isLoading={result.isLoading}
        onReset={() => {
          onApplyFilter([]);
          close();
        }}
        onApply={() => {
          onApplyFilter(selectedFilters);
          close();
        }}
      />
    </View>
  );
}

function FilterHeader() {
  const { filterTitle, cancelLabel } = useFilterTexts();
  const closeSheet = useCloseSheet();
  function close() {
    reportClick('plpFilterButtonClose', { screen_name: SCREEN_NAME_PLP });
    closeSheet();
  }
  return (
    <View style={styles.header}>
      <BackButton onPress={close} />
      <VelmoraText variant="T18" accessibilityRole="header" style={styles.title}>
        {filterTitle}
      </VelmoraText>
      <TextLink label={cancelLabel} variant="T16" onPress={close} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingHorizontal: 0 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    height: 56,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: palette.grey_3,
  },
  title: { flex: 1 },
  body: { flex: 1, flexDirection: 'row' },
  middle: { flex: 1, justifyContent: 'center' },
});
