import type { CartItem, CartOutput } from '#/core/records/cart';
import type { ProductDetail } from '#/core/records/catalogue';
import type { WishlistProduct } from '#/core/records/customer';
import type { PlpMetaData, ProductListItem } from '#/core/records/listing';

export interface AnalyticsEvent<Name extends string = string> {
  eventName: Name;
  params: EventParams;
  /** Attribution token for events without one of their own: see `eventTokens`. */
  EventToken?: string;
}

/** Sends an event to one of the analytics, marketing or attribution services. */
export type EventDestination = (event: AnalyticsEvent) => void;

export type EventParams = Record<string, unknown> & { items?: AnalyticsItem[] };

/** Converts params to the format of one service. */
export type ParamsMapper = (params: EventParams) => object;

/** The fields of a product in an event. They differ between events. */
export type AnalyticsItem = Record<string, string | number | null | undefined>;

/** The list that showed a product. */
export interface ProductListContext {
  rowData?: { rowName?: string | null };
  plpMetaData?: Pick<PlpMetaData, 'categoryId' | 'en_title'> | null;
  /** The component key of a recommendation row. */
  variant?: string;
  position?: number;
}

/** `dataDefinition` says which service the product record comes from. */
export type LoggedProduct =
  | ({
      dataDefinition?: 'plexor';
      productData: ProductListItem;
      quantity?: number;
    } & ProductListContext)
  | { dataDefinition: 'catalog'; productData: ProductDetail }
  | { dataDefinition: 'korva'; productData: WishlistProduct }
  | { dataDefinition: 'brivos'; productData: WishlistEntry };

export type WishlistEntry = Pick<CartItem, 'sku' | 'product'>;

/** The cart from the Redux store, which is empty until it has loaded. */
export type CartData = Partial<CartOutput> | null;
