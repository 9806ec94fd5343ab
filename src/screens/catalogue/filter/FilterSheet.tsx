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

/** The filters of a list, which change the list once they are applied. */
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
  const [chosen, setChosen] = useState(filters);
  const answer = useFacets({ categoryId, query, filters: chosen });
  const facets = (answer.facets ?? []).filter(hasOptions);
  const [openCode, setOpenCode] = useState<string>();
  const open = facets.find(({ facet }) => facet === openCode) ?? facets[0];

  const close = useCloseSheet();
  const { height } = useFrameSize();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={{ height: height - top - bottom }}>
      <FilterHeader />
      {open ? (
        <View style={styles.body}>
          <FilterSideBar facets={facets} selectedFacet={open} onSelect={setOpenCode} />
          <FilterContent
            key={open.facet}
            facet={open}
            onFilterChange={(choice: FacetSelection) =>
              setChosen(setFacetFilter(chosen, open.facet, choice))
            }
          />
        </View>
      ) : (
        <View style={styles.middle}>
          {answer.hasFailed ? (
            <LoadFailure onRetry={answer.retry} />
          ) : (
            !answer.isCurrent && <Loader />
          )}
        </View>
      )}
      <FilterFooter
        count={answer.isCurrent ? answer.total : undefined}
        onReset={() => {
          onApplyFilter([]);
          close();
        }}
        onApply={() => {
          onApplyFilter(chosen);
          close();
        }}
      />
    </View>
  );
}

function FilterHeader() {
  const { filterTitle, cancelLabel } = useFilterTexts();
  const leave = useCloseSheet();
  function close() {
    reportClick('plpFilterButtonClose', { screen_name: SCREEN_NAME_PLP });
    leave();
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
