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
  /** The section’s key in the settings. */
  variant: string;
}

export const Recommendations = (props: RecommendationsProps) =>
  props.variant === RECENTLY_VIEWED_ITEMS ? (
    <RecentlyViewed {...props} />
  ) : (
    <ConfiguredProducts {...props} />
  );

const defaultConfig = {
  filters: undefined as PlpFilter[] | undefined,
  recommendationId: undefined as string | undefined,
};

function ConfiguredProducts(props: RecommendationsProps) {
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
  // All products are loaded in one page, so that they can be sorted by visit.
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
  // Another product may be viewed later, so only these filters stay hidden.
  const [emptyFilters, setEmptyFilters] = useState<PlpFilter[] | null | undefined>(null);
  if (filters === emptyFilters) return null;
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
        showWidgetHandler={() => setEmptyFilters(filters)}
      />
    </SectionFrame>
  );
}

const styles = StyleSheet.create({
  section: { backgroundColor: palette.white },
  title: { paddingTop: 20, marginHorizontal: 10 },
  titleAtHome: { paddingTop: 5 },
});
