import { OPEN_PAYMENT } from '#/core/constants/storageKeys';
import { errorToast, logError } from '#/core/report';
import { navigate } from '#/core/routes';
import { toast } from '#/platform/toast';
import { settleOpenPayment } from '#/screens/cart/openPayment';
import { clearCurrentCartData } from '#/services/session';

import type { GetCard, Outcome, Pay, PlaceOrder } from './pay';

interface Payment {
  pay?: Pay;
  place: PlaceOrder;
  getCard?: GetCard;
  isGiftCard?: boolean;
}

/** Has an order placed and paid, and leads on from there. Gives its token, if there is one by then. */
export async function payAndLeadOn({ pay, place, getCard, ...kind }: Payment) {
  // What was said of an earlier attempt is over.
  toast.hide();
  let orderToken: string | undefined;
  const placeOnce: PlaceOrder = async (additionalInfo) =>
    (orderToken = await place(additionalInfo));
  try {
    const outcome = await pay?.(placeOnce, getCard);
    if (orderToken && outcome) await leadOn(outcome, orderToken, kind);
  } catch (error) {
    logError(error);
    if (orderToken) await leadOn({ end: 'failed' }, orderToken, kind);
    else errorToast();
  }
  return orderToken;
}

/** Where the shopper goes on after paying. Gift cards are ordered beside the cart, which stays. */
async function leadOn(outcome: Outcome, orderToken: string, { isGiftCard = false }) {
  if (outcome.end === 'paid') {
    await OPEN_PAYMENT.remove();
    navigate('Thanks');
  } else if (outcome.end === 'onPage') {
    navigate('CreateSummary', outcome.page);
  } else {
    const { message: problem, transactionId } = outcome;
    const end = await settleOpenPayment({ problem, transactionId });
    if (end !== 'unknown') return;
    // That screen goes on asking.
    navigate('CreateSummary', { paymentCode: '', orderToken });
  }
  if (!isGiftCard) clearCurrentCartData();
}
