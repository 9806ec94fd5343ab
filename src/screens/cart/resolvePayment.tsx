import { Icon, palette } from '#/components';
import { PAYMENT_DECLINED_TOAST } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { PLACED_ORDER } from '#/core/constants/storageKeys';
import { formatList } from '#/core/format';
import { loadChunk } from '#/core/loadChunk';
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
import {
  clearPendingPayment,
  releasePayment,
  findReturnedPayment,
  getActivePayment,
  ignorePaymentPages,
  isOrderCancelled,
  readPendingPayments,
  resumePayment,
} from '#/services/payments/pendingPayments';
import { parseProviderResult, type ProviderResult } from '#/services/payments/providerResult';
import type { PaymentOutcome } from '#/services/payments/settle';
import { clearOrderedCart } from '#/services/session';

import { reportPaymentFailure } from './reportPaymentFailure';
import { showOrderFromOtherBrowser } from './showOrderFromOtherBrowser';

type PaymentStatus = 'paid' | 'unpaid' | 'unknown';

/**
 * Settles the current payment. Opens the confirmation if it’s paid; otherwise the items are back in
 * the cart. Returns undefined if the payment was settled before.
 */
export async function resolvePayment(
  orderToken: string,
  result: ProviderResult = {},
): Promise<PaymentStatus | undefined> {
  const payment = getActivePayment(orderToken) ?? (await resumePayment(orderToken));
  if (!payment) return undefined;
  const outcome = await withSettlement(({ settlePayment }) =>
    settlePayment(payment, result.transactionId),
  );
  if (outcome?.isPaid) await confirmPayment(outcome);
  else if (
    outcome &&
    (!result.isCancelled || outcome.unavailableItems.length || outcome.isRestorePending)
  ) {
    showPaymentFailure([outcome], result);
  }
  releasePayment(orderToken);
  if (!outcome) return 'unknown';
  return outcome.isPaid ? 'paid' : 'unpaid';
}

/**
 * Settles payments that were abandoned, or interrupted by a reload or crash. Those that are open in
 * another tab aren’t touched. Returns undefined if there are none.
 */
export function resolvePendingPayments() {
  resolving ??= resolveAll().finally(() => (resolving = undefined));
  return resolving;
}

export type PendingPaymentStatus = PaymentStatus | 'inOtherTab';
let resolving: Promise<PendingPaymentStatus | undefined> | undefined;

/** For a payment page in another tab, which may have been closed. */
export async function cancelPaymentInOtherTab() {
  await resolving;
  await ignorePaymentPages();
  return resolvePendingPayments();
}

async function resolveAll(): Promise<PendingPaymentStatus | undefined> {
  const url = paymentTab?.takeReturnUrl();
  const returnStatus = url && (await resolveReturnedPayment(url));
  if (returnStatus) return returnStatus;
  if (!(await readPendingPayments()).length) return undefined;

  const outcomes = await withSettlement(({ settlePendingPayments }) => settlePendingPayments());
  const unpaid = outcomes?.flatMap((outcome) => (outcome && !outcome.isPaid ? outcome : [])) ?? [];
  if (unpaid.length) showPaymentFailure(unpaid);
  for (const { payment } of unpaid) {
    if (payment.tab) reportPaymentFailure(payment.paymentCode, { isCancelled: true });
  }
  // Further paid orders are confirmed when the customer returns to the cart.
  const paid = outcomes?.find((outcome) => outcome?.isPaid);
  if (paid) await confirmPayment(paid);
  if (paid) return 'paid';
  if (!outcomes || outcomes.includes(undefined)) return 'unknown';
  if (unpaid.length) return 'unpaid';
  return (await withSettlement(({ hasPaymentInOtherTab }) => hasPaymentInOtherTab()))
    ? 'inOtherTab'
    : undefined;
}

/** Settles a payment after its provider has redirected to this URL, even if the customer has signed out since. */
async function resolveReturnedPayment(url: URL): Promise<PaymentStatus | undefined> {
  const payment = await findReturnedPayment();
  if (!payment) return void showOrderFromOtherBrowser(url);
  const { orderToken, paymentCode } = payment;
  const result = parseProviderResult(url);
  const status = await resolvePayment(orderToken, result);
  if (status === 'unpaid') reportPaymentFailure(paymentCode, result);
  // The payment screen keeps checking the payment.
  if (status === 'unknown') navigate('CreateSummary', { paymentCode: '', orderToken });
  return status;
}

/** Lazy-loads the settlement code. Returns undefined if that fails, for example offline. */
async function withSettlement<Result>(
  action: (module: typeof import('#/services/payments/settle')) => Promise<Result>,
) {
  try {
    return await action(await loadChunk(() => import('#/services/payments/settle')));
  } catch (error) {
    logError(error);
    return undefined;
  }
}

async function confirmPayment({ payment }: PaymentOutcome) {
  const { orderToken } = payment;
  // Hides the error of an earlier attempt.
  toast.hide();
  haptics.trigger('notificationSuccess', vibrateFeedbackOptions);
  // Another order may have been placed since.
  store.dispatch(startOrderConfirmation(orderToken));
  void getOrderData(orderToken);
  await showConfirmation(orderToken);
  clearOrderedCart(payment.cartId);
}

/** The order is persisted, so that a browser can reload its confirmation. */
export async function showConfirmation(orderToken: string) {
  PLACED_ORDER.set({ orderToken, confirmedAt: Date.now() }).catch(logError);
  navigate('Thanks');
  await clearPendingPayment(orderToken);
}

const defaults = {
  header: 'Payment not completed',
  description: 'You haven’t been charged, and your items are still in your cart.',
};
const ownTexts = {
  en: {
    unavailable: 'No longer available:',
    signInToRestore: 'You haven’t been charged. Sign in again to see your cart.',
    switchToRestore:
      'You haven’t been charged. To see your items, switch back to the account and country you ordered with.',
    cancelled: 'This order has been cancelled. If you’ve been charged, you’ll get a refund.',
  },
  ar: {
    unavailable: 'لم يعد ما يلي متوفراً:',
    signInToRestore: 'لم يُخصم أي مبلغ. سجّل الدخول مجدداً لتجد منتجاتك في السلة.',
    switchToRestore: 'لم يُخصم أي مبلغ. لتجد منتجاتك، ارجع إلى الحساب والبلد اللذين طلبت بهما.',
    cancelled: 'تم إلغاء هذا الطلب. إذا خُصم منك أي مبلغ، فسنعيده إليك.',
  },
};

/** Without a result, the customer hasn’t returned from the payment page. */
function showPaymentFailure(outcomes: PaymentOutcome[], result?: ProviderResult) {
  const failed = outcomes.filter(({ isReordered }) => !isReordered);
  if (failed.length === 0) return;
  const { language, authToken, country } = store.getState().auth;
  const texts = readTexts(SCREEN_NAME_CHECKOUT, PAYMENT_DECLINED_TOAST, defaults);
  const { unavailable, signInToRestore, switchToRestore, cancelled } = ownTexts[language];
  const items = failed.flatMap(({ unavailableItems }) => unavailableItems);
  const itemsMessage = items.length && `${unavailable} ${formatList(items)}`;
  const unrestored = failed.find(({ isRestorePending }) => isRestorePending)?.payment;
  let cartMessage = texts.description;
  if (unrestored) {
    const isSignedOut = !authToken && unrestored.country === country;
    cartMessage = isSignedOut ? signInToRestore : switchToRestore;
  }
  if (result && (result.isSuccess || failed.some(({ payment }) => isOrderCancelled(payment))))
    cartMessage = cancelled;
  haptics.trigger('impactHeavy', vibrateFeedbackOptions);
  toast.show({
    type: 'payment_failed_toast',
    visibilityTime: 5000,
    props: {
      header: texts.header,
      description: [hideTechnicalError(result?.errorMessage), cartMessage, itemsMessage]
        .filter(Boolean)
        .join('\n'),
      mainIcon: <Icon name="card" color={palette.red_2} />,
      onClose: toast.hide,
    },
  });
}
