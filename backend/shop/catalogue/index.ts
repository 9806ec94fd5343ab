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

export function stockOf(shop: Shop, sku: string, country: Country): number {
  const members = bySku.get(sku)?.members;
  if (members) {
    const sets = members.map((each) => stockOf(shop, each.sku, country) / each.quantity);
    return Math.floor(Math.min(...sets));
  }
  return stock(shop).get(sku)?.[country] ?? 0;
}

/** A quantity below 0 puts goods back. */
export function takeStock(shop: Shop, sku: string, country: Country, quantity: number): void {
  const members = bySku.get(sku)?.members;
  if (members) {
    for (const each of members) takeStock(shop, each.sku, country, each.quantity * quantity);
    return;
  }
  const left = stock(shop).get(sku);
  if (!left || left[country] < quantity) throw new Refusal(OUT_OF_STOCK);
  left[country] -= quantity;
}

const OUT_OF_STOCK = 'Requested quantity not available';
