import type { PageRow, PageWidget } from '#/core/records/content';
import { device } from '#/platform/device';

/** Between the pictures of a row, and at its sides. */
export const GAP = 8;

/** How wide a part is if `count` like it fill a line: 3 for a third, 1.5 for two thirds. */
export const getColumnWidth = (line: number, count: number, gap = GAP) =>
  // A hair too much would move the last part to the next line.
  Math.floor(((line - (count - 1) * gap) / count) * 100) / 100;

/** How many widgets of this one's size fill a line. Editors tell the size in twelfths. */
export const getColumnsPerRow = ({ columnSizeMobile, columnSizeTab }: PageWidget, usual: number) =>
  12 / ((device.isTablet ? columnSizeTab : columnSizeMobile) || usual);

/** The room between the sides of a row. */
export const getInnerWidth = (
  { widgetContainerStyleApp: style }: PageRow,
  width: number,
  usualMargin = GAP,
) => width - 2 * Number(style?.marginHorizontal ?? usualMargin);
