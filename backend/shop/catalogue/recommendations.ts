/*
 * Picks products to show alongside a given one. The ID of the row selects a matcher, and recommend
 * runs it on the whole catalogue, with the candidate as the first argument and the given product
 * as the second.
 */
import type { CatalogueProduct } from '../../data/products';
import { companions } from '../../data/sets';
import type { Shop } from '../state';
import { allProducts, findProduct } from '.';

type Matcher = (other: CatalogueProduct, product: CatalogueProduct) => boolean;

const isSameCategory: Matcher = (other, product) =>
  other.design.category === product.design.category;
/**
 * Leaves out the product's own category, so this row doesn't repeat what "similar-products" shows.
 */
const isSameRoom: Matcher = (other, product) =>
  other.categories[1] === product.categories[1] && !isSameCategory(other, product);
const isSameColour: Matcher = (other, product) => other.finish === product.finish;

/** By the ID of the recommendation row. */
const matchers: Record<string, Matcher> = {
  'often-bought-together': (other, { kind }) =>
    (companions[kind]?.together ?? []).includes(other.kind),
  'you-may-also-like': (other, product) =>
    isSameColour(other, product) || isSameRoom(other, product),
  'similar-products': isSameCategory,
  'similar-from-seller': (other, product) =>
    other.sellerId === product.sellerId && other.categories[0] === product.categories[0],
  'customers-also-bought': isSameRoom,
};

export function recommend(shop: Shop, id: string, sku?: string | null): CatalogueProduct[] {
  const product = sku ? findProduct(shop, sku) : undefined;
  const matches = matchers[id];
  // An unknown row, a missing SKU or one that isn't in the catalogue gives an empty row instead of
  // an error.
  if (!product || !matches) return [];
  // Takes the first 24 matches in catalogue order, without ranking them.
  return allProducts(shop)
    .filter((other) => other.isListed && other.sku !== sku && matches(other, product))
    .slice(0, 24);
}
