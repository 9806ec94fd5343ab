import { stockItemsOf, stockOf } from '../catalogue';
import type { Shop } from '../state';
import type { Country } from '../types';
import type { CartLine } from './pricing';

/**
 * The available quantity of each line, by line ID. If a set and one of its items share stock, the
 * first line takes precedence.
 */
export function availableQtyByLine(
  shop: Shop,
  lines: CartLine[],
  country: Country,
): Map<string, number> {
  const reserved = new Map<string, number>();
  return new Map(
    lines.map(({ _id, sku, qty }) => {
      const stockItems = stockItemsOf(shop, sku);
      const availableSets = stockItems.map(
        (item) =>
          (stockOf(shop, item.sku, country) - (reserved.get(item.sku) ?? 0)) / item.quantity,
      );
      for (const item of stockItems) {
        reserved.set(item.sku, (reserved.get(item.sku) ?? 0) + item.quantity * qty);
      }
      return [_id, Math.max(0, Math.floor(Math.min(...availableSets)))];
    }),
  );
}
