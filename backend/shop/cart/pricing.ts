import type { CatalogueProduct } from '../../data/products';
import { findProduct } from '../catalogue';
import { toMinorUnits } from '../money';
import type { MinorUnits } from '../money';
import type { Shop } from '../state';
import type { Country, InstallationOption, Product, Text } from '../types';

/** One product as it lies in a cart. */
export interface CartLine {
  _id: string;
  sku: string;
  qty: number;
  /** The chosen installation options, by SKU. */
  options: string[];
  /** The measures of what is cut to size. */
  size?: Size;
  /** Taken as a free gift: it leaves with the offer that brought it. */
  isGift?: boolean;
}

export interface Size {
  length: number;
  width: number;
  /** Unit of the measures and of the area, such as "cm-sqm". */
  unit: string;
}

/** What was cut to size, or is to be. */
export interface CutSize extends Size {
  area: number;
  category: Product['cutToSize'];
}

export interface PricedLine {
  line: CartLine;
  product: CatalogueProduct;
  /** Square metres of what is cut to size. */
  area?: number;
  /** One piece: what it costs now, and what it usually costs. */
  price: MinorUnits;
  regularPrice: MinorUnits;
  options: { option: InstallationOption; price: MinorUnits; total: MinorUnits }[];
  subTotal: MinorUnits;
  /** What a promotion takes off the line, and what the shopper is told of it. */
  discount: MinorUnits;
  promotion?: Promotion;
}

export interface Promotion {
  id: string;
  name: Text;
  rule: 'combo' | 'bogo' | 'freebie';
  canAddMore: boolean;
  /** Categories to choose the rest of the offer from. */
  addMoreFrom: string[];
  price?: MinorUnits;
  image?: string;
}

/** How the seller would put a line together: a service that was chosen for it does that already. */
export const assemblyOf = (line: CartLine, { assembly }: Product) =>
  line.options.length > 0 ? undefined : assembly;

export const isAssemblyCharged = ({ line, product }: PricedLine): boolean =>
  assemblyOf(line, product) === 'charged';

/** What a piece costs in the end. */
export const unitPriceOf = ({ line, subTotal, discount }: PricedLine): MinorUnits =>
  Math.round((subTotal - discount) / line.qty);

export const cutSizeOf = ({ line, product, area }: PricedLine): CutSize | undefined =>
  line.size && area ? { ...line.size, area, category: product.cutToSize } : undefined;

/** What is no longer sold has no price. */
export const priceLines = (shop: Shop, lines: CartLine[], country: Country): PricedLine[] =>
  lines.flatMap((line) => {
    const product = findProduct(shop, line.sku);
    return product ? [priceLine(line, product, country)] : [];
  });

export function priceLine(line: CartLine, product: CatalogueProduct, country: Country): PricedLine {
  const { regular, special } = product.prices[country];
  const area = line.size && areaOf(line.size, product.cutToSize);
  const amount = area ?? product.design.boxArea ?? 1;
  const price = toMinorUnits(special * amount, country);

  return {
    line,
    product,
    area,
    price,
    regularPrice: toMinorUnits(regular * amount, country),
    options: chosenOptions(line, product).map((option) => {
      const each = option.prices[country];
      const times = (option.perPiece ? line.qty : 1) * (option.unit ? (area ?? 1) : 1);
      return {
        option,
        price: toMinorUnits(each, country),
        total: toMinorUnits(each * times, country),
      };
    }),
    subTotal: price * line.qty,
    discount: 0,
  };
}

const chosenOptions = (line: CartLine, { installation }: Product) =>
  (installation?.options ?? []).filter(({ sku }) => line.options.includes(sku));

/**
 * Grass carpet is cut from a roll: it is charged in whole square metres, with a twentieth on top
 * for waste.
 */
function areaOf({ length, width, unit }: Size, kind: Product['cutToSize']): number {
  const perMetre = unit.startsWith('cm') ? 100 : 1;
  const area = (length * width) / perMetre ** 2;
  if (kind !== 'grasscarpet') return area;
  const measured = Math.ceil(area);
  return measured + Math.ceil(measured / 20);
}
