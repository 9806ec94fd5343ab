import { PDP_EXPRESS_DELIVERY_MOBILE } from '#/core/constants/componentKeys';
import { FREEBIE_RULE_KEYWORD } from '#/core/constants/promotions';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import type { CartItem, CartOutput } from '#/core/records/cart';
import { useConfig } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import type { CartRow, LineType } from './rows';

const switches = { keepSafetyCheckForFreebie: false };

/** Whether a line wears the tag of a gift, and whether the shop's gifts cost something. */
export function useGiftBadge({ line, type }: Pick<CartRow, 'line' | 'type'>) {
  const cart = useAppSelector((state) => state.cart.cartData);
  const { keepSafetyCheckForFreebie } = useConfig(
    SCREEN_NAME_PDP,
    PDP_EXPRESS_DELIVERY_MOBILE,
    switches,
  );
  return {
    isMarked: hasGiftBadge(line, type, cart, keepSafetyCheckForFreebie),
    isPriced: Number(cart.cartMeta?.freebieInfo?.freebiePrice) > 0,
  };
}

/** A gift wears a tag; with the safety check on only once the cart may take no more of it. */
export function hasGiftBadge(
  { sku }: CartItem,
  type: LineType | undefined,
  { cartMeta }: Partial<CartOutput>,
  keepSafetyCheckForFreebie: boolean,
): boolean {
  if (type !== FREEBIE_RULE_KEYWORD) return false;
  const offered = cartMeta?.freebieInfo?.productSkus?.find((gift) => gift.sku === sku);
  return !keepSafetyCheckForFreebie || !offered?.qty;
}
