import type { CatalogueProduct } from '../../data/products';
import { companions } from '../../data/sets';
import type { Shop } from '../state';
import { allProducts, findProduct } from '.';

type Taste = (other: CatalogueProduct, product: CatalogueProduct) => boolean;

const sameShelf: Taste = (other, product) => other.design.category === product.design.category;
const sameRoom: Taste = (other, product) =>
  other.categories[1] === product.categories[1] && !sameShelf(other, product);
const sameColour: Taste = (other, product) => other.finish === product.finish;

/** What goes with a product, by the name of the row that shows it. */
const tastes: Record<string, Taste> = {
  'often-bought-together': (other, { kind }) =>
    (companions[kind]?.together ?? []).includes(other.kind),
  'you-may-also-like': (other, product) => sameColour(other, product) || sameRoom(other, product),
  'similar-products': sameShelf,
  'similar-from-seller': (other, product) =>
    other.sellerId === product.sellerId && other.categories[0] === product.categories[0],
  'customers-also-bought': sameRoom,
};

export function recommend(shop: Shop, id: string, sku?: string | null): CatalogueProduct[] {
  const product = sku ? findProduct(shop, sku) : undefined;
  const taste = tastes[id];
  if (!product || !taste) return [];
  return allProducts(shop)
    .filter((other) => other.isListed && other.sku !== sku && taste(other, product))
    .slice(0, 24);
}
