import { FREEBIE_RULE_KEYWORD } from '#/core/constants/promotions';
import type { CartItem, CartOutput } from '#/core/records/cart';

/** Checks the promotion too, because items of other offers can also be free. */
export const isFreeGift = ({ product }: CartItem): boolean =>
  !!product?.cart?.isFreeItem && product.cart.groupBy?.ruleType === FREEBIE_RULE_KEYWORD;

/** True if the cart qualifies for this free gift and hasn't used it up. */
export function isGiftOffered({ cartMeta }: Partial<CartOutput>, sku?: string | null): boolean {
  const { isFreebieApplicable, productSkus } = cartMeta?.freebieInfo ?? {};
  const isAvailable = productSkus?.some((gift) => gift.sku === sku && Number(gift.qty) > 0);
  return !!isFreebieApplicable && !!isAvailable;
}
