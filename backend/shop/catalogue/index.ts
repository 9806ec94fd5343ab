import { products } from '../../data/products';
import type { CatalogueProduct } from '../../data/products';
import { sellers } from '../../data/sellers';
import { Refusal, part } from '../state';
import type { Shop } from '../state';
import type { Country, Seller } from '../types';

/** What is left of each product, by SKU. */
const stock = part(() => new Map(products.map(({ sku, stock: opening }) => [sku, { ...opening }])));
const bySku = new Map(products.map((product) => [product.sku, product]));

export function allProducts(_shop: Shop): CatalogueProduct[] {
  return products;
}

export function findProduct(_shop: Shop, sku: string): CatalogueProduct | undefined {
  return bySku.get(sku);
}

export function findSeller(_shop: Shop, id: string): Seller | undefined {
  return sellers.find((seller) => seller.id === id);
}

/** What leaves the shelf with one piece of a product: the members of a set, or the product itself. */
export const piecesOf = (sku: string): { sku: string; quantity: number }[] =>
  bySku.get(sku)?.members ?? [{ sku, quantity: 1 }];

export function stockOf(shop: Shop, sku: string, country: Country): number {
  const counts = piecesOf(sku).map(
    (piece) => (stock(shop).get(piece.sku)?.[country] ?? 0) / piece.quantity,
  );
  return Math.floor(Math.min(...counts));
}

/** A quantity below 0 puts goods back. */
export function takeStock(shop: Shop, sku: string, country: Country, quantity: number): void {
  if (stockOf(shop, sku, country) < quantity) throw new Refusal('Requested quantity not available');
  for (const piece of piecesOf(sku)) {
    const left = stock(shop).get(piece.sku);
    if (left) left[country] -= piece.quantity * quantity;
  }
}
