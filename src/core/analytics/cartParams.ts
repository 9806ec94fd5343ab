import { getDiscountData } from '#/core/cart';
import type { CartItem } from '#/core/records/cart';

import { toBriefItem, toDetailedItemWithQuantity } from './items';
import { fromCartItem } from './product';
import type { CartData } from './types';

const noList = { item_list_id: '', item_list_name: '' };

export const toBriefCartItem = (line: CartItem) => ({
  ...toBriefItem(fromCartItem(line)),
  ...noList,
});

export function toCartItemWithoutName(line: CartItem) {
  const { item_name: _, ...item } = toBriefCartItem(line);
  return item;
}

export const toDetailedCartItem = (line: CartItem) => ({
  ...toDetailedItemWithQuantity(fromCartItem(line), line.qty ?? 0),
  ...noList,
});

/** What the cart holds and comes to. */
export const getCartParams = <Item>(cart: CartData, tell: (line: CartItem) => Item) => ({
  currency: cart?.countryInfo?.currency,
  items: cart?.items?.map(tell) ?? [],
  value: cart?.grandTotal,
});

/** The cart before and after its discounts; nothing where there is no cart. */
export function getDiscountParams(cartData?: CartData) {
  const figures = getDiscountData({ cartData });
  return figures.amount >= 0 ? figures : {};
}

export const getCouponParams = (code?: string | null) => ({
  is_coupon: code ? 'Yes' : 'no',
  Coupon_code: code ?? '',
});

export function getCouponDiscount(cart: CartData) {
  const code = cart?.coupon?.code;
  const discounts = cart?.cartMeta?.couponwiseDiscount ?? [];
  const applied = code && discounts.find(({ couponType }) => couponType === code);
  return applied ? Number(applied.couponDiscount ?? 0) : 0;
}
