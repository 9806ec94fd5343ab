import type { ReactNode } from 'react';

import type {
  SCREEN_NAME_CATEGORY,
  SCREEN_NAME_HOME,
  SCREEN_NAME_LANDING_PAGE,
} from '#/core/constants/screens';
import type { PageRow } from '#/core/records/content';

/** The screens that show pages of the content service. */
export type ContentScreen =
  typeof SCREEN_NAME_HOME | typeof SCREEN_NAME_LANDING_PAGE | typeof SCREEN_NAME_CATEGORY;

/** What the widget of every row is drawn with. */
export interface RowProps {
  rowData: PageRow;
  /** The row's place on its page, from 0. A row inside a widget has the place of its outer row. */
  rowIndex: number;
  screenName: ContentScreen;
  /** The room for the row: the window's width, that of the list of a category or that of a widget. */
  width: number;
  /** A row inside a widget, which keeps it away from others. */
  isInnerRow?: boolean;
  /** How the page draws a row, for widgets that hold rows. */
  renderRow?: (row: RowProps) => ReactNode;
}
