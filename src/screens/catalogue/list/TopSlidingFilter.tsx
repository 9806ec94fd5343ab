/*
 * Offers the tags of a product list as chips that switch a filter on and off. The chips come from
 * a facet request that is repeated for each change of category, query or filters. A tap shows its
 * result at once from local state and hands the new filters to the parent, whose changed prop
 * starts the next request. The answer then replaces the local state, or a timer drops it.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, LoaderModal, palette, Touchable, VelmoraText } from '#/components';
import { Analytics_Events, eventTokens } from '#/core/analytics';
import { EVENT_NAME_CUSTOM_CLICK } from '#/core/constants/events';
import { SCREEN_NAME_PLP } from '#/core/constants/screens';
import type { PlpFacet, PlpFilter } from '#/core/records/listing';
import { Row } from '#/platform/list';
import { getProductList } from '#/services/listing';

interface TopSlidingFilterProps {
  plpCategoryId?: string;
  query?: string;
  selectedFilters: PlpFilter[];
  setSelectedItems: (filters: PlpFilter[]) => void;
}

type Chip = NonNullable<PlpFacet['values']>[number];

const TAGS = 'uniq_tags';

/** How long a tapped tag waits for the new list before it can be tapped again. */
const PATIENCE_MS = 4000;

/** The tags that products of the list carry, to choose from with one tap. */
export function TopSlidingFilter(props: TopSlidingFilterProps) {
  const { plpCategoryId = '', query, selectedFilters, setSelectedItems } = props;
  /** Null where the list has no tags. */
  const [facet, setFacet] = useState<PlpFacet | null>();
  /** As the shopper left them, until the service has answered. */
  const [tapped, setTapped] = useState<Chip[]>();

  // The filters are compared by identity, so the parent must pass the same array until they
  // change; a new one on each render would send a request each time.
  useEffect(() => {
    let isLatest = true;
    const request = { categoryId: plpCategoryId, query, filters: selectedFilters };
    void getProductList({ ...request, showFacets: true, pageSize: 0 }).then(({ data }) => {
      // Cleanup clears the flag when the inputs change or the component unmounts, so a late answer
      // for former filters cannot overwrite newer tags.
      if (!isLatest) return;
      // If the request fails, former tags stay. If there were none yet, the default parameter
      // below turns undefined into null, which ends the reserved space instead of keeping it for
      // good.
      const tags = data?.facets?.find((each) => each.facet === TAGS) ?? null;
      // A failure leaves what there was.
      setFacet((current = null) => (data ? tags : current));
      setTapped(undefined);
    });
    return () => void (isLatest = false);
  }, [plpCategoryId, query, selectedFilters]);

  useEffect(() => {
    // Each tap creates a new array, which restarts the wait. If no answer comes in time, the chips
    // go back to those of the last facet and the loader closes.
    const timer = tapped && setTimeout(() => setTapped(undefined), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [tapped]);

  const chips = tapped ?? facet?.values ?? [];
  // Keeps the room of the tags until they have come: the products below must not jump.
  if (facet === undefined) return <View style={[styles.strip, styles.target]} />;
  // Reached with a known facet, so here no chips means that the list has no tags.
  if (chips.length === 0) return null;

  function toggle({ title }: Chip, index: number) {
    // Chips are matched by title, which is also their key in the row. The copies leave the facet
    // untouched, as it is needed again if the tap is dropped.
    const changed = chips.map((chip) =>
      chip.title === title ? { ...chip, selected: !chip.selected } : chip,
    );
    setTapped(changed);
    setSelectedItems(
      facet?.type === 'checkbox' ? withTags(selectedFilters, changed) : [...selectedFilters],
    );
    Analytics_Events({
      eventName: EVENT_NAME_CUSTOM_CLICK,
      params: {
        screen_name: SCREEN_NAME_PLP,
        cta: 'top_filters',
        plpCategoryId,
        tabTitle: title,
        tabIndex: `${index}`,
      },
      EventToken: eventTokens.click,
    });
  }

  return (
    <View style={styles.strip}>
      <Row
        items={chips}
        keyOf={({ title }) => title ?? ''}
        renderItem={(chip, index) => <TagChip {...chip} onPress={() => toggle(chip, index)} />}
        contentStyle={styles.chips}
      />
      <LoaderModal visible={Boolean(tapped)} showLoader />
    </View>
  );
}

/** The tags that are now selected take the place of the former ones. */
function withTags(filters: PlpFilter[], chips: Chip[]): PlpFilter[] {
  // With "New" selected and "Sale" not, the result is ['New']. With nothing selected, the filter
  // stays in place with an empty list.
  const titles = chips.flatMap(({ title, selected }) => (selected && title ? title : []));
  const tags = { [TAGS]: { in: titles } };
  // An existing tag filter keeps its position and its other fields; otherwise the tags are
  // appended. Either way the parent gets a new array, and its own is not changed.
  const place = filters.findIndex((filter) => TAGS in filter);
  return place < 0 ? [...filters, tags] : filters.with(place, { ...filters[place], ...tags });
}

const TagChip = ({ title, selected, onPress }: Chip & { onPress: () => void }) => (
  <Touchable
    label={title ?? ''}
    accessibilityRole="checkbox"
    accessibilityState={{ checked: Boolean(selected) }}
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
