import type { ProductDetail } from '#/core/records/catalogue';
import type { RootStackRoutes } from '#/core/routes';

export type PdpRouteParams = RootStackRoutes['PDP'];

/** What the shop tells of a product beside its record, by the id of the field. */
export interface OtherProductFields {
  sale_badge?: string;
  feature_badge?: string;
  market_badge?: string;
  discount_badge?: string;
  url_key?: string;
  /** The code of its 3D view. */
  hello_ar_product_code?: string;
  allow_click_and_collect?: unknown;
  installation_type?: string;
  is_returnable?: unknown;
  brand?: string;
  color?: string;
  warranty?: string;
  /** The area that a box of tiles covers. */
  pack_size_meter_square?: number | string;
  uom?: string;
  number_of_pcs_box?: number | string;
  /** Cut to the shopper's sizes: true, or the unit they are told in. */
  customized_uom?: boolean | string;
  customized_category?: 'mattress' | 'tiles' | 'grasscarpet' | (string & {});
  is_customized?: unknown;
  /** Fields that the settings of a section ask for. */
  [field: string]: unknown;
}

/** A product with the fields that the shop tells beside its record. */
export interface ProductWithFields {
  /** Until the whole record has come it holds what the tapped tile knew, and nothing else. */
  product: ProductDetail;
  otherProductFields: OtherProductFields;
  /** False until then. */
  isFullyLoaded?: boolean;
}

/** The shopper's own measures of what is cut to size. */
export interface CustomSize {
  length: number;
  width: number;
  uom: string;
  /** In square metres. */
  area: number;
}
