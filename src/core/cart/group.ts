import type { CartItem, CartItemGroup, CartModifiedData } from '#/core/records/cart';

/**
 * The cart's lines by kind of promotion, then by promotion, in the order of the cart. Free gifts,
 * plain lines and buy-one-get-one offers always have their entry.
 */
export function renderCartData(lines?: readonly CartItem[] | null): CartModifiedData {
  const grouped: CartModifiedData = { freebie: {}, general: {}, bogo: {} };
  for (const line of lines ?? []) {
    const promotion: Partial<CartItemGroup> = line.product?.cart?.groupBy ?? {
      id: 'general',
      name: '',
    };
    const groups = (grouped[promotion.ruleType || 'general'] ??= {});
    const group = (groups[promotion.id ?? 'general'] ??= { ...promotion, items: [] });
    group.items.push(line);
  }
  return grouped;
}
