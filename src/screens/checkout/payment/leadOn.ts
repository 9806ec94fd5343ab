import { OPEN_PAYMENT } from '#/core/constants/storageKeys';
import { navigate } from '#/core/routes';
import { settleOpenPayment } from '#/screens/cart/openPayment';
import { clearCurrentCartData } from '#/services/session';

import type { Outcome } from './pay';

/** Where the shopper goes on after paying. Gift cards are ordered beside the cart, which stays. */
export async function leadOn(outcome: Outcome, orderToken: string, { isGiftCard = false } = {}) {
  if (outcome.end === 'paid') {
    await OPEN_PAYMENT.remove();
    navigate('Thanks');
  } else if (outcome.end === 'onPage') {
    navigate('CreateSummary', outcome.page);
  } else {
    const end = await settleOpenPayment({ problem: outcome.message });
    if (end !== 'unknown') return;
    // That screen goes on asking.
    navigate('CreateSummary', { paymentCode: '', orderToken });
  }
  if (!isGiftCard) clearCurrentCartData();
}
