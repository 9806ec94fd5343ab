import type { ProductDetail } from '#/core/records/catalogue';
import type { RootStackRoutes } from '#/core/routes';

export type PdpRouteParams = RootStackRoutes['PDP'];

/** Additional product data, by field ID. */
export interface OtherProductFields {
  sale_badge?: string;
  feature_badge?: string;
  market_badge?: string;
  discount_badge?: string;
  url_key?: string;
  /** The code of the 3D view. */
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
  /** Made to measure: true, or the unit of the measurements. */
  customized_uom?: boolean | string;
  customized_category?: 'mattress' | 'tiles' | 'grasscarpet' | (string & {});
  is_customized?: unknown;
  /** Fields that the settings of a section request. */
  [field: string]: unknown;
}

export interface ProductWithFields {
  /** Only has the data of the tapped tile until the full product has loaded. */
  product: ProductDetail;
  otherProductFields: OtherProductFields;
  /** False while only a preview is available. */
  isFullyLoaded?: boolean;
}

/** The customer’s measurements for a made-to-measure product. */
export interface CustomSize {
  length: number;
  width: number;
  uom: string;
  /** In square metres. */
  area: number;
}
