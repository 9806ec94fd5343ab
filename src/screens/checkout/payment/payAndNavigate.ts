import { errorToast, logError } from '#/core/report';
import { push } from '#/core/routes';
import { store } from '#/core/store';
import { type PaymentTab, paymentTab } from '#/platform/paymentTab';
import { toast } from '#/platform/toast';
import { resolvePayment, showConfirmation } from '#/screens/cart/resolvePayment';
import { logCustomerPaymentJourney } from '#/services/payments/journey';
import { initiatePayment, type Payment as PaymentPage } from '#/services/payments/paymentPage';
import { findOrderPayment } from '#/services/payments/orderPayments';
import { clearOrderedCart } from '#/services/session';

import type { GetCard, ChargeResult, Pay, PlaceOrder } from './pay';

interface Payment {
  pay?: Pay;
  placeOrder: PlaceOrder;
  getCard?: GetCard;
  isGiftCard?: boolean;
}

/** Places and charges an order, then opens the next screen. */
export async function payAndNavigate({ pay, placeOrder, getCard, isGiftCard }: Payment) {
  // Hides the error of an earlier attempt.
  toast.hide();
  // Gift card orders don’t use the cart.
  const cartId = isGiftCard ? undefined : store.getState().cart.cartData._id;
  let orderToken: string | undefined;
  const placeAndSaveToken: PlaceOrder = async (additionalInfo) =>
    (orderToken = await placeOrder(additionalInfo));
  try {
    const result = await pay?.(placeAndSaveToken, getCard);
    if (orderToken && result) await handleResult(result, orderToken, cartId);
  } catch (error) {
    logError(error);
    if (orderToken) await resolvePayment(orderToken, { status: 'unknown' });
    else errorToast();
  }
}

async function handleResult(result: ChargeResult, orderToken: string, cartId?: string | null) {
  if (result.status === 'redirect' && paymentTab) return payInTab(paymentTab, result.page);
  // The page of an earlier payment may still be open below a product that a notification has opened.
  if (result.status === 'redirect') push('CreateSummary', result.page);
  else if (result.status === 'placed') await showConfirmation(orderToken);
  else return void (await resolvePayment(orderToken, result));
  clearOrderedCart(cartId);
}

/** Leaves the website for the provider’s page, because browsers block its cookies in an iframe. */
async function payInTab(tab: PaymentTab, page: PaymentPage) {
  const { paymentCode, orderToken } = page;
  // Some providers charge the card now.
  const result = await initiatePayment(page);
  if (typeof result !== 'string') return void (await resolvePayment(orderToken, result));
  logCustomerPaymentJourney(result, { paymentCode });
  const payment = await findOrderPayment((each) => each.orderToken === orderToken);
  return tab.open(result, payment?.id);
}
