import type { ProductListContext } from '#/core/analytics';
import type { PlpMetaData, ProductListItem } from '#/core/records/listing';

/** Settings that all tiles of a list share. */
export interface TileSettings {
  /**
   * "plp" or "recommendation" if the list reports tile positions; other lists have names of their
   * own.
   */
  usedIn?: string;
  /** The component key of a recommendation widget, or else the type of list. */
  variant?: string;
  /** The product whose page shows the list. */
  productId?: string;
  /** Reported as the source type instead of "carousel". */
  calledIn?: string;
  /** Tiles per row in a vertical list. */
  numColumns?: number;
  /** Scrolls horizontally, with smaller images that can’t be swiped. */
  horizontal?: boolean;
  marginRight?: number;
  /** Shown on a content page, with simpler tiles. */
  fromHomeScreen?: boolean;
  disableRelatedProductVariant?: boolean;
  /** Shown in a toast instead of the add-to-cart sheet, for lists inside that sheet. */
  addedMessage?: string;
  onAdded?: (product: ProductListItem) => void;
  /** Called after the product page was opened. */
  onOpened?: (product: ProductListItem) => void;
}

export interface TileProps extends TileSettings, Pick<ProductListContext, 'rowData'> {
  product: ProductListItem;
  plpMetaData?: PlpMetaData | null;
  rowIndex?: number;
  columnIndex?: number;
  /**
   * A product in the row has several colours or sizes, so all its tiles reserve a line for them.
   */
  hasMoreOptions?: boolean | null;
  /** A product in the row has an offer, so all its tiles reserve space for the label. */
  hasPBadge?: boolean | null;
}
