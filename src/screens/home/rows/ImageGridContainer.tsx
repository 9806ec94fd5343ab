import { StyleSheet, View } from 'react-native';

import { device } from '#/platform/device';

import type { RowProps } from '../contentTypes';
import { GridImage } from './GridImage';
import { RowFrame } from './RowFrame';
import { GAP, getInnerWidth, getColumnWidth, getColumnsPerRow } from './widths';

/** Pictures in lines. Those of a grid inside a widget may differ in width. */
export function ImageGridContainer(props: RowProps) {
  const { rowData, isInnerRow } = props;
  const { columnGap, rowGap, widths } = isInnerRow ? innerGrid(props) : grid(props);
  return (
    <RowFrame {...props} isInset={!isInnerRow} hasHeader={!isInnerRow}>
      <View style={[styles.grid, { columnGap, rowGap }, isInnerRow && innerStyle(props)]}>
        {rowData.widgets?.map((widget, index) => (
          <GridImage
            key={index}
            {...props}
            widget={widget}
            widgetIndex={index}
            width={widths[index] ?? 0}
          />
        ))}
      </View>
    </RowFrame>
  );
}

function grid({ rowData, width }: RowProps) {
  const { widgets = [], gapBetweenItemsForMobile: columnGap = GAP } = rowData;
  const count = (device.isTablet ? rowData.gridSizeTab : rowData.gridSizeMobile) || 1;
  const part = getColumnWidth(getInnerWidth(rowData, width), count, columnGap);
  return { columnGap, rowGap: GAP, widths: widgets.map(() => part) };
}

/** Each of its widgets tells the gaps; the first one speaks for all. */
function innerGrid({ rowData: { widgets = [] }, width }: RowProps) {
  const { marginEnd = GAP, marginTop = GAP } = widgets[0]?.widgetStyleJson ?? {};
  const columnGap = Number(marginEnd);
  const widths = widgets.map((widget) =>
    getColumnWidth(width, getColumnsPerRow(widget, 6), columnGap),
  );
  return { columnGap, rowGap: Number(marginTop), widths };
}

const innerStyle = ({ rowData }: RowProps) => rowData.rowStyleJson?.app?.innerContainer;

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap' } });
