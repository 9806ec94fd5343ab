import type { InstallationOptionRecord, ProductDetail } from '#/core/records/catalogue';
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

/** What the shopper has chosen beside the product itself. */
export interface ProductSummery {
  /** The product and the services that were chosen with it. */
  estimatedPrice?: number;
  selectedInstallationOptions?: InstallationOptionRecord[];

  // Only of what is cut to size
  /** Sides in metres. */
  width?: number;
  length?: number;
  /** Square metres to pay for. */
  area?: number;
  quantity?: number;
  sku?: string;
  name?: string;
  selectedPrice?: Pick<NonNullable<ProductDetail['selectedPrice']>, 'specialPrice' | 'currency'>;
  uom?: string;
}

/** A mattress made to measure. */
export interface MattressSize {
  length: number;
  width: number;
  uom: string;
}
