import type { ReactNode } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { palette, VelmoraText, type VelmoraTextProps } from '#/components';
import type { PageWidget } from '#/core/records/content';

import { SplitTouchable } from './SplitTouchable';
import { getWidgetLabel, getWidgetImage } from './widgetImage';
import { WidgetImage } from './WidgetImage';
import { WidgetTimer } from './WidgetTimer';

interface WidgetTileProps {
  widget: PageWidget;
  /** Read by screen readers. Defaults to the widget’s title. */
  label?: string;
  width: number;
  /** The relative widths of its links, if it has two. */
  linkWidths?: [number, number];
  onPress: (part?: 1 | 2) => void;
  hasTitle?: boolean;
  titleLines?: number;
  titleSize?: VelmoraTextProps['variant'];
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ViewStyle>;
  /** Rendered over the image. */
  children?: ReactNode;
}

/** An image with its title below. */
export function WidgetTile({ widget, width, onPress, hasTitle = true, ...tile }: WidgetTileProps) {
  const { source, aspectRatio } = getWidgetImage(widget, width);
  if (!source && !widget.title) return null;
  return (
    <SplitTouchable
      widths={tile.linkWidths}
      label={tile.label ?? getWidgetLabel(widget)}
      activeOpacity={0.8}
      onPress={onPress}
      style={[{ width }, tile.style]}
    >
      <View>
        <WidgetImage
          source={source}
          name={widget.title}
          style={[{ width, aspectRatio }, tile.imageStyle as StyleProp<ImageStyle>]}
        />
        {tile.children}
        <WidgetTimer widget={widget} defaultPosition="Middle" width={width} />
      </View>
      {hasTitle && source && widget.title ? (
        <VelmoraText
          variant={tile.titleSize ?? 'T12'}
          color={palette.grey_7}
          numberOfLines={tile.titleLines}
          style={styles.title}
        >
          {widget.title}
        </VelmoraText>
      ) : null}
    </SplitTouchable>
  );
}

const styles = StyleSheet.create({ title: { marginTop: 5 } });
