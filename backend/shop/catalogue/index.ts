import { products } from '../../data/products';
import type { CatalogueProduct } from '../../data/products';
import { sellers } from '../../data/sellers';
import { text } from '../../data/text';
import { ApiError, defineState } from '../state';
import type { Shop } from '../state';
import type { Country, Seller } from '../types';

/** The range, by SKU. Each shop has its own, so that what one changes the next does not find. */
export const range = defineState(
  () => new Map(structuredClone(products).map((product) => [product.sku, product])),
);

export const allProducts = (shop: Shop): CatalogueProduct[] => [...range(shop).values()];

export const findProduct = (shop: Shop, sku: string): CatalogueProduct | undefined =>
  range(shop).get(sku);

export const findSeller = (id: string): Seller | undefined =>
  sellers.find((seller) => seller.id === id);

/** What leaves the shelf with one piece of a product: the members of a set, or the product itself. */
export const stockItemsOf = (shop: Shop, sku: string): { sku: string; quantity: number }[] =>
  findProduct(shop, sku)?.members ?? [{ sku, quantity: 1 }];

export function stockOf(shop: Shop, sku: string, country: Country): number {
  const counts = stockItemsOf(shop, sku).map(
    (piece) => (findProduct(shop, piece.sku)?.stock[country] ?? 0) / piece.quantity,
  );
  return Math.floor(Math.min(...counts));
}

/** A quantity below 0 puts goods back. */
export function deductStock(shop: Shop, sku: string, country: Country, quantity: number): void {
  if (stockOf(shop, sku, country) < quantity)
    throw new ApiError(text('Requested quantity not available', 'الكمية المطلوبة غير متوفرة'));
  for (const piece of stockItemsOf(shop, sku)) {
    const product = findProduct(shop, piece.sku);
    if (product) product.stock[country] -= piece.quantity * quantity;
  }
}
