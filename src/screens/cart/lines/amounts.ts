import { COMBO, FREEBIE_RULE_KEYWORD } from '#/core/constants/promotions';
import { roundHalfUp, wholePercent } from '#/core/format';
import type { CartItem, CartOutput } from '#/core/records/cart';

import type { LineType } from './rows';

/** What a line costs, and what it would cost without any offer. */
export function lineAmounts({ qty, product }: CartItem, type?: LineType) {
  const { discountApplied, grandTotal, isFreeItem } = product?.cart ?? {};
  const quantity = qty ?? 0;
  const priceWithoutDiscounts = (product?.defaultPrice?.specialPrice ?? NaN) * quantity;

  function priceNow() {
    if (type === FREEBIE_RULE_KEYWORD) return Number(grandTotal ?? NaN);
    if (isFreeItem) return 0;
    const price = (product?.selectedPrice?.specialPrice ?? NaN) * quantity;
    // The pieces of a set are told at the price that they have within it.
    return type === COMBO ? price : price - (discountApplied ?? 0);
  }

  const priceWithDiscounts = priceNow();
  const youSavedValue = roundHalfUp(priceWithoutDiscounts - priceWithDiscounts || 0, 3);
  return { priceWithDiscounts, priceWithoutDiscounts, youSavedValue };
}

export type LineAmounts = ReturnType<typeof lineAmounts>;

export function offPercentage(
  template: string,
  { youSavedValue, priceWithoutDiscounts }: LineAmounts,
): string {
  if (!(youSavedValue > 0)) return '';
  return template.replace('{percentage}', `${wholePercent(youSavedValue, priceWithoutDiscounts)}`);
}

/** A gift wears a tag; with the safety check on only once the cart may take no more of it. */
export function isMarkedAsGift(
  { sku }: CartItem,
  type: LineType | undefined,
  { cartMeta }: Partial<CartOutput>,
  keepSafetyCheckForFreebie: boolean,
): boolean {
  if (type !== FREEBIE_RULE_KEYWORD) return false;
  const offered = cartMeta?.freebieInfo?.productSkus?.find((gift) => gift.sku === sku);
  return !keepSafetyCheckForFreebie || !offered?.qty;
}
