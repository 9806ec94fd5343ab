/*
 * Maps cart lines and totals to event params for the cart and checkout loggers. A line becomes a
 * `Product` first, then a brief or detailed item; `getCartParams` takes that mapping as an
 * argument, so each event chooses its own item shape.
 */
import { getDiscountData } from '#/core/cart';
import type { CartItem } from '#/core/records/cart';

import { toBriefItem, toDetailedItemWithQuantity } from './items';
import { fromCartItem } from './product';
import type { CartData } from './types';

/**
 * Cart items have no originating list, but still carry both list fields.
 */
const emptyListParams = { item_list_id: '', item_list_name: '' };

export const toBriefCartItem = (line: CartItem) => ({
  ...toBriefItem(fromCartItem(line)),
  ...emptyListParams,
});

export function toCartItemWithoutName(line: CartItem) {
  // Destructuring drops the name from a fresh object, so no other item is affected.
  const { item_name: _, ...item } = toBriefCartItem(line);
  return item;
}

export const toDetailedCartItem = (line: CartItem) => ({
  ...toDetailedItemWithQuantity(fromCartItem(line), line.qty ?? 0),
  ...emptyListParams,
});

export const getCartParams = <Item>(cart: CartData, toItem: (line: CartItem) => Item) => ({
  currency: cart?.countryInfo?.currency,
  items: cart?.items?.map(toItem) ?? [],
  value: cart?.grandTotal,
});

/** Cart totals before and after discounts, or no params without a cart. */
export function getDiscountParams(cartData?: CartData) {
  const totals = getDiscountData({ cartData });
  // An amount of 0 keeps the totals; a negative one or NaN gives no params.
  return totals.amount >= 0 ? totals : {};
}

export const getCouponParams = (code?: string | null) => ({
  is_coupon: code ? 'Yes' : 'no',
  Coupon_code: code ?? '',
});

export function getCouponDiscount(cart: CartData) {
  const code = cart?.coupon?.code;
  const discounts = cart?.cartMeta?.couponwiseDiscount ?? [];
  // The code has to match exactly, including case. A matching entry with a discount of '25' gives
  // 25; no coupon or no match gives 0.
  const applied = code && discounts.find(({ couponType }) => couponType === code);
  return applied ? Number(applied.couponDiscount ?? 0) : 0;
}
