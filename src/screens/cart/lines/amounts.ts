import { COMBO, FREEBIE_RULE_KEYWORD } from '#/core/constants/promotions';
import { getDiscountPercent, type Price, createPrice, getPrice } from '#/core/format';
import type { CartItem } from '#/core/records/cart';

import type { LineType } from './rows';

/** A line’s price with its offers, and without any. */
export function getLinePrice({ qty, product }: CartItem, type?: LineType): Price {
  const { discountApplied, grandTotal, isFreeItem } = product?.cart ?? {};
  const { now, was, currency } = getPrice(product ?? {}, qty ?? 0);
  if (type === FREEBIE_RULE_KEYWORD) return createPrice(Number(grandTotal ?? NaN), was, currency);
  if (isFreeItem) return createPrice(0, was, currency);
  // In a combo, the item price already includes the discount.
  return createPrice(type === COMBO ? now : now - (discountApplied ?? 0), was, currency);
}

export const formatOffPercentage = (template: string, price: Price) =>
  price.saving > 0 ? template.replace('{percentage}', `${getDiscountPercent(price)}`) : '';
