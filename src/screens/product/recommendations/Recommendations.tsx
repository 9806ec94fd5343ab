import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { palette, VelmoraText } from '#/components';
import { RECENTLY_VIEWED_ITEMS } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import type { PlpFilter } from '#/core/records/listing';
import { useConfig, useTexts } from '#/core/settings';
import { DataList } from '#/screens/catalogue/list/DataList';
import type { TileSettings } from '#/screens/catalogue/records';

import { SectionFrame } from '../SectionFrame';
import { useRecentlyViewed } from './useRecentlyViewed';

interface RecommendationsProps extends Pick<
  TileSettings,
  'productId' | 'disableRelatedProductVariant' | 'fromHomeScreen'
> {
  /** The key of the section, under which its settings are delivered. */
  variant: string;
}

/** Products beside each other that go with one product, or that the shopper has looked at. */
export const Recommendations = (props: RecommendationsProps) =>
  props.variant === RECENTLY_VIEWED_ITEMS ? <RecentlyViewed {...props} /> : <Chosen {...props} />;

const defaultConfig = {
  filters: undefined as PlpFilter[] | undefined,
  recommendationId: undefined as string | undefined,
};

/** The shop chooses them. */
function Chosen(props: RecommendationsProps) {
  const { filters, recommendationId } = useConfig(SCREEN_NAME_PDP, props.variant, defaultConfig);
  return (
    <ProductRow
      {...props}
      filters={filters}
      recommendationId={recommendationId}
      numColumns={10}
      initialPageSize={6}
    />
  );
}

function RecentlyViewed(props: RecommendationsProps) {
  const filters = useRecentlyViewed();
  if (!filters) return null;
  // All at once: the latest comes first, in whatever order the service tells them.
  return <ProductRow {...props} filters={filters} numColumns={24} initialPageSize={24} />;
}

interface ProductRowProps extends RecommendationsProps {
  filters?: PlpFilter[];
  recommendationId?: string;
  numColumns: number;
  initialPageSize: number;
}

const defaults = { title: '' };

function ProductRow({ filters, ...row }: ProductRowProps) {
  const { variant, fromHomeScreen } = row;
  const { title } = useTexts(SCREEN_NAME_PDP, variant, defaults);
  const [isEmpty, setEmpty] = useState(false);
  if (isEmpty) return null;
  return (
    <SectionFrame name={variant} style={styles.section}>
      {title !== '' && (
        <VelmoraText
          variant="T19"
          mediumText
          accessibilityRole="header"
          style={[styles.title, fromHomeScreen && styles.titleAtHome]}
        >
          {title}
        </VelmoraText>
      )}
      <DataList
        {...row}
        horizontal
        type="recommendation"
        usedIn="recommendation"
        selectedFilters={filters}
        showWidgetHandler={() => setEmpty(true)}
      />
    </SectionFrame>
  );
}

const styles = StyleSheet.create({
  section: { backgroundColor: palette.white },
  title: { paddingTop: 20, marginHorizontal: 10 },
  titleAtHome: { paddingTop: 5 },
});
