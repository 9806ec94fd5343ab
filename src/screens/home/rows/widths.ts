import type { PageRow, PageWidget } from '#/core/records/content';
import { device } from '#/platform/device';

/** Space between the items of a row, and at its sides. */
export const GAP = 8;

/** Width of one of `count` columns: 3 for a third of the row, 1.5 for two thirds. */
export const getColumnWidth = (rowWidth: number, count: number, gap = GAP) =>
  // Rounded down, as a fraction too much would wrap the last column.
  Math.floor(((rowWidth - (count - 1) * gap) / count) * 100) / 100;

/** The CMS gives column sizes in twelfths. */
export const getColumnsPerRow = (
  { columnSizeMobile, columnSizeTab }: PageWidget,
  defaultSize: number,
) => 12 / ((device.isTablet ? columnSizeTab : columnSizeMobile) || defaultSize);

/** Row width without its side margins. */
export const getInnerWidth = (
  { widgetContainerStyleApp: style }: PageRow,
  width: number,
  defaultMargin = GAP,
) => width - 2 * Number(style?.marginHorizontal ?? defaultMargin);
