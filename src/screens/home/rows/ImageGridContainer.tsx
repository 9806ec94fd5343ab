import { StyleSheet, View } from 'react-native';

import { device } from '#/platform/device';

import type { RowProps } from '../contentTypes';
import { GridImage } from './GridImage';
import { RowFrame } from './RowFrame';
import { GAP, getInnerWidth, getColumnWidth, getColumnsPerRow } from './widths';

/** A grid of images. In nested grids, each image can have its own width. */
export function ImageGridContainer(props: RowProps) {
  const { rowData, isInnerRow } = props;
  const { columnGap, rowGap, widths } = isInnerRow ? getInnerLayout(props) : getLayout(props);
  return (
    <RowFrame {...props} isInset={!isInnerRow} hasHeader={!isInnerRow}>
      <View style={[styles.grid, { columnGap, rowGap }, isInnerRow && getInnerStyle(props)]}>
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

function getLayout({ rowData, width }: RowProps) {
  const { widgets = [], gapBetweenItemsForMobile: columnGap = GAP } = rowData;
  const count = (device.isTablet ? rowData.gridSizeTab : rowData.gridSizeMobile) || 1;
  const columnWidth = getColumnWidth(getInnerWidth(rowData, width), count, columnGap);
  return { columnGap, rowGap: GAP, widths: widgets.map(() => columnWidth) };
}

/** Every widget has the same gaps, so the first one’s are used. */
function getInnerLayout({ rowData: { widgets = [] }, width }: RowProps) {
  const { marginEnd = GAP, marginTop = GAP } = widgets[0]?.widgetStyleJson ?? {};
  const columnGap = Number(marginEnd);
  const widths = widgets.map((widget) =>
    getColumnWidth(width, getColumnsPerRow(widget, 6), columnGap),
  );
  return { columnGap, rowGap: Number(marginTop), widths };
}

const getInnerStyle = ({ rowData }: RowProps) => rowData.rowStyleJson?.app?.innerContainer;

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap' } });
