import type { CartItem } from '#/core/records/cart';

/** How many are left of a line of which not all can come; nothing where all of it can. */
export function leftOfShort({ qty, product }: CartItem): number | undefined {
  const { inStock, qty: left } = product?.inventoryStock ?? {};
  if (inStock === false) return 0;
  return typeof left === 'number' && left < (qty ?? 0) ? left : undefined;
}
