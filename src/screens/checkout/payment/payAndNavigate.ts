import { errorToast, logError } from '#/core/report';
import { navigate } from '#/core/routes';
import { store } from '#/core/store';
import { toast } from '#/platform/toast';
import { resolvePayment, showConfirmation } from '#/screens/cart/resolvePayment';
import { clearOrderedCart } from '#/services/session';

import type { GetCard, ChargeResult, Pay, PlaceOrder } from './pay';

interface Payment {
  pay?: Pay;
  place: PlaceOrder;
  getCard?: GetCard;
  isGiftCard?: boolean;
}

/** Has an order placed and paid, and leads on from there. Gives its token, if there is one by then. */
export async function payAndNavigate({ pay, place, getCard, isGiftCard }: Payment) {
  // What was said of an earlier attempt is over.
  toast.hide();
  // Gift cards are ordered beside the cart, which stays.
  const cartId = isGiftCard ? undefined : store.getState().cart.cartData._id;
  let orderToken: string | undefined;
  const placeOnce: PlaceOrder = async (additionalInfo) =>
    (orderToken = await place(additionalInfo));
  try {
    const outcome = await pay?.(placeOnce, getCard);
    if (orderToken && outcome) await leadOn(outcome, orderToken, cartId);
  } catch (error) {
    logError(error);
    if (orderToken) await leadOn({ end: 'failed' }, orderToken, cartId);
    else errorToast();
  }
  return orderToken;
}

/** Where the shopper goes on after paying. */
async function leadOn(outcome: ChargeResult, orderToken: string, cartId?: string | null) {
  if (outcome.end === 'paid') {
    await showConfirmation(orderToken);
  } else if (outcome.end === 'onPage') {
    navigate('CreateSummary', outcome.page);
  } else {
    const { message: problem, transactionId } = outcome;
    const end = await resolvePayment(orderToken, { errorMessage: problem, transactionId });
    if (end !== 'unknown') return;
    // That screen goes on asking.
    navigate('CreateSummary', { paymentCode: '', orderToken });
  }
  clearOrderedCart(cartId);
}
