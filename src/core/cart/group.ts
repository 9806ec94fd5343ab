import {
  BOGO_RULE_KEYWORD,
  FREEBIE_RULE_KEYWORD,
  GENERAL_KEYWORD,
} from '#/core/constants/promotions';
import type { CartItem, CartItemGroup, CartModifiedData } from '#/core/records/cart';

/**
 * The cart's lines by kind of promotion, then by promotion, in the order of the cart. Free gifts,
 * plain lines and buy-one-get-one offers always have their entry.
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

/** An offer that has all of its goods: whatever else were picked for it would be billed. */
export const isOfferComplete = ({ canAddMore }: Partial<CartItemGroup>) => canAddMore === false;
