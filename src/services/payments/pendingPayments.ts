import { PENDING_PAYMENTS, type PendingPayment } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { locks } from '#/platform/locks';
import { paymentTab } from '#/platform/paymentTab';

/**
 * Payments in progress in this tab, by order token. The lock prevents other tabs from settling
 * them.
 */
const activePayments = new Map<string, { payment: PendingPayment; releaseLock?: () => void }>();

export const getActivePayment = (orderToken: string) => activePayments.get(orderToken)?.payment;

/** Persisted before charging, so the payment can be resumed after a restart. */
export async function registerPayment(payment: PendingPayment) {
  await lockPayment(payment);
  await savePendingPayment(payment);
}

/**
 * Leaving the website for the payment page releases the lock. The timestamp prevents other tabs from settling the
 * payment instead.
 */
export async function unlockForPaymentPage(orderToken: string) {
  const { payment, releaseLock } = activePayments.get(orderToken) ?? {};
  if (!payment || !paymentTab) return;
  await savePendingPayment({ ...payment, tab: { id: paymentTab.id, openedAt: Date.now() } });
  releaseLock?.();
  activePayments.set(orderToken, { payment });
}

/** By then, the payment page has expired. */
const PAYMENT_PAGE_TIMEOUT_MS = 30 * 60 * 1000;

/** Whether the customer has left this tab for the payment page. */
export const isInThisTab = ({ tab }: PendingPayment) => !!tab && tab.id === paymentTab?.id;

const isInOtherTab = (payment: PendingPayment) => !!payment.tab && !isInThisTab(payment);

const isPageOpenInOtherTab = (payment: PendingPayment) =>
  isInOtherTab(payment) && Date.now() - payment.tab!.openedAt < PAYMENT_PAGE_TIMEOUT_MS;

/**
 * Locks a pending payment. Returns undefined if it’s settled or open in another tab. `shouldTakeOver` ignores the
 * payment page of another tab.
 */
export async function resumePayment(
  orderToken: string,
  shouldTakeOver = false,
): Promise<PendingPayment | undefined> {
  const find = async () =>
    (await readPendingPayments()).find((each) => each.orderToken === orderToken);
  const savedPayment = await find();
  if (!savedPayment || !(await lockPayment(savedPayment))) return undefined;
  // Another tab may have settled it, or opened its page, before the lock was acquired.
  const payment = await find();
  if (payment && (shouldTakeOver || !isPageOpenInOtherTab(payment))) return payment;
  releasePayment(orderToken);
  return undefined;
}

async function lockPayment(payment: PendingPayment): Promise<boolean> {
  const { orderToken } = payment;
  if (activePayments.has(orderToken)) return false;
  activePayments.set(orderToken, { payment });
  const releaseLock = await locks.acquire(`payment ${orderToken}`);
  if (releaseLock) activePayments.set(orderToken, { payment, releaseLock });
  else activePayments.delete(orderToken);
  return !!releaseLock;
}

/** Allows the next check, or another tab, to settle the payment. */
export function releasePayment(orderToken: string) {
  activePayments.get(orderToken)?.releaseLock?.();
  activePayments.delete(orderToken);
}

/** For payments whose outcome the customer has seen, or whose items are back in the cart. */
export async function clearPendingPayment(orderToken: string) {
  await PENDING_PAYMENTS.update((saved) => [
    ...without(orderToken, saved),
    ...toList(saved)
      .filter((each) => each.orderToken === orderToken && isInOtherTab(each))
      .map((each) => ({ ...each, isSettled: true })),
  ]).catch(logError);
  releasePayment(orderToken);
}

export const readPendingPayments = async () =>
  toList(await PENDING_PAYMENTS.get()).filter((each) => !each.isSettled || !isInOtherTab(each));

export const savePendingPayment = (payment: PendingPayment) =>
  PENDING_PAYMENTS.update((saved) => [...without(payment.orderToken, saved), payment]).catch(
    logError,
  );

type SavedPayments = PendingPayment[] | PendingPayment;

const toList = (saved?: SavedPayments) => [saved ?? []].flat();

const without = (orderToken: string, saved?: SavedPayments) =>
  toList(saved).filter((each) => each.orderToken !== orderToken && !isExpired(each));

/** Unpaid orders are cancelled within a week, even if their customer never signs in again. */
const isExpired = ({ placedAt = Date.now() }: PendingPayment) =>
  Date.now() - placedAt > 7 * 24 * 60 * 60 * 1000;
