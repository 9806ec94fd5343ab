import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, LoaderModal, palette, Touchable, VelmoraText } from '#/components';
import { Analytics_Events, eventTokens } from '#/core/analytics';
import { EVENT_NAME_CUSTOM_CLICK } from '#/core/constants/events';
import { SCREEN_NAME_PLP } from '#/core/constants/screens';
import type { PlpFacet, PlpFilter } from '#/core/records/listing';
import { HorizontalList } from '#/platform/list';

import { toggleFacetValue, setFacetFilter } from './facetSelection';
import { useFacets } from './useFacets';
import { useResultCount } from './useResultCount';

interface TopSlidingFilterProps {
  plpCategoryId?: string;
  query?: string;
  selectedFilters: PlpFilter[];
  setSelectedItems: (filters: PlpFilter[]) => void;
}

type Chip = NonNullable<PlpFacet['values']>[number];

const TAGS = 'uniq_tags';

/** How long the loading overlay may block further taps. */
const MAX_OVERLAY_MS = 4000;

/** The tags of the listed products, to filter with one tap. */
export function TopSlidingFilter(props: TopSlidingFilterProps) {
  const { plpCategoryId, query, selectedFilters, setSelectedItems } = props;
  /** The filters of the last tap on a tag. */
  const [tappedFilters, setTappedFilters] = useState<PlpFilter[]>();
  const { facets, total, isLoading } = useFacets({
    categoryId: plpCategoryId,
    query,
    filters: selectedFilters,
  });
  useResultCount(total);
  const facet = facets?.find((each) => each.facet === TAGS);
  const isWaiting = useTimeLimit(isLoading && selectedFilters === tappedFilters, MAX_OVERLAY_MS);

  // Reserves space until the tags load, so that the products below don’t jump.
  if (!facets && isLoading) return <View style={[styles.strip, styles.target]} />;
  if (!facet?.values?.length) return null;

  function toggle({ title }: Chip, index: number) {
    const filters =
      facet?.type === 'checkbox'
        ? setFacetFilter(selectedFilters, TAGS, toggleFacetValue(facet, title))
        : [...selectedFilters];
    setTappedFilters(filters);
    setSelectedItems(filters);
    Analytics_Events({
      eventName: EVENT_NAME_CUSTOM_CLICK,
      params: {
        screen_name: SCREEN_NAME_PLP,
        cta: 'top_filters',
        plpCategoryId: plpCategoryId ?? '',
        tabTitle: title,
        tabIndex: `${index}`,
      },
      EventToken: eventTokens.click,
    });
  }

  return (
    <View style={styles.strip}>
      <HorizontalList
        items={facet.values}
        keyExtractor={({ title }) => title}
        renderItem={(chip, index) => (
          <TagChip
            title={chip.title}
            selected={Boolean(chip.selected)}
            onPress={() => toggle(chip, index)}
          />
        )}
        contentStyle={styles.chips}
      />
      <LoaderModal visible={isWaiting} showLoader />
    </View>
  );
}

/** Returns `isOn`, but false once it has been true for `duration` milliseconds. */
function useTimeLimit(isOn: boolean, duration: number) {
  const [hasTimedOut, setTimedOut] = useState(false);
  useEffect(() => {
    if (!isOn) return;
    const timer = setTimeout(() => setTimedOut(true), duration);
    return () => {
      clearTimeout(timer);
      setTimedOut(false);
    };
  }, [isOn, duration]);
  return isOn && !hasTimedOut;
}

interface TagChipProps {
  title: string;
  selected: boolean;
  onPress: () => void;
}

const TagChip = ({ title, selected, onPress }: TagChipProps) => (
  <Touchable
    label={title}
    accessibilityRole="checkbox"
    accessibilityState={{ checked: selected }}
    onPress={onPress}
    style={styles.target}
  >
    <View style={[styles.chip, selected && styles.selected]}>
      {selected && <Icon name="check" size={9} weight={4} color={palette.black_5} />}
      <VelmoraText variant="T12" center>
        {title}
      </VelmoraText>
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  strip: { backgroundColor: palette.grey_10 },
  chips: { paddingHorizontal: 10, gap: 8 },
  target: { height: 48, justifyContent: 'center' },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    minHeight: 30,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.gray_22,
    backgroundColor: palette.gray_22,
  },
  selected: { borderColor: palette.black_5, backgroundColor: palette.white },
});
