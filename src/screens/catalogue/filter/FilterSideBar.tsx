import { ScrollView, StyleSheet, View } from 'react-native';

import { palette, Touchable, useFrameSize, VelmoraText } from '#/components';
import { formatList } from '#/core/format';
import type { PlpFacet } from '#/core/records/listing';

import { useFilterTexts } from './texts';
import { useFormatFacetValue } from './useFormatFacetValue';

interface FilterSideBarProps {
  facets: PlpFacet[];
  selectedFacet: PlpFacet;
  onSelect: (code: string) => void;
}

/** A tab for each facet, with a summary of its selected options. */
export function FilterSideBar({ facets, selectedFacet, onSelect }: FilterSideBarProps) {
  const { width } = useFrameSize();
  const { filterTitle } = useFilterTexts();
  return (
    <ScrollView bounces={false} style={[styles.column, { width: width * 0.35 }]}>
      <View role="tablist" accessibilityLabel={filterTitle}>
        {facets.map((facet) => (
          <FacetTab
            key={facet.facet}
            facet={facet}
            isOpen={facet === selectedFacet}
            onPress={() => onSelect(facet.facet)}
          />
        ))}
      </View>
    </ScrollView>
  );
}

interface FacetTabProps {
  facet: PlpFacet;
  isOpen: boolean;
  onPress: () => void;
}

function FacetTab({ facet, isOpen, onPress }: FacetTabProps) {
  const summary = useSummary(facet);
  return (
    <Touchable
      label={[facet.facetLabel, summary].filter(Boolean).join(': ')}
      accessibilityRole="tab"
      accessibilityState={{ selected: isOpen }}
      onPress={onPress}
      style={[styles.tab, isOpen && styles.open]}
    >
      <VelmoraText variant="T14" mediumText={isOpen}>
        {facet.facetLabel}
      </VelmoraText>
      {summary ? (
        <VelmoraText variant="T12" light color={palette.black_2} numberOfLines={2}>
          {summary}
        </VelmoraText>
      ) : null}
    </Touchable>
  );
}

function useSummary({ facet, slider, values, ranges }: PlpFacet): string {
  const formatValue = useFormatFacetValue(facet);
  const { min, max, selectedMin, selectedMax } = slider ?? {};
  if (selectedMin || selectedMax) {
    return `${formatValue(selectedMin || min || 0)} - ${formatValue(selectedMax || max || 0)}`;
  }
  const selectedOptions = [...(values ?? []), ...(ranges ?? [])].filter(({ selected }) => selected);
  return formatList(selectedOptions.map(({ title }) => title));
}

const styles = StyleSheet.create({
  column: { flexGrow: 0, backgroundColor: palette.grey_10 },
  tab: {
    minHeight: 52,
    justifyContent: 'center',
    gap: 3,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderColor: palette.white,
    backgroundColor: '#F7F8FA',
  },
  open: { backgroundColor: palette.white },
});
