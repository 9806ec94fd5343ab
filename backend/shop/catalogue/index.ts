import { products } from '../../data/products';
import type { CatalogueProduct } from '../../data/products';
import { sellers } from '../../data/sellers';
import { defineState } from '../state';
import type { Shop } from '../state';
import type { Country, Seller } from '../types';

/** Products by SKU. Cloned, because stock and prices are modified in place. */
export const range = defineState(
  () => new Map(structuredClone(products).map((product) => [product.sku, product])),
);

export const allProducts = (shop: Shop): CatalogueProduct[] => [...range(shop).values()];

export const findProduct = (shop: Shop, sku: string): CatalogueProduct | undefined =>
  range(shop).get(sku);

export const findSeller = (id: string): Seller | undefined =>
  sellers.find((seller) => seller.id === id);

/** The items to deduct from stock for a product: the members of a set, or the product itself. */
const stockItemsOf = (shop: Shop, sku: string): { sku: string; quantity: number }[] =>
  findProduct(shop, sku)?.members ?? [{ sku, quantity: 1 }];

export function stockOf(shop: Shop, sku: string, country: Country): number {
  const availableSets = stockItemsOf(shop, sku).map(
    (item) => (findProduct(shop, item.sku)?.stock[country] ?? 0) / item.quantity,
  );
  return Math.floor(Math.min(...availableSets));
}

/** A negative quantity restocks the product. */
export function deductStock(shop: Shop, sku: string, country: Country, quantity: number): void {
  for (const item of stockItemsOf(shop, sku)) {
    const product = findProduct(shop, item.sku);
    if (product) product.stock[country] -= item.quantity * quantity;
  }
}
