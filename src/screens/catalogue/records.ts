import type { ProductListContext } from '#/core/analytics';
import type { PlpMetaData, ProductListItem } from '#/core/records/listing';

/** What a list tells all of its tiles alike. */
export interface TileSettings {
  /** "plp" or "recommendation" where a tile's place counts; other lists have names of their own. */
  usedIn?: string;
  /** The component key of a row of recommendations, else the kind of the list. */
  variant?: string;
  /** The product on whose page the list stands. */
  productId?: string;
  /** What the list is part of, if analytics is to know more than "carousel". */
  calledIn?: string;
  /** How many tiles stand side by side in a list that scrolls up and down. */
  numColumns?: number;
  /** The list scrolls sideways: its pictures are smaller and do not swipe. */
  horizontal?: boolean;
  marginRight?: number;
  /** The list stands on a content page, where tiles are for looking rather than buying. */
  fromHomeScreen?: boolean;
  disableRelatedProductVariant?: boolean;
  /** Said of an added product in place of opening the add-to-cart sheet, in which the list stands. */
  addedMessage?: string;
  onAdded?: (product: ProductListItem) => void;
  /** The product's page has opened. */
  onOpened?: (product: ProductListItem) => void;
}

/** One product of a list, and where it stands. */
export interface TileProps extends TileSettings, Pick<ProductListContext, 'rowData'> {
  product: ProductListItem;
  plpMetaData?: PlpMetaData | null;
  /** From 0, as are all places here. */
  rowIndex?: number;
  /** The tile's place in its row. */
  columnIndex?: number;
  /** Some product of the row comes in several colours or sizes: its tiles keep a line for them. */
  hasMoreOptions?: boolean | null;
  /** Some product of the row has an offer: its tiles keep room for it. */
  hasPBadge?: boolean | null;
}
