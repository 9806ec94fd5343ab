import type { CatalogueProduct } from '../data/products';
import { allProducts } from './catalogue';
import type { Shop } from './state';

export interface Variants {
  /** The attribute in which they differ, such as "color" or "mattress_size". */
  attribute: string;
  products: CatalogueProduct[];
}

/** The same design in other sizes of its colour, then in other colours of its size. */
export function variantsOf(shop: Shop, product: CatalogueProduct): Variants[] {
  if (product.members) return [];
  const family = allProducts(shop).filter(({ design }) => design === product.design);
  return [
    {
      attribute: product.design.sizedBy ?? 'size',
      products: family.filter(({ finish }) => finish === product.finish),
    },
    { attribute: 'color', products: family.filter(({ size }) => size === product.size) },
  ].filter(({ products }) => products.length > 1);
}
