import { COMBO, FREEBIE_RULE_KEYWORD } from '#/core/constants/promotions';
import { percentSaved, type Price, priced, priceOf } from '#/core/format';
import type { CartItem } from '#/core/records/cart';

import type { LineType } from './rows';

/** What a line costs, and what it would cost without any offer. */
export function lineAmounts({ qty, product }: CartItem, type?: LineType): Price {
  const { discountApplied, grandTotal, isFreeItem } = product?.cart ?? {};
  const { now, was, currency } = priceOf(product ?? {}, qty ?? 0);
  if (type === FREEBIE_RULE_KEYWORD) return priced(Number(grandTotal ?? NaN), was, currency);
  if (isFreeItem) return priced(0, was, currency);
  // The price of a piece in a set already has the discount.
  return priced(type === COMBO ? now : now - (discountApplied ?? 0), was, currency);
}

export const offPercentage = (template: string, price: Price) =>
  price.saving > 0 ? template.replace('{percentage}', `${percentSaved(price)}`) : '';
