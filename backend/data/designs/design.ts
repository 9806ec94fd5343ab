import type { InstallationOption, Text } from '../../shop/types';
import type { SellerId } from '../sellers';
import type { CategoryPath } from '../categories';

export type Pair = readonly [en: string, ar: string];

/** A product design, available in the finishes listed in `range.json`. */
export interface Design {
  /** Prefix of the SKUs of all finishes and sizes. */
  no: number;
  kind: string;
  name: Pair;
  about: Pair;
  category: CategoryPath;
  brand: string;
  material: Pair;
  /** Regular price. */
  priceInAed: number;
  discountPercent?: number;
  cm?: [length: number, width: number, height: number];
  kg?: number;
  seller?: SellerId;
  /** Only the first size appears in lists. */
  sizes?: Size[];
  /** Square metres per box. The price is per square metre. */
  boxArea?: number;
  sizedBy?:
    'mattress_size' | 'carpet_size' | 'tile_size' | 'size' | 'grass_carpet_thickness' | 'amount';
  service?: 'free' | 'self' | 'none';
  installation?: { options: InstallationOption[]; isRequired?: boolean; allowsMultiple?: boolean };
  shippingClass?: 'WH' | 'ST' | 'CR';
  assembly?: 'charged' | 'free';
  isFinalSale?: boolean;
  /** Web page embedded in the product page. */
  story?: string;
  /** In years. */
  warranty?: number;
}

export interface Size {
  label: string;
  /** Factor for the price of the design. */
  times: number;
  /** Defaults to the dimensions of the design. */
  cm?: Design['cm'];
  /** Made to measure, with a price per square metre. */
  isCut?: boolean;
  isSoldOut?: boolean;
}

export const toText = ([en, ar]: Pair): Text => ({ en, ar });
