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
  getActivePayment,
  isInThisTab,
  readPendingPayments,
  resumePayment,
} from '#/services/payments/pendingPayments';
import { parseProviderResult } from '#/services/payments/providerResult';
import type { PaymentOutcome } from '#/services/payments/settle';
import { clearOrderedCart } from '#/services/session';

import { reportPaymentFailure } from './reportPaymentFailure';
import { showOrderFromOtherBrowser } from './showOrderFromOtherBrowser';

interface ProviderResult {
  errorMessage?: string;
  /** The provider’s ID of the payment. */
  transactionId?: string;
  /** Cancelled by the customer, so no error is shown. */
  isCancelled?: boolean;
}

type PaymentStatus = 'paid' | 'unpaid' | 'unknown';

/**
 * Settles the current payment. Opens the confirmation if it’s paid; otherwise the items are back in
 * the cart. Returns undefined if the payment was settled before.
 */
export async function resolvePayment(
  orderToken: string,
  { errorMessage, transactionId, isCancelled }: ProviderResult = {},
): Promise<PaymentStatus | undefined> {
  const payment = getActivePayment(orderToken) ?? (await resumePayment(orderToken));
  if (!payment) return undefined;
  const outcome = await withSettlement(({ settlePayment }) =>
    settlePayment(payment, transactionId),
  );
  if (outcome?.isPaid) await confirmPayment(outcome);
  else if (
    outcome &&
    (!isCancelled || outcome.unavailableItems.length || outcome.isRestorePending)
  ) {
    showPaymentFailure([outcome], errorMessage);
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
  return resolveAll({ shouldTakeOver: true });
}

async function resolveAll({ shouldTakeOver = false } = {}): Promise<
  PendingPaymentStatus | undefined
> {
  const query = paymentTab?.takeResult();
  const payments = await readPendingPayments();
  if (!payments.length) {
    if (query) showOrderFromOtherBrowser(query);
    return undefined;
  }
  const result = query && parseProviderResult(query);
  const returnedPayment = payments.find(isInThisTab);
  const outcomes = await withSettlement(({ settlePendingPayments }) =>
    settlePendingPayments({
      transactionId: result?.transactionId,
      // A bank’s app may return to a new tab.
      shouldTakeOver: shouldTakeOver || (!!result && !returnedPayment),
    }),
  );
  const unpaid = outcomes?.flatMap((outcome) => (outcome && !outcome.isPaid ? outcome : [])) ?? [];
  if (unpaid.length) showPaymentFailure(unpaid, result?.errorMessage);
  for (const { payment } of unpaid) {
    if (payment.tab) reportPaymentFailure(payment.paymentCode, result ?? { isCancelled: true });
  }
  // Further paid orders are confirmed when the customer returns to the cart.
  const paid = outcomes?.find((outcome) => outcome?.isPaid);
  if (paid) await confirmPayment(paid);
  if (paid) return 'paid';
  if (!outcomes || outcomes.includes(undefined)) {
    // This screen keeps checking the payment.
    if (returnedPayment)
      navigate('CreateSummary', { paymentCode: '', orderToken: returnedPayment.orderToken });
    return 'unknown';
  }
  if (unpaid.length) return 'unpaid';
  return (await withSettlement(({ hasPaymentInOtherTab }) => hasPaymentInOtherTab()))
    ? 'inOtherTab'
    : undefined;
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
    cancelledInOtherTab:
      'You cancelled this order in another tab. If you’ve been charged, you’ll get a refund.',
  },
  ar: {
    unavailable: 'لم يعد ما يلي متوفراً:',
    signInToRestore: 'لم يُخصم أي مبلغ. سجّل الدخول مجدداً لتجد منتجاتك في السلة.',
    cancelledInOtherTab:
      'لقد ألغيت هذا الطلب في علامة تبويب أخرى. إذا خُصم منك أي مبلغ، فسنعيده إليك.',
  },
};

function showPaymentFailure(outcomes: PaymentOutcome[], errorMessage?: string) {
  const failed = outcomes.filter(({ isReordered }) => !isReordered);
  if (failed.length === 0) return;
  const { language } = store.getState().auth;
  const texts = readTexts(SCREEN_NAME_CHECKOUT, PAYMENT_DECLINED_TOAST, defaults);
  const { unavailable, signInToRestore, cancelledInOtherTab } = ownTexts[language];
  const items = failed.flatMap(({ unavailableItems }) => unavailableItems);
  const itemsMessage = items.length && `${unavailable} ${formatList(items)}`;
  let cartMessage = texts.description;
  if (failed.some(({ isRestorePending }) => isRestorePending)) cartMessage = signInToRestore;
  if (failed.some((outcome) => outcome.isCancelledInOtherTab)) cartMessage = cancelledInOtherTab;
  haptics.trigger('impactHeavy', vibrateFeedbackOptions);
  toast.show({
    type: 'payment_failed_toast',
    visibilityTime: 5000,
    props: {
      header: texts.header,
      description: [hideTechnicalError(errorMessage), cartMessage, itemsMessage]
        .filter(Boolean)
        .join('\n'),
      mainIcon: <Icon name="card" color={palette.red_2} />,
      onClose: toast.hide,
    },
  });
}
