import { FREEBIE_RULE_KEYWORD } from '#/core/constants/promotions';
import type { CartItem, CartOutput } from '#/core/records/cart';

/** Goods of other offers may cost nothing, too. */
export const isFreeGift = ({ product }: CartItem): boolean =>
  !!product?.cart?.isFreeItem && product.cart.groupBy?.ruleType === FREEBIE_RULE_KEYWORD;

/** Whether the cart has earned a product as its free gift, and may still take one. */
export function isGiftOffered({ cartMeta }: Partial<CartOutput>, sku?: string | null): boolean {
  const { isFreebieApplicable, productSkus } = cartMeta?.freebieInfo ?? {};
  const isLeft = productSkus?.some((gift) => gift.sku === sku && Number(gift.qty) > 0);
  return !!isFreebieApplicable && !!isLeft;
}
