import { Icon, palette } from '#/components';
import { PAYMENT_DECLINED_TOAST } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { OPEN_PAYMENT, type OpenPayment } from '#/core/constants/storageKeys';
import { logError, vibrateFeedbackOptions } from '#/core/report';
import { navigate } from '#/core/routes';
import { readTexts } from '#/core/settings';
import { haptics } from '#/platform/haptics';
import { toast } from '#/platform/toast';
import { getOrderData } from '#/services/orders';
import { clearCurrentCartData } from '#/services/session';

interface Ending {
  /** What the provider said against the payment. */
  problem?: string;
  /** Under which the provider knows the payment. */
  transactionId?: string;
  /** The shopper cancelled the payment, and need not be told that it failed. */
  isCancelled?: boolean;
}

let settling: ReturnType<typeof settle> | undefined;

/**
 * Ends a payment that the shopper has come back from, or left: paid leads to the confirmation,
 * unpaid gives the cart back as it was. Returns nothing if there was no payment.
 */
export function settleOpenPayment(ending: Ending = {}) {
  settling ??= settle(ending).finally(() => (settling = undefined));
  return settling;
}

async function settle({ problem, transactionId, isCancelled }: Ending) {
  const payment = await OPEN_PAYMENT.get();
  if (!payment) return undefined;
  const end = await endOf(payment, transactionId);
  if (end === 'paid') {
    // An earlier attempt may just have failed.
    toast.hide();
    haptics.trigger('notificationSuccess', vibrateFeedbackOptions);
    void getOrderData(payment.orderToken);
    navigate('Thanks');
    if (!payment.isGiftCard) clearCurrentCartData();
  }
  if (end === 'unpaid' && !isCancelled) showPaymentFailure(problem);
  return end ?? 'unknown';
}

/** Offline the code that asks may not load either: then the end is not known, as without an answer. */
async function endOf(payment: OpenPayment, transactionId?: string) {
  try {
    const { settlePayment } = await import('#/services/payments/settle');
    return await settlePayment(payment, transactionId);
  } catch (error) {
    logError(error);
    return undefined;
  }
}

/** Shows the confirmation of an order that was paid just before the app was closed. */
export async function tellOfPaidOrder() {
  const payment = await OPEN_PAYMENT.get();
  if (!payment) return;
  const { paymentVerification } = await import('#/services/payments/verification');
  const { data: isPaid } = await paymentVerification(payment);
  if (isPaid) await settleOpenPayment();
}

const defaults = { header: '', description: '' };

function showPaymentFailure(problem?: string) {
  const texts = readTexts(SCREEN_NAME_CHECKOUT, PAYMENT_DECLINED_TOAST, defaults);
  haptics.trigger('impactHeavy', vibrateFeedbackOptions);
  toast.show({
    type: 'payment_failed_toast',
    visibilityTime: 5000,
    props: {
      header: texts.header,
      description: [problem, texts.description].filter(Boolean).join('\n'),
      mainIcon: <Icon name="card" color={palette.red_2} />,
      onClose: toast.hide,
    },
  });
}
