import type { ReactNode } from 'react';

import type {
  SCREEN_NAME_CATEGORY,
  SCREEN_NAME_HOME,
  SCREEN_NAME_LANDING_PAGE,
} from '#/core/constants/screens';
import type { PageRow } from '#/core/records/content';

/** Screens that render pages from the CMS. */
export type ContentScreen =
  typeof SCREEN_NAME_HOME | typeof SCREEN_NAME_LANDING_PAGE | typeof SCREEN_NAME_CATEGORY;

/** Props of every row widget. */
export interface RowProps {
  rowData: PageRow;
  /** Zero-based position on the page. A nested row has the index of its outer row. */
  rowIndex: number;
  screenName: ContentScreen;
  /** Available width: that of the window, the category list or the enclosing widget. */
  width: number;
  /** A row nested in a widget, which provides the outer spacing. */
  isInnerRow?: boolean;
  /** For widgets with nested rows. */
  renderRow?: (row: RowProps) => ReactNode;
}
