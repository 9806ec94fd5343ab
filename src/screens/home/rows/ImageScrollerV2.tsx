import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { SCREEN_NAME_CATEGORY } from '#/core/constants/screens';
import type { PageRow, PageWidget } from '#/core/records/content';
import { device } from '#/platform/device';
import { HorizontalList } from '#/platform/list';

import type { RowProps } from '../contentTypes';
import { generalBannerPressHandler, reportPromotionInView } from '../routing';
import { RowFrame } from './RowFrame';
import { useVisibleItems } from './useVisibleItems';
import { WidgetTile } from './WidgetTile';

/** Horizontally scrolling images, in one or more lines. */
export function ImageScrollerV2(props: RowProps) {
  const { rowData, rowIndex, screenName } = props;
  const [hasScrolled, setHasScrolled] = useState(false);
  const columns = toColumns(rowData);
  const width = getTileWidth(props);
  const onVisible = useVisibleItems(rowIndex, (indexes) => {
    for (const promotion of indexes.flatMap((index) => columns[index] ?? [])) {
      reportPromotionInView({ ...promotion, rowIndex, screenName });
    }
  });
  return (
    <RowFrame {...props}>
      <HorizontalList
        items={columns}
        keyExtractor={(_column, index) => String(index)}
        visiblePercentThreshold={20}
        onVisibleItemsChange={onVisible}
        onScroll={(offset) => setHasScrolled(offset > 100)}
        contentStyle={[
          styles.content,
          props.isInnerRow && styles.inner,
          getContentStyle(rowData, hasScrolled),
        ]}
        renderItem={(column) => (
          <View style={styles.column}>
            {column.map(({ widget, widgetIndex }) => (
              <WidgetTile
                key={widgetIndex}
                widget={widget}
                width={width}
                titleSize={screenName === SCREEN_NAME_CATEGORY ? 'T10' : 'T12'}
                onPress={() => generalBannerPressHandler({ widget, rowData, screenName })}
              />
            ))}
          </View>
        )}
      />
    </RowFrame>
  );
}

/** Groups the widgets into columns of `rowSpan`. */
function toColumns({ widgets = [], rowSpan }: PageRow) {
  const columns: { widget: PageWidget; widgetIndex: number }[][] = [];
  widgets.forEach((widget, widgetIndex) => {
    const index = Math.floor(widgetIndex / (rowSpan || 1));
    (columns[index] ??= []).push({ widget, widgetIndex });
  });
  return columns;
}

/** Fits the configured number of tiles and part of the next one, which hints at scrolling. */
function getTileWidth({ rowData, screenName, width }: RowProps) {
  if (screenName === SCREEN_NAME_CATEGORY) return width / 3;
  const count = (device.isTablet ? rowData.gridSizeTab : rowData.gridSizeMobile) || 3;
  return (0.9 * (width - 16 - 8 * count)) / count;
}

function getContentStyle(
  { type, rowStyleJson }: PageRow,
  hasScrolled: boolean,
): ViewStyle | undefined {
  const style = rowStyleJson?.app?.innerContainer;
  if (type !== 'ImageScrollerWithPadding') return style;
  const backgroundColor = withOpacity(style?.backgroundColor, hasScrolled ? 1 : 0.1);
  return { paddingVertical: 8, ...style, backgroundColor };
}

/** Supports "rgb(1,2,3)" only. Other formats are returned unchanged. */
const withOpacity = (color: ViewStyle['backgroundColor'], opacity: number) =>
  typeof color === 'string'
    ? color.replace(/^rgba?\(([^,]+,[^,]+,[^,]+)\)$/, `rgba($1,${opacity})`)
    : color;

const styles = StyleSheet.create({
  content: { gap: 8, paddingHorizontal: 8 },
  inner: { paddingHorizontal: 0 },
  column: { gap: 8 },
});
