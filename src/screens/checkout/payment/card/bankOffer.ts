import { useEffect, useEffectEvent, useRef } from 'react';

import { PAYMENT_METHOD_COMPONENT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import type { CartOutput, CouponDiscount } from '#/core/records/cart';
import { type ByCountry, useConfig } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { getCardBin } from '#/screens/account/cards/savedCard';
import { applyCardPromotion } from '#/services/cart';

const defaultConfig = { cardPromotionConfigApp: {} as ByCountry<boolean> };

/**
 * Applies the discount of the card’s bank, which is identified by the BIN (the first six digits).
 * An empty BIN removes the discount.
 */
export function useApplyBankOffer(bin = '') {
  const country = useAppSelector((state) => state.auth.country);
  const settingsKey = [SCREEN_NAME_CHECKOUT, PAYMENT_METHOD_COMPONENT] as const;
  const { cardPromotionConfigApp } = useConfig(...settingsKey, defaultConfig);
  const appliedBin = useRef<string>(undefined);
  const applyOffer = useEffectEvent(() => {
    if (!cardPromotionConfigApp[country] || bin === appliedBin.current) return;
    appliedBin.current = bin;
    void applyCardPromotion({ bin });
  });
  useEffect(() => applyOffer(), [bin]);
}

/**
 * A bank’s discount is only valid for its own cards. An earlier request to remove it may have
 * failed, so the BIN is sent again before the order is placed.
 */
export async function reapplyBankOffer({ coupon, cartMeta }: Partial<CartOutput>, cardNumber = '') {
  const isFromBank = ({ couponType }: CouponDiscount) => !couponType || couponType !== coupon?.code;
  if (!cartMeta?.couponwiseDiscount?.some(isFromBank)) return;
  await applyCardPromotion({ bin: getCardBin(cardNumber) ?? '' });
}
