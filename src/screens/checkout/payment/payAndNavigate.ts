import { errorToast, logError } from '#/core/report';
import { navigate } from '#/core/routes';
import { store } from '#/core/store';
import { type PaymentTab, paymentTab } from '#/platform/paymentTab';
import { toast } from '#/platform/toast';
import { resolvePayment, showConfirmation } from '#/screens/cart/resolvePayment';
import { logCustomerPaymentJourney } from '#/services/payments/journey';
import { initiatePayment, type Payment as PaymentPage } from '#/services/payments/paymentPage';
import { unlockForPaymentPage } from '#/services/payments/pendingPayments';
import { clearOrderedCart } from '#/services/session';

import type { GetCard, ChargeResult, Pay, PlaceOrder } from './pay';

interface Payment {
  pay?: Pay;
  placeOrder: PlaceOrder;
  getCard?: GetCard;
  isGiftCard?: boolean;
}

let hasGoneBack = false;

/**
 * Called if the customer goes back while the order is being placed. In browsers, this cancels an order that isn’t
 * placed yet, or whose payment page isn’t open.
 */
export const cancelPayment = () => void (hasGoneBack = !!paymentTab);

/** Places and charges an order, then opens the next screen. */
export async function payAndNavigate({ pay, placeOrder, getCard, isGiftCard }: Payment) {
  hasGoneBack = false;
  // Hides the error of an earlier attempt.
  toast.hide();
  // Gift card orders don’t use the cart.
  const cartId = isGiftCard ? undefined : store.getState().cart.cartData._id;
  let orderToken: string | undefined;
  const placeAndSaveToken: PlaceOrder = async (additionalInfo) =>
    (orderToken = hasGoneBack ? undefined : await placeOrder(additionalInfo));
  try {
    const result = await pay?.(placeAndSaveToken, getCard);
    if (orderToken && result) await handleResult(result, orderToken, cartId);
  } catch (error) {
    logError(error);
    if (orderToken) await handleResult({ status: 'failed' }, orderToken, cartId);
    else errorToast();
  }
}

async function handleResult(
  result: ChargeResult,
  orderToken: string,
  cartId?: string | null,
): Promise<void> {
  if (result.status === 'paid') {
    await showConfirmation(orderToken);
  } else if (result.status === 'redirect' && paymentTab) {
    return payInTab(paymentTab, result.page, cartId);
  } else if (result.status === 'redirect') {
    navigate('CreateSummary', result.page);
  } else {
    const status = await resolvePayment(orderToken, { ...result, errorMessage: result.message });
    if (status !== 'unknown') return;
    // The payment screen keeps checking the payment.
    navigate('CreateSummary', { paymentCode: '', orderToken });
  }
  clearOrderedCart(cartId);
}

/**
 * Leaves the website for the provider’s page, because browsers block its cookies in an iframe. The payment is settled
 * when the website starts again.
 */
async function payInTab(tab: PaymentTab, page: PaymentPage, cartId?: string | null) {
  const { paymentCode, orderToken } = page;
  // Some providers charge the card now.
  const { data: url } = hasGoneBack ? {} : await initiatePayment(page);
  // Without a page, the order is already paid or can’t be paid.
  if (!url || hasGoneBack)
    return handleResult({ status: 'unknown', isCancelled: hasGoneBack }, orderToken, cartId);
  logCustomerPaymentJourney(url, { paymentCode });
  await unlockForPaymentPage(orderToken);
  return tab.open(url);
}
