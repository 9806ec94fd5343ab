import type { CartOutput } from '#/core/records/cart';

/** Cart totals before and after discounts, with the param names of analytics. */
export function getDiscountData({ cartData }: { cartData?: Partial<CartOutput> | null }) {
  const discount =
    Number(cartData?.discountApplied ?? 0) + Number(cartData?.cartMeta?.couponDiscount ?? 0);
  const amount = Number(cartData?.subTotal ?? NaN);
  return { amount, discount, discounted_cart_total: amount - discount };
}
