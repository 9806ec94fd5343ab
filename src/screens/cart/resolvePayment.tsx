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
import { toast } from '#/platform/toast';
import { hideTechnicalError } from '#/services/clients/technicalErrors';
import { getOrderData } from '#/services/orders';
import {
  clearPendingPayment,
  releasePayment,
  getActivePayment,
  readPendingPayments,
  resumePayment,
} from '#/services/payments/pendingPayments';
import type { PaymentOutcome } from '#/services/payments/settle';
import { clearOrderedCart } from '#/services/session';

interface Ending {
  /** What the provider said against the payment. */
  errorMessage?: string;
  /** Under which the provider knows the payment. */
  transactionId?: string;
  /** The shopper cancelled the payment, and need not be told that it failed. */
  isCancelled?: boolean;
}

type End = 'paid' | 'unpaid' | 'unknown';

/**
 * Settles the payment that the shopper has open, and tells how it ended: paid leads to the
 * confirmation, unpaid gives the cart back as it was. Returns nothing if it has ended already.
 */
export async function resolvePayment(
  orderToken: string,
  { errorMessage, transactionId, isCancelled }: Ending = {},
): Promise<End | undefined> {
  const payment = getActivePayment(orderToken) ?? (await resumePayment(orderToken));
  if (!payment) return undefined;
  const end = await ask(({ settlePayment }) => settlePayment(payment, transactionId));
  if (end?.isPaid) await confirm(end);
  else if (end && (!isCancelled || end.unavailableItems.length || end.isRestorePending)) {
    showPaymentFailure([end], errorMessage);
  }
  releasePayment(orderToken);
  if (!end) return 'unknown';
  return end.isPaid ? 'paid' : 'unpaid';
}

/**
 * The same for what the shopper has left, also by a reload or a crash. Payments that another tab
 * has open are not touched: "elsewhere" tells of one. Returns nothing if there are none.
 */
export function resolvePendingPayments() {
  telling ??= tellAll().finally(() => (telling = undefined));
  return telling;
}

export type PendingPaymentStatus = End | 'elsewhere';
let telling: Promise<PendingPaymentStatus | undefined> | undefined;

async function tellAll(): Promise<PendingPaymentStatus | undefined> {
  if (!(await readPendingPayments()).length) return undefined;
  const ends = await ask(({ settlePendingPayments }) => settlePendingPayments());
  const unpaid = ends?.flatMap((end) => (end && !end.isPaid ? end : [])) ?? [];
  if (unpaid.length) showPaymentFailure(unpaid);
  // Of several, each is shown when the shopper comes back from the one before.
  const paid = ends?.find((end) => end?.isPaid);
  if (paid) await confirm(paid);
  if (paid) return 'paid';
  if (!ends || ends.includes(undefined)) return 'unknown';
  if (unpaid.length) return 'unpaid';
  return (await ask(({ hasPaymentInOtherTab }) => hasPaymentInOtherTab()))
    ? 'elsewhere'
    : undefined;
}

/** Offline the code that asks may not load either: then the end is not known, as without an answer. */
async function ask<Answer>(
  question: (module: typeof import('#/services/payments/settle')) => Promise<Answer>,
) {
  try {
    return await question(await loadChunk(() => import('#/services/payments/settle')));
  } catch (error) {
    logError(error);
    return undefined;
  }
}

async function confirm({ payment }: PaymentOutcome) {
  const { orderToken } = payment;
  // An earlier attempt may just have failed.
  toast.hide();
  haptics.trigger('notificationSuccess', vibrateFeedbackOptions);
  // Another order may have been placed since.
  store.dispatch(startOrderConfirmation(orderToken));
  void getOrderData(orderToken);
  await showConfirmation(orderToken);
  clearOrderedCart(payment.cartId);
}

/** Of an order that counts. A browser may load that page again. */
export async function showConfirmation(orderToken: string) {
  PLACED_ORDER.set({ orderToken, confirmedAt: Date.now() }).catch(logError);
  navigate('Thanks');
  await clearPendingPayment(orderToken);
}

const failed = {
  header: 'Payment not completed',
  description: 'You haven’t been charged, and your items are still in your cart.',
};
const words = {
  en: {
    notAvailable: 'No longer available:',
    waiting: 'You haven’t been charged. Sign in again to see your cart.',
  },
  ar: {
    notAvailable: 'لم يعد ما يلي متوفراً:',
    waiting: 'لم يُخصم أي مبلغ. سجّل الدخول مجدداً لتجد منتجاتك في السلة.',
  },
};

function showPaymentFailure(all: PaymentOutcome[], problem?: string) {
  const ends = all.filter(({ isReordered }) => !isReordered);
  if (ends.length === 0) return;
  const { language } = store.getState().auth;
  const texts = readTexts(SCREEN_NAME_CHECKOUT, PAYMENT_DECLINED_TOAST, failed);
  const { notAvailable, waiting } = words[language];
  const lost = ends.flatMap((end) => end.unavailableItems);
  const missing = lost.length && `${notAvailable} ${formatList(lost)}`;
  const outcome = ends.some(({ isRestorePending }) => isRestorePending)
    ? waiting
    : texts.description;
  haptics.trigger('impactHeavy', vibrateFeedbackOptions);
  toast.show({
    type: 'payment_failed_toast',
    visibilityTime: 5000,
    props: {
      header: texts.header,
      description: [hideTechnicalError(problem), outcome, missing].filter(Boolean).join('\n'),
      mainIcon: <Icon name="card" color={palette.red_2} />,
      onClose: toast.hide,
    },
  });
}
