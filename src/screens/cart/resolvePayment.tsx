import { Icon, palette } from '#/components';
import { PAYMENT_DECLINED_TOAST } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT, SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { type OrderPayment, PLACED_ORDER } from '#/core/constants/storageKeys';
import { logError, vibrateFeedbackOptions, warningToast } from '#/core/report';
import { navigate } from '#/core/routes';
import { readTexts } from '#/core/settings';
import { store } from '#/core/store';
import { startOrderConfirmation } from '#/core/store/orderConfirmation';
import { haptics } from '#/platform/haptics';
import { paymentTab } from '#/platform/paymentTab';
import { toast } from '#/platform/toast';
import { hideTechnicalError } from '#/services/clients/technicalErrors';
import { getOrderData } from '#/services/orders';
import { findOrderPayment, updateOrderPayment } from '#/services/payments/orderPayments';
import type { PaymentResult } from '#/services/payments/paymentResult';
import { parseReturnUrl } from '#/services/payments/returnUrl';
import {
  checkPayment,
  findLastPayment,
  findUnfinishedPayment,
  type PaymentStatus,
  restoreOrder,
} from '#/services/payments/settle';
import { clearOrderedCart } from '#/services/session';

import { reportPaymentFailure } from './reportPaymentFailure';
import { showUnfinishedPaymentToast } from './UnfinishedPayment';

/**
 * Ends a payment: opens the confirmation if the order is paid, and returns its items to the cart if it isn’t. If that’s
 * unknown, the customer can decide in the cart, which also replaces the empty checkout.
 */
export async function resolvePayment(
  orderToken: string,
  result: PaymentResult,
): Promise<PaymentStatus> {
  const payment = await findOrderPayment((each) => each.orderToken === orderToken);
  if (!payment) return 'unknown';
  const status = await checkPayment(payment, result);
  if (status === 'paid') await confirmPayment(payment);
  else if (status === 'unpaid') await cancelOrder(payment, result);
  else if (payment.isGiftCard) showUnfinishedPaymentToast();
  else clearOrderedCart(payment.cartId);
  return status;
}

let checking: Promise<PaymentStatus | undefined> | undefined;

/**
 * Resolves the payment that the customer has returned from, if any. Otherwise, returns "unknown" if the last one has no
 * result, for example because the app was closed.
 */
export function checkUnfinishedPayment() {
  checking ??= checkPayments().finally(() => (checking = undefined));
  return checking;
}

async function checkPayments(): Promise<PaymentStatus | undefined> {
  if ((await resolveReturn()) === 'paid') return 'paid';
  return (await findUnfinishedPayment()) && 'unknown';
}

/**
 * Cancels the order of the last payment without a result. The restored cart opens before the outcome is saved, so a
 * check that starts meanwhile returns this result.
 */
export async function restoreUnfinishedOrder(): Promise<PaymentStatus | undefined> {
  if (checking) await Promise.allSettled([checking]);
  checking = cancelUnfinishedPayment().finally(() => (checking = undefined));
  return checking;
}

async function cancelUnfinishedPayment(): Promise<PaymentStatus | undefined> {
  const payment = await findUnfinishedPayment();
  return payment && resolvePayment(payment.orderToken, { status: 'cancelled' });
}

const otherBrowserTexts = {
  en: 'To see your order, go back to the browser where you started to pay.',
  ar: 'لرؤية طلبك، ارجع إلى المتصفح الذي بدأت الدفع فيه.',
};

/** In browsers, the website starts again when the customer returns from a payment page. */
async function resolveReturn(): Promise<PaymentStatus | undefined> {
  if (!paymentTab?.paymentReturn) return undefined;
  const { paymentId, url, isReopened } = paymentTab.paymentReturn;
  const payment = await findReturnedPayment(paymentId, url);
  let status: PaymentStatus | undefined;
  if (payment && (url || !payment.outcome)) {
    const { orderToken, paymentCode } = payment;
    const result = url && parseReturnUrl(url, paymentCode);
    // Anyone can link to the URL of a failure.
    const isFinal = result && (result.status === 'success' || (paymentId && !isReopened));
    status = await resolvePayment(orderToken, isFinal ? result : { status: 'unknown' });
    if (isFinal && status === 'unpaid') reportPaymentFailure(paymentCode, result);
    if (!paymentId && status === 'unknown') navigate(SCREEN_NAME_MY_CART);
  } else if (!payment && url) {
    // Its token gives access to the order, which may be another customer’s.
    warningToast(otherBrowserTexts[store.getState().auth.language]);
  }
  paymentTab.clearReturn();
  return status;
}

/** A bank’s app may return to a new tab, where the payment’s ID is missing. */
async function findReturnedPayment(paymentId?: string, url?: string) {
  if (paymentId) return findOrderPayment(({ id }) => id === paymentId);
  const token = url && new URL(url).searchParams.get('token');
  if (token) return findOrderPayment(({ orderToken }) => orderToken === token);
  return url ? findLastPayment() : undefined;
}

async function confirmPayment({ orderToken, cartId }: OrderPayment) {
  await updateOrderPayment(orderToken, { outcome: 'paid' });
  haptics.trigger('notificationSuccess', vibrateFeedbackOptions);
  const { isOrderSucess, orderToken: loadedToken } = store.getState().orderConfirmation;
  if (!isOrderSucess || loadedToken !== orderToken) {
    store.dispatch(startOrderConfirmation(orderToken));
    void getOrderData(orderToken);
  }
  await showConfirmation(orderToken);
  clearOrderedCart(cartId);
}

/** The order is persisted, so that a browser can reload its confirmation. */
export async function showConfirmation(orderToken: string) {
  await PLACED_ORDER.set({ orderToken, confirmedAt: Date.now() }).catch(logError);
  navigate('Thanks');
}

const failureTexts = {
  en: {
    notCharged: 'You haven’t been charged.',
    cancelled: 'This order has been cancelled. If you’ve been charged, you’ll get a refund.',
    notRestored: 'We couldn’t return your items to your cart. You can try again there.',
  },
  ar: {
    notCharged: 'لم يُخصم أي مبلغ.',
    cancelled: 'تم إلغاء هذا الطلب. إذا خُصم منك أي مبلغ، فسنعيده إليك.',
    notRestored: 'تعذّرت إعادة منتجاتك إلى السلة. يمكنك المحاولة مجدداً من هناك.',
  },
};

/** Returns the items of an unpaid order to the cart. Gift cards have no cart. */
async function cancelOrder(payment: OrderPayment, { status, message }: PaymentResult) {
  const { notCharged, cancelled, notRestored } = failureTexts[store.getState().auth.language];
  const isDeclined = status === 'failure';
  const reason = isDeclined ? hideTechnicalError(message) : '';
  if (isDeclined) showPaymentFailure(reason, notCharged);
  if (payment.isGiftCard) return;
  if (!(await restoreOrder(payment))) showPaymentFailure(reason, notRestored);
  else if (!isDeclined) showPaymentFailure(cancelled);
}

const defaults = { header: 'Payment not completed' };

function showPaymentFailure(...lines: string[]) {
  const { header } = readTexts(SCREEN_NAME_CHECKOUT, PAYMENT_DECLINED_TOAST, defaults);
  haptics.trigger('impactHeavy', vibrateFeedbackOptions);
  toast.show({
    type: 'payment_failed_toast',
    visibilityTime: 5000,
    props: {
      header,
      description: lines.filter(Boolean).join('\n'),
      mainIcon: <Icon name="card" color={palette.red_2} />,
      onClose: toast.hide,
    },
  });
}
