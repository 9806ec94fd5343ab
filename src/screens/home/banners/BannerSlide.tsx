import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import type { ImageProps } from '#/platform/image';

import { getLinkWidths, type onPressBannerHandler } from '../routing';
import { SplitTouchable } from '../rows/SplitTouchable';
import { getWidgetLabel, getWidgetImage } from '../rows/widgetImage';
import { WidgetImage } from '../rows/WidgetImage';
import { WidgetTimer } from '../rows/WidgetTimer';
import type { SlideProps } from './BannerSlides';

interface BannerSlideProps
  extends Omit<SlideProps, 'isCurrent'>, Pick<ImageProps, 'priority' | 'onLoadEnd'> {
  /** If missing, only the children can be pressed. */
  onPress?: (press: Parameters<typeof onPressBannerHandler>[0]) => void;
  /** Rendered over the image. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export function BannerSlide({ onPress, children, style, ...slide }: BannerSlideProps) {
  const { widget, width, height, priority, onLoadEnd } = slide;
  const label = getWidgetLabel(widget);
  const image = (
    <WidgetImage
      name={widget.title}
      source={getWidgetImage(widget, width).source}
      priority={priority}
      onLoadEnd={onLoadEnd}
      label={onPress ? undefined : label}
      style={{ width, height }}
    />
  );
  return (
    <View style={style}>
      {onPress ? (
        <SplitTouchable
          widths={getLinkWidths(widget)}
          label={label}
          activeOpacity={1}
          onPress={(part) => onPress({ ...slide, part })}
        >
          {image}
        </SplitTouchable>
      ) : (
        image
      )}
      {children}
      <WidgetTimer widget={widget} defaultPosition="Top Right" width={width} />
    </View>
  );
}
