import { useEffect, useEffectEvent, useRef } from 'react';

import { PAYMENT_METHOD_COMPONENT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { type ByCountry, readSwitches } from '#/core/settings';
import { store } from '#/core/store';
import { applyCardPromotion } from '#/services/cart';

const switches = { cardPromotionConfigApp: {} as ByCountry<boolean> };

/**
 * The bank of a card, known by its first six digits, may take something off the price. Without a card
 * the offer for an earlier one goes.
 */
export async function takeBankOffer(bin = '') {
  const component = [SCREEN_NAME_CHECKOUT, PAYMENT_METHOD_COMPONENT] as const;
  const { cardPromotionConfigApp } = readSwitches(...component, switches);
  if (cardPromotionConfigApp[store.getState().auth.country]) await applyCardPromotion({ bin });
}

/** Shows the offer for a card while it is typed or chosen. */
export function useBankOffer(bin = '') {
  const told = useRef<string>(undefined);
  const tell = useEffectEvent(() => {
    if (bin === told.current) return;
    told.current = bin;
    void takeBankOffer(bin);
  });
  useEffect(() => tell(), [bin]);
}
