import type { CartOutput } from '#/core/records/cart';

/** Whether the cart has earned a product as its free gift, and may still take one. */
export function isGiftOffered({ cartMeta }: Partial<CartOutput>, sku?: string | null): boolean {
  const { isFreebieApplicable, productSkus } = cartMeta?.freebieInfo ?? {};
  const isLeft = productSkus?.some((gift) => gift.sku === sku && Number(gift.qty) > 0);
  return !!isFreebieApplicable && !!isLeft;
}
