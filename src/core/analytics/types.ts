import type { CartItem, CartOutput } from '#/core/records/cart';
import type { ProductDetail } from '#/core/records/catalogue';
import type { WishlistProduct } from '#/core/records/customer';
import type { PlpMetaData, ProductListItem } from '#/core/records/listing';

export interface AnalyticsEvent<Name extends string = string> {
  eventName: Name;
  params: EventParams;
  /** The attribution service's name for an event that has none of its own: see `eventTokens`. */
  EventToken?: string;
}

/** Passes an event on to one of the services. */
export type EventDestination = (event: AnalyticsEvent) => void;

export type EventParams = Record<string, unknown> & { items?: AnalyticsItem[] };

/** Writes the params of an event as one of the services wants them. */
export type ParamsMapper = (params: EventParams) => object;

/** What an event tells of a product; how much differs from event to event. */
export type AnalyticsItem = Record<string, string | number | null | undefined>;

/** The list that showed a product. */
export interface ProductListContext {
  rowData?: { rowName?: string | null };
  plpMetaData?: Pick<PlpMetaData, 'categoryId' | 'en_title'> | null;
  /** The component key of a recommendation row. */
  variant?: string;
  /** The product's place in the list, as the list counts it. */
  position?: number;
}

/** A product, and in `dataDefinition` which service describes it. */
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

/** The cart as the store holds it: empty until a service answered. */
export type CartData = Partial<CartOutput> | null;
