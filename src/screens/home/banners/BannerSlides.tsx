import { type ComponentType, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { useCommonStrings } from '#/components';
import type { PageRow, PageWidget } from '#/core/records/content';
import { Carousel } from '#/platform/carousel';
import { useItemState } from '#/platform/list';

import type { RowProps } from '../contentTypes';
import { reportPromotionInView } from '../routing';
import { getWidgetImageSize } from '../rows/widgetImage';
import { useVisibleItems } from '../rows/useVisibleItems';
import { BannerPaginationDots, type DotsHandle } from './BannerPaginationDots';
import { useIsRowInView } from './useIsRowInView';

export interface SlideProps extends RowProps {
  widget: PageWidget;
  /** Zero-based position in the row. */
  widgetIndex: number;
  height: number;
  isCurrent: boolean;
}

interface BannerSlidesProps extends RowProps {
  Slide: ComponentType<SlideProps>;
  /** Updates the dots during a swipe, not only once it settles. */
  dotsFollowSwipe?: boolean;
}

/** Equally sized slides with pagination dots. */
export function BannerSlides(props: BannerSlidesProps) {
  // Remounts if the number of slides changes, as the current one may be gone.
  return <Slides key={props.rowData.widgets?.length} {...props} />;
}

function Slides({ Slide, dotsFollowSwipe, ...row }: BannerSlidesProps) {
  const { rowData, rowIndex, screenName, width } = row;
  const { widgets = [], isRTL, isLooping, isAutoPlay, autoPlayInterval } = rowData;
  const [current, setCurrent] = useItemState(
    `slide of ${rowData.rowName} ${widgets.length}`,
    isRTL ? widgets.length - 1 : 0,
  );
  const dots = useRef<DotsHandle>(null);
  const height = getSlideHeight(rowData, width);
  const { photos } = useCommonStrings();

  const isInView = useIsRowInView(row);
  const reportVisible = useVisibleItems(
    rowIndex,
    ([widgetIndex = 0]) => {
      const widget = widgets[widgetIndex];
      if (widget) reportPromotionInView({ widget, widgetIndex, rowIndex, screenName });
    },
    [current],
  );

  function handleSettle(index: number) {
    setCurrent(index);
    dots.current?.show(index);
    reportVisible([index]);
  }

  return (
    <View>
      {height > 0 && (
        <Carousel
          label={photos}
          items={widgets}
          width={width}
          height={height}
          initialIndex={current}
          loop={isLooping}
          autoplayInterval={isAutoPlay && isInView ? autoPlayInterval || 3000 : undefined}
          reverse={isRTL}
          onSettle={handleSettle}
          onProgress={(position) =>
            dotsFollowSwipe && dots.current?.show(Math.round(position) % widgets.length)
          }
          renderItem={(widget, index) => (
            <Slide
              {...row}
              widget={widget}
              widgetIndex={index}
              height={height}
              isCurrent={index === current}
            />
          )}
        />
      )}
      {widgets.length > 1 && !rowData.hidePaginationDots && (
        <View
          pointerEvents="none"
          style={rowData.showPaginationOnBannerOnly ? styles.overSlides : styles.underSlides}
        >
          <BannerPaginationDots
            ref={dots}
            count={widgets.length}
            initialIndex={current}
            isFromLeft={isRTL}
          />
        </View>
      )}
    </View>
  );
}

/** Fits the largest image. 0 if the size of the first one is missing. */
function getSlideHeight({ widgets = [] }: PageRow, width: number) {
  const sizes = widgets.map(getWidgetImageSize);
  if (!sizes[0]?.width) return 0;
  const largest = (side: 'width' | 'height') => Math.max(...sizes.map((size) => size[side]));
  return (largest('height') / largest('width')) * width;
}

const styles = StyleSheet.create({
  overSlides: { position: 'absolute', start: 0, end: 0, bottom: 13, padding: 3 },
  underSlides: { marginVertical: 5 },
});
