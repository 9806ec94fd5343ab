import type { CartItem, CartOutput } from '#/core/records/cart';

/** The stock of a line if it’s lower than its quantity, otherwise undefined. */
export function getLimitedStock({ qty, product }: CartItem): number | undefined {
  const { inStock, qty: stock } = product?.inventoryStock ?? {};
  if (inStock === false) return 0;
  return typeof stock === 'number' && stock < (qty ?? 0) ? stock : undefined;
}

export const hasInsufficientStock = ({ items }: Partial<CartOutput>): boolean =>
  items?.some((line) => getLimitedStock(line) !== undefined) ?? false;
