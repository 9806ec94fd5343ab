import { DEFAULT_SELLER } from '#/core/constants/limits';

import type { CatalogueProduct } from '../../data/products';
import { findProduct } from '../catalogue';
import { toMinorUnits } from '../money';
import type { MinorUnits } from '../money';
import type { Shop } from '../state';
import type { Country, InstallationOption, Product, Text } from '../types';

export interface CartLine {
  _id: string;
  sku: string;
  qty: number;
  /** SKUs of the selected installation options. */
  options: string[];
  /** Only for products that are cut to size. */
  size?: Size;
  /** Added as a free gift, and removed if the cart no longer qualifies. */
  isGift?: boolean;
}

export interface Size {
  length: number;
  width: number;
  /** The units of length and area, such as "cm-sqm". */
  unit: string;
}

export interface CutSize extends Size {
  area: number;
  category: Product['cutToSize'];
}

export interface PricedLine {
  line: CartLine;
  product: CatalogueProduct;
  /** In square metres, for products that are cut to size. */
  area?: number;
  /** Current and regular price per item. */
  price: MinorUnits;
  regularPrice: MinorUnits;
  options: { option: InstallationOption; price: MinorUnits; total: MinorUnits }[];
  subTotal: MinorUnits;
  /** The line’s discount and the promotion it comes from. */
  discount: MinorUnits;
  promotion?: Promotion;
}

export interface Promotion {
  id: string;
  name: Text;
  rule: 'combo' | 'bogo' | 'freebie';
  canAddMore: boolean;
  /** Categories with products that complete the offer. */
  addMoreFrom: string[];
  price?: MinorUnits;
  image?: string;
}

/** Installation services include assembly. */
export const assemblyOf = (line: CartLine, { assembly }: Product) =>
  line.options.length > 0 ? undefined : assembly;

/** The price per item after promotions. */
export const unitPriceOf = ({ line, subTotal, discount }: PricedLine): MinorUnits =>
  Math.round((subTotal - discount) / line.qty);

export const cutSizeOf = ({ line, product, area }: PricedLine): CutSize | undefined =>
  line.size && area ? { ...line.size, area, category: product.cutToSize } : undefined;

export const priceLines = (shop: Shop, lines: CartLine[], country: Country): PricedLine[] =>
  lines.map((line) => priceLine(line, findProduct(shop, line.sku)!, country));

export function priceLine(line: CartLine, product: CatalogueProduct, country: Country): PricedLine {
  const { regular, special } = product.prices[country];
  const area = line.size && areaOf(line.size, product.cutToSize);
  const units = area ?? product.design.boxArea ?? 1;
  const price = toMinorUnits(special * units, country);

  return {
    line,
    // The retailer sends the gifts of all sellers itself.
    product: line.isGift ? { ...product, sellerId: DEFAULT_SELLER } : product,
    area,
    price,
    regularPrice: toMinorUnits(regular * units, country),
    options: selectedOptionsOf(line, product).map((option) => {
      const unitPrice = option.prices[country];
      const quantity = (option.perPiece ? line.qty : 1) * (option.unit ? (area ?? 1) : 1);
      return {
        option,
        price: toMinorUnits(unitPrice, country),
        total: toMinorUnits(unitPrice * quantity, country),
      };
    }),
    subTotal: price * line.qty,
    discount: 0,
  };
}

const selectedOptionsOf = (line: CartLine, { installation }: Product) =>
  (installation?.options ?? []).filter(({ sku }) => line.options.includes(sku));

/** Grass carpet is cut from a roll, so it’s charged in full square metres plus 5% for waste. */
function areaOf({ length, width, unit }: Size, kind: Product['cutToSize']): number {
  const perMetre = unit.startsWith('cm') ? 100 : 1;
  const area = (length * width) / perMetre ** 2;
  if (kind !== 'grasscarpet') return area;
  const squareMetres = Math.ceil(area);
  return squareMetres + Math.ceil(squareMetres / 20);
}
