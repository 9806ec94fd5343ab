import { PDP_EXPRESS_DELIVERY_MOBILE } from '#/core/constants/componentKeys';
import { FREEBIE_RULE_KEYWORD } from '#/core/constants/promotions';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import type { CartItem, CartOutput } from '#/core/records/cart';
import { useConfig } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import type { CartRow, LineType } from './rows';

const configDefaults = { keepSafetyCheckForFreebie: false };

/** Whether the line has a gift badge, and whether this promotion’s gifts have a price. */
export function useGiftBadge({ line, type }: Pick<CartRow, 'line' | 'type'>) {
  const cart = useAppSelector((state) => state.cart.cartData);
  const { keepSafetyCheckForFreebie } = useConfig(
    SCREEN_NAME_PDP,
    PDP_EXPRESS_DELIVERY_MOBILE,
    configDefaults,
  );
  return {
    hasBadge: hasGiftBadge(line, type, cart, keepSafetyCheckForFreebie),
    hasPrice: Number(cart.cartMeta?.freebieInfo?.freebiePrice) > 0,
  };
}

/** Free gifts have a badge. With the safety check, only those that can’t be added again. */
export function hasGiftBadge(
  { sku }: CartItem,
  type: LineType | undefined,
  { cartMeta }: Partial<CartOutput>,
  keepSafetyCheckForFreebie: boolean,
): boolean {
  if (type !== FREEBIE_RULE_KEYWORD) return false;
  const offeredGift = cartMeta?.freebieInfo?.productSkus?.find((gift) => gift.sku === sku);
  return !keepSafetyCheckForFreebie || !offeredGift?.qty;
}
