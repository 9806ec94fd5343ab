import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFrameSize } from '#/components';
import { ErrorBoundary } from '#/components/layout/ErrorBoundary';
import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_CATEGORY, SCREEN_NAME_HOME } from '#/core/constants/screens';
import type { PageRow, PageTab } from '#/core/records/content';
import { logError } from '#/core/report';
import { useConfig } from '#/core/settings';
import { store } from '#/core/store';
import {
  setCurrentRunningRowWithVideoInCategoryScreen,
  setCurrentViewableRowsIndexesCategories,
} from '#/core/store/analytic';
import { List } from '#/platform/list';

import { BannerCarousel, BannerCarouselV2 } from '../banners/BannerCarouselV2';
import { getVideoUrl } from '../banners/BannerVideo';
import type { RowProps } from '../contentTypes';
import { ImageScrollerV2 } from '../rows/ImageScrollerV2';
import { GAP } from '../rows/widths';
import { BrandLogos } from './BrandLogos';
import { CategoriesImageGrid } from './CategoriesImageGrid';
import { useSideTabWidth } from './SideTabBar';

const MARGIN = 5;

export function CategoryRows({ tab }: { tab: PageTab }) {
  const width = useFrameSize().width - useSideTabWidth() - 2 * MARGIN;
  const rows = tab.selectRows ?? [];

  // Only the first row with videos plays them. The others show images.
  const videoRow = rows.find(
    ({ type, widgets }) => type === 'BannerCarousel' && widgets?.some(getVideoUrl),
  );
  useEffect(() => {
    store.dispatch(setCurrentRunningRowWithVideoInCategoryScreen(videoRow));
  }, [videoRow]);

  return (
    <List
      hasMixedItems
      items={rows}
      keyExtractor={({ rowName }, index) => `${rowName}${index}`}
      renderItem={(rowData, rowIndex) => (
        <ErrorBoundary resetKey={rowData} renderFallback={() => null} onError={logError}>
          <CategoryRow
            rowData={rowData}
            rowIndex={rowIndex}
            screenName={SCREEN_NAME_CATEGORY}
            width={width}
          />
        </ErrorBoundary>
      )}
      visiblePercentThreshold={20}
      onVisibleItemsChange={(visible) =>
        store.dispatch(setCurrentViewableRowsIndexesCategories(visible))
      }
      footer={<BrandLogos tab={tab} width={width} />}
      style={styles.list}
      contentStyle={styles.content}
    />
  );
}

const defaultConfig = { categoriesBannerCarouselV2: true, categoriesImageScrollerV2: true };

function CategoryRow(row: RowProps) {
  const config = useConfig(SCREEN_NAME_HOME, PAGE, defaultConfig);
  switch (row.rowData.type) {
    case 'BannerCarousel': {
      const Banner = config.categoriesBannerCarouselV2 ? BannerCarouselV2 : BannerCarousel;
      return <Banner {...row} rowData={withoutHeader(row.rowData)} />;
    }
    case 'ImageScroller': {
      const { rowSpan } = config.categoriesImageScrollerV2 ? row.rowData : { rowSpan: 1 };
      return (
        <View style={styles.scroller}>
          <ImageScrollerV2
            {...row}
            rowData={{ ...row.rowData, rowSpan }}
            width={row.width + 2 * MARGIN}
          />
        </View>
      );
    }
    case 'ImageGrid':
      return row.rowData.widgets?.length ? <CategoriesImageGrid {...row} /> : null;
    default:
      return null;
  }
}

/** Banners in categories have no title, "View All" button or countdown. */
const withoutHeader = (row: PageRow): PageRow => ({
  ...row,
  title: undefined,
  viewAll: undefined,
  countDownTimerEndDate: undefined,
});

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { margin: MARGIN, paddingBottom: 25 },
  // Offsets the scroller’s own side padding.
  scroller: { marginHorizontal: -GAP },
});
