import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import type { InnerRow, PageRow } from '#/core/records/content';

import type { RowProps } from '../contentTypes';
import { GridImage } from './GridImage';
import { RowFrame } from './RowFrame';
import { GAP, getInnerWidth, getColumnWidth, getColumnsPerRow } from './widths';

/** A grid of twelve columns, in which each widget is an image or a group of nested rows. */
export function WidgetWithInnerRows2(props: RowProps) {
  const { rowData, renderRow } = props;
  const gap = Number(rowData.widgetContainerStyleApp?.columnGap ?? GAP);
  const rowWidth = getInnerWidth(rowData, props.width);
  return (
    <RowFrame {...props} isInset>
      <View style={[styles.grid, { columnGap: gap }]}>
        {rowData.widgets?.map((widget, widgetIndex) => {
          const width = getColumnWidth(rowWidth, getColumnsPerRow(widget, 12), gap);
          if (!widget.innerRows?.length) {
            const imageProps = { ...props, widget, widgetIndex, width };
            return <GridImage key={widgetIndex} {...imageProps} />;
          }
          return (
            <View key={widgetIndex} style={[styles.widget, { width }]}>
              {widget.innerRows.map(({ fields = {} }, index) => (
                <Fragment key={index}>
                  {renderRow?.({ ...props, rowData: toPageRow(fields), width, isInnerRow: true })}
                </Fragment>
              ))}
            </View>
          );
        })}
      </View>
    </RowFrame>
  );
}

const toPageRow = ({ widgets, ...row }: InnerRow): PageRow => ({
  ...row,
  widgets: widgets?.flatMap(({ fields }) => fields ?? []),
});

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: GAP },
  widget: { gap: GAP },
});
