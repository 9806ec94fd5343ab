import type { InstallationOption, Text } from '../../shop/types';
import type { SellerId } from '../sellers';
import type { CategoryPath } from '../categories';

export type Pair = readonly [en: string, ar: string];

/** One design of the shop, sold in the finishes that the studio has pictures of. */
export interface Design {
  /** The first digits of the SKUs of all its finishes and sizes. */
  no: number;
  kind: string;
  name: Pair;
  about: Pair;
  category: CategoryPath;
  brand: string;
  material: Pair;
  /** Regular price in AED and, in percent, what is taken off it. */
  priceInAed: number;
  discountPercent?: number;
  /** Length, width and height in centimetres, and kilograms. */
  cm?: [length: number, width: number, height: number];
  kg?: number;
  seller?: SellerId;
  /** The first one stands in the lists; the others are found on its page. */
  sizes?: Size[];
  /** Square metres that a box covers: the price is for one of them. */
  boxArea?: number;
  sizedBy?:
    'mattress_size' | 'carpet_size' | 'tile_size' | 'size' | 'grass_carpet_thickness' | 'amount';
  service?: 'free' | 'self' | 'none';
  installation?: { options: InstallationOption[]; isRequired?: boolean; allowsMultiple?: boolean };
  shippingClass?: 'WH' | 'ST' | 'CR';
  assembly?: 'charged' | 'free';
  isFinalSale?: boolean;
  /** A page of the web site that is shown inside the product's own. */
  story?: string;
  /** Years. */
  warranty?: number;
}

export interface Size {
  label: string;
  /** Of the design's price. */
  times: number;
  /** Where it measures something else than the design. */
  cm?: Design['cm'];
  /** Cut to the shopper's measures: the price is for a square metre. */
  isCut?: boolean;
  isSoldOut?: boolean;
}

export const toText = ([en, ar]: Pair): Text => ({ en, ar });
