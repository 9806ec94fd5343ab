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

/** Pictures side by side, in one line or several. */
export function ImageScrollerV2(props: RowProps) {
  const { rowData, rowIndex, screenName } = props;
  const [isFar, setFar] = useState(false);
  const columns = columnsOf(rowData);
  const width = tileWidth(props);
  const onVisible = useVisibleItems(rowIndex, (places) => {
    for (const placed of places.flatMap((place) => columns[place] ?? [])) {
      reportPromotionInView({ ...placed, rowIndex, screenName });
    }
  });
  return (
    <RowFrame {...props}>
      <HorizontalList
        items={columns}
        keyExtractor={(_column, index) => String(index)}
        visiblePercentThreshold={20}
        onVisibleItemsChange={onVisible}
        onScroll={(distance) => setFar(distance > 100)}
        contentStyle={[styles.strip, props.isInnerRow && styles.inner, stripStyle(rowData, isFar)]}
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

/** The widgets in groups of `rowSpan`, which stand below each other. */
function columnsOf({ widgets = [], rowSpan }: PageRow) {
  const columns: { widget: PageWidget; widgetIndex: number }[][] = [];
  widgets.forEach((widget, widgetIndex) => {
    const place = Math.floor(widgetIndex / (rowSpan || 1));
    (columns[place] ??= []).push({ widget, widgetIndex });
  });
  return columns;
}

/** As many tiles as the editor wished, and a part of the next one: it tells that there are more. */
function tileWidth({ rowData, screenName, width }: RowProps) {
  if (screenName === SCREEN_NAME_CATEGORY) return width / 3;
  const count = (device.isTablet ? rowData.gridSizeTab : rowData.gridSizeMobile) || 3;
  return (0.9 * (width - 16 - 8 * count)) / count;
}

function stripStyle({ type, rowStyleJson }: PageRow, isFar: boolean): ViewStyle | undefined {
  const style = rowStyleJson?.app?.innerContainer;
  if (type !== 'ImageScrollerWithPadding') return style;
  const backgroundColor = withOpacity(style?.backgroundColor, isFar ? 1 : 0.1);
  return { paddingVertical: 8, ...style, backgroundColor };
}

/** For "rgb(1,2,3)"; a colour written in any other way stays as it is. */
const withOpacity = (color: ViewStyle['backgroundColor'], opacity: number) =>
  typeof color === 'string'
    ? color.replace(/^rgba?\(([^,]+,[^,]+,[^,]+)\)$/, `rgba($1,${opacity})`)
    : color;

const styles = StyleSheet.create({
  strip: { gap: 8, paddingHorizontal: 8 },
  inner: { paddingHorizontal: 0 },
  column: { gap: 8 },
});
