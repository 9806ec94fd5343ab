import { PDP_EXPRESS_DELIVERY_MOBILE } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { useSwitches } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { isMarkedAsGift } from './amounts';
import type { CartRow } from './rows';

const switches = { keepSafetyCheckForFreebie: false };

/** Whether a line wears the tag of a gift, and whether the shop's gifts cost something. */
export function useGiftMark({ line, type }: Pick<CartRow, 'line' | 'type'>) {
  const cart = useAppSelector((state) => state.cart.cartData);
  const { keepSafetyCheckForFreebie } = useSwitches(
    SCREEN_NAME_PDP,
    PDP_EXPRESS_DELIVERY_MOBILE,
    switches,
  );
  return {
    isMarked: isMarkedAsGift(line, type, cart, keepSafetyCheckForFreebie),
    isPriced: Number(cart.cartMeta?.freebieInfo?.freebiePrice) > 0,
  };
}
