import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import type { InnerRow, PageRow } from '#/core/records/content';

import type { RowProps } from '../contentTypes';
import { GridImage } from './GridImage';
import { RowFrame } from './RowFrame';
import { GAP, getInnerWidth, getColumnWidth, getColumnsPerRow } from './widths';

/** Widgets in lines, each as wide as the editor wished. A widget holds rows of its own or a picture. */
export function WidgetWithInnerRows2(props: RowProps) {
  const { rowData, renderRow } = props;
  const gap = Number(rowData.widgetContainerStyleApp?.columnGap ?? GAP);
  const line = getInnerWidth(rowData, props.width);
  return (
    <RowFrame {...props} isInset>
      <View style={[styles.lines, { columnGap: gap }]}>
        {rowData.widgets?.map((widget, widgetIndex) => {
          const width = getColumnWidth(line, getColumnsPerRow(widget, 12), gap);
          if (!widget.innerRows?.length) {
            const place = { ...props, widget, widgetIndex, width };
            return <GridImage key={widgetIndex} {...place} />;
          }
          return (
            <View key={widgetIndex} style={[styles.widget, { width }]}>
              {widget.innerRows.map(({ fields = {} }, index) => (
                <Fragment key={index}>
                  {renderRow?.({ ...props, rowData: unwrapped(fields), width, isInnerRow: true })}
                </Fragment>
              ))}
            </View>
          );
        })}
      </View>
    </RowFrame>
  );
}

const unwrapped = ({ widgets, ...row }: InnerRow): PageRow => ({
  ...row,
  widgets: widgets?.flatMap(({ fields }) => fields ?? []),
});

const styles = StyleSheet.create({
  lines: { flexDirection: 'row', flexWrap: 'wrap', rowGap: GAP },
  widget: { gap: GAP },
});
