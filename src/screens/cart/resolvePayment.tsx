import { Icon, palette } from '#/components';
import { PAYMENT_DECLINED_TOAST } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT, SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { type OrderPayment, PLACED_ORDER } from '#/core/constants/storageKeys';
import { formatList } from '#/core/format';
import { logError, vibrateFeedbackOptions } from '#/core/report';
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
  type RestoredOrder,
  restoreOrder,
} from '#/services/payments/settle';
import { clearOrderedCart } from '#/services/session';

import { reportPaymentFailure } from './reportPaymentFailure';
import { showOrderFromOtherBrowser } from './showOrderFromOtherBrowser';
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
  const status = payment ? await checkPayment(payment, result) : 'unknown';
  if (payment && status === 'paid') await confirmPayment(payment);
  else if (payment && status === 'unpaid')
    showPaymentFailure(payment, result, await restoreOrder(payment));
  else if (payment?.isGiftCard) showUnfinishedPaymentToast();
  else clearOrderedCart(payment?.cartId);
  return status;
}

let checking: Promise<PaymentStatus | undefined> | undefined;

/**
 * Checks the customer’s last payment if it has no result, for example because the app was closed. Only confirms a paid
 * order: nothing is cancelled without the customer’s decision. Returns undefined if no payment is unfinished.
 */
export function checkUnfinishedPayment() {
  checking ??= checkPayments().finally(() => (checking = undefined));
  return checking;
}

async function checkPayments(): Promise<PaymentStatus | undefined> {
  if ((await resolveReturn()) === 'paid') return 'paid';
  const payment = await findUnfinishedPayment();
  if (!payment) return undefined;
  const isPaid = (await checkPayment(payment, { status: 'unknown' })) === 'paid';
  if (isPaid) await confirmPayment(payment);
  return isPaid ? 'paid' : 'unknown';
}

/**
 * Cancels the order of the customer’s last payment, unless it’s paid. The restored cart opens before the outcome is saved,
 * so a check that starts meanwhile returns this result.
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

/** In browsers, the website starts again when the customer returns from a payment page. */
async function resolveReturn(): Promise<PaymentStatus | undefined> {
  const { paymentId, url, isReopened } = paymentTab?.paymentReturn ?? {};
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
    showOrderFromOtherBrowser(new URL(url));
  }
  paymentTab?.clearReturn();
  return status;
}

/** A bank’s app may return to a new tab, where the payment’s ID is missing. */
async function findReturnedPayment(paymentId?: string, url?: string) {
  if (paymentId) return findOrderPayment(({ id }) => id === paymentId);
  const token = url && new URL(url).searchParams.get('token');
  if (token) return findOrderPayment(({ orderToken }) => orderToken === token);
  if (!url) return undefined;
  return (await findLastPayment(({ outcome }) => !outcome)) ?? findLastPayment(() => true);
}

async function confirmPayment({ orderToken, cartId, outcome }: OrderPayment) {
  await updateOrderPayment(orderToken, { outcome: 'paid' });
  // Hides the error of an earlier attempt.
  toast.hide();
  haptics.trigger('notificationSuccess', vibrateFeedbackOptions);
  // Loads the order again, as its status has changed. Another one may have been placed since.
  store.dispatch(startOrderConfirmation(orderToken));
  void getOrderData(orderToken);
  await showConfirmation(orderToken);
  // The cart of a cancelled order is in use again.
  if (outcome !== 'cancelled') clearOrderedCart(cartId);
}

/** The order is persisted, so that a browser can reload its confirmation. */
export async function showConfirmation(orderToken: string) {
  await PLACED_ORDER.set({ orderToken, confirmedAt: Date.now() }).catch(logError);
  navigate('Thanks');
}

const defaults = {
  header: 'Payment not completed',
  description: 'You haven’t been charged, and your items are still in your cart.',
};
const ownTexts = {
  en: {
    notCharged: 'You haven’t been charged.',
    cancelled: 'This order has been cancelled. If you’ve been charged, you’ll get a refund.',
    failed: 'We couldn’t return your items to your cart. You can try again there.',
    otherSession:
      'To get your items back, switch to the account and country you ordered with, and open your cart.',
    unavailable: 'No longer available:',
  },
  ar: {
    notCharged: 'لم يُخصم أي مبلغ.',
    cancelled: 'تم إلغاء هذا الطلب. إذا خُصم منك أي مبلغ، فسنعيده إليك.',
    failed: 'تعذّرت إعادة منتجاتك إلى السلة. يمكنك المحاولة مجدداً من هناك.',
    otherSession: 'لاستعادة منتجاتك، ارجع إلى الحساب والبلد اللذين طلبت بهما، ثم افتح سلتك.',
    unavailable: 'لم يعد ما يلي متوفراً:',
  },
};

function showPaymentFailure(
  { isGiftCard }: OrderPayment,
  { status, message }: PaymentResult,
  { problem, unavailableItems }: RestoredOrder,
) {
  const texts = readTexts(SCREEN_NAME_CHECKOUT, PAYMENT_DECLINED_TOAST, defaults);
  const { notCharged, cancelled, unavailable, ...problems } =
    ownTexts[store.getState().auth.language];
  const isRestored = !isGiftCard && !problem;
  // Customers may have paid before they cancelled the order.
  const refund = isRestored ? cancelled : '';
  const chargeMessages = {
    success: refund,
    failure: isRestored ? texts.description : notCharged,
    cancelled: refund,
    unknown: '',
  };
  const description = [
    hideTechnicalError(message),
    chargeMessages[status],
    problem && problems[problem],
    unavailableItems.length && `${unavailable} ${formatList(unavailableItems)}`,
  ]
    .filter(Boolean)
    .join('\n');
  if (!description) return;
  haptics.trigger('impactHeavy', vibrateFeedbackOptions);
  toast.show({
    type: 'payment_failed_toast',
    visibilityTime: 5000,
    props: {
      header: texts.header,
      description,
      mainIcon: <Icon name="card" color={palette.red_2} />,
      onClose: toast.hide,
    },
  });
}
