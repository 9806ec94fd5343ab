import {
  BOGO_RULE_KEYWORD,
  FREEBIE_RULE_KEYWORD,
  GENERAL_KEYWORD,
} from '#/core/constants/promotions';
import type { CartItem, CartItemGroup, CartModifiedData } from '#/core/records/cart';

/**
 * Groups cart items by promotion type, then by promotion. The entries for free gifts, regular items
 * and buy-one-get-one offers always exist.
 */
export function renderCartData(lines?: readonly CartItem[] | null): CartModifiedData {
  const grouped: CartModifiedData = {
    [FREEBIE_RULE_KEYWORD]: {},
    [GENERAL_KEYWORD]: {},
    [BOGO_RULE_KEYWORD]: {},
  };
  for (const line of lines ?? []) {
    const promotion: Partial<CartItemGroup> = line.product?.cart?.groupBy ?? {
      id: GENERAL_KEYWORD,
      name: '',
    };
    const groups = (grouped[promotion.ruleType || GENERAL_KEYWORD] ??= {});
    const group = (groups[promotion.id ?? GENERAL_KEYWORD] ??= { ...promotion, items: [] });
    group.items.push(line);
  }
  return grouped;
}

/** Any further item would be charged at full price. */
export const isOfferComplete = ({ canAddMore }: Partial<CartItemGroup>) => canAddMore === false;
