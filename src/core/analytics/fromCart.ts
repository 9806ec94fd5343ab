/*
 * Converts a cart into event params: its lines as brief or detailed items, its totals, and its
 * coupon. Lines pass through `fromLine` first, and `contentsOf` leaves the choice of item to the
 * caller.
 */
import { getDiscountData } from '#/core/cart';
import type { CartItem } from '#/core/records/cart';

import { briefItem, detailedItemWithQuantity } from './items';
import { fromLine } from './product';
import type { CartData } from './types';

/**
 * Spread last, so these blanks replace any list fields of the item.
 */
const noList = { item_list_id: '', item_list_name: '' };

export const lineInBrief = (line: CartItem) => ({ ...briefItem(fromLine(line)), ...noList });

export function lineWithoutName(line: CartItem) {
  const { item_name: _, ...item } = lineInBrief(line);
  return item;
}

/**
 * A line without a quantity counts as 0, not 1.
 */
export const lineInDetail = (line: CartItem) => ({
  ...detailedItemWithQuantity(fromLine(line), line.qty ?? 0),
  ...noList,
});

/** What the cart holds and comes to. */
export const contentsOf = <Item>(cart: CartData, tell: (line: CartItem) => Item) => ({
  currency: cart?.countryInfo?.currency,
  items: cart?.items?.map(tell) ?? [],
  value: cart?.grandTotal,
});

/** The cart before and after its discounts; nothing where there is no cart. */
export function figuresOf(cartData?: CartData) {
  const figures = getDiscountData({ cartData });
  // Comparing with `>=` also rejects NaN, while an amount of 0 still returns the figures.
  return figures.amount >= 0 ? figures : {};
}

export const couponParams = (code?: string | null) => ({
  is_coupon: code ? 'Yes' : 'no',
  Coupon_code: code ?? '',
});

export function couponDiscountOf(cart: CartData) {
  const code = cart?.coupon?.code;
  const discounts = cart?.cartMeta?.couponwiseDiscount ?? [];
  // Without a code the search is skipped. An entry that matches but has no discount gives 0.
  const applied = code && discounts.find(({ couponType }) => couponType === code);
  return applied ? Number(applied.couponDiscount ?? 0) : 0;
}
