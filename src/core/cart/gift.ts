import { FREEBIE_RULE_KEYWORD } from '#/core/constants/promotions';
import type { CartItem, CartOutput } from '#/core/records/cart';

/** Checks the promotion too, because items of other offers can also be free. */
export const isFreeGift = ({ product }: CartItem): boolean =>
  !!product?.cart?.isFreeItem && product.cart.groupBy?.ruleType === FREEBIE_RULE_KEYWORD;

/** Also true for purchased items of the same product in the line. */
export function includesFreeGift({ product, qty }: CartItem): boolean {
  const { discountApplied, grandTotal, groupBy } = product?.cart ?? {};
  const discount = Number(discountApplied) || 0;
  const unitPrice = (Number(grandTotal) + discount) / (qty || 1);
  return groupBy?.ruleType === FREEBIE_RULE_KEYWORD && discount > 0 && discount >= unitPrice;
}

/** True if the cart qualifies for this free gift and hasn’t used it up. */
export function isGiftOffered({ cartMeta }: Partial<CartOutput>, sku?: string | null): boolean {
  const { isFreebieApplicable, productSkus } = cartMeta?.freebieInfo ?? {};
  const isAvailable = productSkus?.some((gift) => gift.sku === sku && Number(gift.qty) > 0);
  return !!isFreebieApplicable && !!isAvailable;
}
