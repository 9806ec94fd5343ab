/*
 * Finds the sizes and colours a product page can switch between, and names sizes in either
 * language. variantsOf gathers the products of one design and splits them into two groups, each of
 * which keeps one attribute fixed.
 */
import type { Size } from '../../data/designs/design';
import type { CatalogueProduct } from '../../data/products';
import type { Shop } from '../state';
import type { Language } from '../types';
import { allProducts } from '.';

export interface Variants {
  /** The attribute that varies, such as "color" or "mattress_size". */
  attribute: string;
  products: CatalogueProduct[];
}

/** Other sizes in the same colour, and other colours in the same size. */
export function variantsOf(shop: Shop, product: CatalogueProduct): Variants[] {
  if (product.members) return [];
  // Designs are compared by identity, not by content, so the product has to come from the
  // catalogue of the same shop. Groups that contain nothing but one product are dropped at the
  // end.
  const siblings = allProducts(shop).filter(({ design }) => design === product.design);
  return [
    {
      attribute: product.design.sizedBy ?? 'size',
      products: siblings
        .filter(({ finish }) => finish === product.finish)
        .toSorted((a, b) => (a.size?.times ?? 0) - (b.size?.times ?? 0)),
    },
    { attribute: 'color', products: siblings.filter(({ size }) => size === product.size) },
  ].filter(({ products }) => products.length > 1);
}

export function sizeName(size: Size | undefined, language: Language): string {
  const label = size?.label ?? '';
  if (language === 'en') return label;
  // Replaces the first term found and keeps the rest of the label, including its numbers.
  return label.replace(/cm|mm|Queen|King/, (word) => arabicTerms[word] ?? word);
}

const arabicTerms: Record<string, string> = { cm: 'سم', mm: 'مم', Queen: 'كوين', King: 'كينغ' };
