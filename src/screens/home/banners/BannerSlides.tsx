import { type ComponentType, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useCommonStrings } from '#/components';
import type { PageRow, PageWidget } from '#/core/records/content';
import { Carousel } from '#/platform/carousel';

import type { RowProps } from '../contentTypes';
import { reportPromotionInView } from '../routing';
import { getWidgetImageSize } from '../rows/widgetImage';
import { useVisibleItems } from '../rows/useVisibleItems';
import { BannerPaginationDots, type DotsHandle } from './BannerPaginationDots';
import { useIsRowInView } from './useIsRowInView';

export interface SlideProps extends RowProps {
  widget: PageWidget;
  /** Its place in the row, from 0. */
  widgetIndex: number;
  height: number;
  /** It is the one that shows. */
  isCurrent: boolean;
}

interface BannerSlidesProps extends RowProps {
  Slide: ComponentType<SlideProps>;
  /** The dots follow the finger, and not only the slide that has come to rest. */
  dotsFollowSwipe?: boolean;
}

/** Slides of one size, with a dot for each. */
export function BannerSlides(props: BannerSlidesProps) {
  // Another number of slides begins anew: the one that showed may be gone.
  return <Slides key={props.rowData.widgets?.length} {...props} />;
}

function Slides({ Slide, dotsFollowSwipe, ...row }: BannerSlidesProps) {
  const { rowData, rowIndex, screenName, width } = row;
  const { widgets = [], isRTL, isLooping, isAutoPlay, autoPlayInterval } = rowData;
  const startAt = isRTL ? widgets.length - 1 : 0;
  const [current, setCurrent] = useState(startAt);
  const dots = useRef<DotsHandle>(null);
  const height = slideHeight(rowData, width);
  const { photos } = useCommonStrings();

  const isInView = useIsRowInView(row);
  const tellInView = useVisibleItems(
    rowIndex,
    ([widgetIndex = 0]) => {
      const widget = widgets[widgetIndex];
      if (widget) reportPromotionInView({ widget, widgetIndex, rowIndex, screenName });
    },
    [startAt],
  );

  function settle(index: number) {
    setCurrent(index);
    dots.current?.show(index);
    tellInView([index]);
  }

  return (
    <View>
      {height > 0 && (
        <Carousel
          label={photos}
          items={widgets}
          width={width}
          height={height}
          initialIndex={startAt}
          loop={isLooping}
          autoplayInterval={isAutoPlay && isInView ? autoPlayInterval || 3000 : undefined}
          reverse={isRTL}
          onSettle={settle}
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
            initialIndex={startAt}
            isFromLeft={isRTL}
          />
        </View>
      )}
    </View>
  );
}

/** High enough for the largest picture; none without the size of the first one. */
function slideHeight({ widgets = [] }: PageRow, width: number) {
  const sizes = widgets.map(getWidgetImageSize);
  if (!sizes[0]?.width) return 0;
  const largest = (side: 'width' | 'height') => Math.max(...sizes.map((size) => size[side]));
  return (largest('height') / largest('width')) * width;
}

const styles = StyleSheet.create({
  overSlides: { position: 'absolute', start: 0, end: 0, bottom: 13, padding: 3 },
  underSlides: { marginVertical: 5 },
});
