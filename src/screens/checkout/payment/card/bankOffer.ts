import { useEffect, useEffectEvent, useRef } from 'react';

import { PAYMENT_METHOD_COMPONENT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import type { CartOutput, CouponDiscount } from '#/core/records/cart';
import { type ByCountry, useConfig } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { getCardBin } from '#/screens/account/cards/savedCard';
import { applyCardPromotion } from '#/services/cart';

const switches = { cardPromotionConfigApp: {} as ByCountry<boolean> };

/**
 * The bank of a card, known by its first six digits, may take something off the price. Without a card
 * the offer for an earlier one goes.
 */
export function useApplyBankOffer(bin = '') {
  const country = useAppSelector((state) => state.auth.country);
  const component = [SCREEN_NAME_CHECKOUT, PAYMENT_METHOD_COMPONENT] as const;
  const { cardPromotionConfigApp } = useConfig(...component, switches);
  const told = useRef<string>(undefined);
  const tell = useEffectEvent(() => {
    if (!cardPromotionConfigApp[country] || bin === told.current) return;
    told.current = bin;
    void applyCardPromotion({ bin });
  });
  useEffect(() => tell(), [bin]);
}

/**
 * What a bank takes off is for its own cards. Taking it off again may have failed, so the cart hears
 * once more which card pays, if any.
 */
export async function reapplyBankOffer({ coupon, cartMeta }: Partial<CartOutput>, cardNumber = '') {
  const isFromBank = ({ couponType }: CouponDiscount) => !couponType || couponType !== coupon?.code;
  if (!cartMeta?.couponwiseDiscount?.some(isFromBank)) return;
  await applyCardPromotion({ bin: getCardBin(cardNumber) ?? '' });
}
