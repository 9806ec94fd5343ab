import { useEffect, useEffectEvent, useRef } from 'react';

import { PAYMENT_TYPE_PAYFORT } from '#/core/constants/payments';
import { store } from '#/core/store';
import { applyCardPromotion } from '#/services/cart';
import { countryGateway } from '#/services/payments/gateway';
import { loadInstallments } from '#/services/payments/installments';

import { useCardSwitches } from './texts';

/**
 * The bank of a card, known by its first six digits, may take something off the price. Without a card
 * the offer for an earlier one goes.
 */
export function useBankOffer(bin = '') {
  const { hasPromotions } = useCardSwitches();
  const told = useRef<string>(undefined);
  const tell = useEffectEvent(() => {
    if (!hasPromotions || bin === told.current) return;
    told.current = bin;
    void takeOffer(bin);
  });
  useEffect(() => tell(), [bin]);
}

async function takeOffer(bin: string) {
  const before = store.getState().cart.cartData.grandTotal;
  const { data: cart } = await applyCardPromotion({ bin });
  const isByCard = cart?.paymentMethod?.code === PAYMENT_TYPE_PAYFORT;
  if (!cart?.grandTotal || cart.grandTotal === before || !isByCard) return;
  // The instalments were worked out for another amount.
  if (countryGateway().installmentsAvailable) await loadInstallments(cart.grandTotal);
}
