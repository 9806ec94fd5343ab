import type { ComponentType } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { RadioRow, RangeSlider, useFrameSize, useLanguage, VelmoraText } from '#/components';
import type { PlpFacet } from '#/core/records/listing';

import { type FacetSelection, toggleFacetValue } from './facetSelection';
import { FacetCheckBox } from './FacetCheckBox';
import { useFormatFacetValue } from './useFormatFacetValue';

interface FilterContentProps {
  facet: PlpFacet;
  onFilterChange: (selection: FacetSelection) => void;
}

export function FilterContent(props: FilterContentProps) {
  const Options = optionsByType[props.facet.type ?? ''];
  return (
    <ScrollView bounces={false} style={styles.column} contentContainerStyle={styles.content}>
      {Options && <Options {...props} />}
    </ScrollView>
  );
}

const optionsByType: Partial<Record<string, ComponentType<FilterContentProps>>> = {
  checkbox: CheckboxOptions,
  slider: SliderOptions,
  radio: RangeOptions,
};

function CheckboxOptions({ facet, onFilterChange }: FilterContentProps) {
  return facet.values?.map((value) => (
    <FacetCheckBox
      key={value.title}
      value={value}
      isColour={facet.facet === 'color'}
      onPress={() => onFilterChange(toggleFacetValue(facet, value.title))}
    />
  ));
}

const translations = {
  en: { from: 'From', to: 'To' },
  ar: { from: 'من', to: 'إلى' },
};

function SliderOptions({ facet, onFilterChange }: FilterContentProps) {
  const { from, to } = translations[useLanguage()];
  const formatValue = useFormatFacetValue(facet.facet);
  const { width } = useFrameSize();
  const { slider } = facet;
  const low = slider?.selectedMin || slider?.min || 0;
  const high = slider?.selectedMax || slider?.max || 0;
  // Other filters may shrink the range: extend the track to the selected values.
  const min = Math.min(slider?.min ?? 0, high);
  const max = Math.max(slider?.max ?? 0, low);
  const clamp = (value: number) => Math.min(Math.max(value, min), max);
  return (
    <View style={styles.slider}>
      <RangeSlider
        min={min}
        max={max}
        values={[clamp(low), clamp(high)]}
        width={width * 0.65 - 74}
        labels={[`${facet.facetLabel}: ${from}`, `${facet.facetLabel}: ${to}`]}
        format={formatValue}
        onChange={([low, high]) => onFilterChange({ min: low, max: high, type: 'range' })}
      />
      <View style={styles.ends}>
        <VelmoraText variant="T13">{formatValue(min)}</VelmoraText>
        <VelmoraText variant="T13">{formatValue(max)}</VelmoraText>
      </View>
    </View>
  );
}

function RangeOptions({ facet, onFilterChange }: FilterContentProps) {
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={facet.facetLabel ?? undefined}>
      {facet.ranges?.map(
        ({ title, selected, gte, lte }) =>
          title && (
            <RadioRow
              key={title}
              label={title}
              isSelected={Boolean(selected)}
              onPress={() => onFilterChange({ min: gte, max: lte, type: 'range' })}
            />
          ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1 },
  content: { paddingHorizontal: 14, paddingVertical: 8 },
  // Keeps the upper thumb clear of Android’s back gesture, which starts up to 40 points from the edge.
  slider: { marginStart: 10, marginEnd: 36, marginTop: 20 },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
});
