import { stockItemsOf, stockOf } from '../catalogue';
import type { Shop } from '../state';
import type { Country } from '../types';
import type { CartLine } from './pricing';

/**
 * How many can be had of each line, by its id. A set and one of its pieces may want the same goods:
 * what stands first in the cart has them.
 */
export function availableQtyByLine(
  shop: Shop,
  lines: CartLine[],
  country: Country,
): Map<string, number> {
  const taken = new Map<string, number>();
  return new Map(
    lines.map(({ _id, sku, qty }) => {
      const pieces = stockItemsOf(shop, sku);
      const counts = pieces.map(
        (piece) =>
          (stockOf(shop, piece.sku, country) - (taken.get(piece.sku) ?? 0)) / piece.quantity,
      );
      for (const piece of pieces) {
        taken.set(piece.sku, (taken.get(piece.sku) ?? 0) + piece.quantity * qty);
      }
      return [_id, Math.max(0, Math.floor(Math.min(...counts)))];
    }),
  );
}
