import type { CartItem, CartOutput } from '#/core/records/cart';

/** How many are left of a line of which not all can come; nothing where all of it can. */
export function getLimitedStock({ qty, product }: CartItem): number | undefined {
  const { inStock, qty: left } = product?.inventoryStock ?? {};
  if (inStock === false) return 0;
  return typeof left === 'number' && left < (qty ?? 0) ? left : undefined;
}

/** Whether the cart holds more than can be ordered. */
export const hasInsufficientStock = ({ items }: Partial<CartOutput>): boolean =>
  items?.some((line) => getLimitedStock(line) !== undefined) ?? false;
