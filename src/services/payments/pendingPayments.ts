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
  const tab = { id: paymentTab.createPageId(), openedAt: Date.now() };
  await savePendingPayment({ ...payment, tab });
  releaseLock?.();
  activePayments.set(orderToken, { payment });
}

/** Unpaid orders are cancelled by then. */
const PAYMENT_TIMEOUT_MS = 30 * 60 * 1000;

/** Whether the order was cancelled while its payment page was open. The customer may have paid nevertheless. */
export const isOrderCancelled = ({ isSettled, placedAt = Date.now() }: PendingPayment) =>
  isSettled || Date.now() - placedAt > PAYMENT_TIMEOUT_MS;

/** Whether the customer has returned from the payment page in this tab. */
const hasReturned = ({ tab }: PendingPayment) => !!tab && tab.id === paymentTab?.returnedPageId;

export const isPageOpen = (payment: PendingPayment) =>
  !!payment.tab && !hasReturned(payment) && Date.now() - payment.tab.openedAt < PAYMENT_TIMEOUT_MS;

/** Allows all tabs to settle payments, even if their page is still open. */
export const ignorePaymentPages = () =>
  PENDING_PAYMENTS.update((saved) =>
    toList(saved).map((each) => (each.tab ? { ...each, tab: { ...each.tab, openedAt: 0 } } : each)),
  );

/**
 * The payment whose page the customer has returned from, even if it’s settled. A bank’s app may return to a new
 * tab.
 */
export async function findReturnedPayment(): Promise<PendingPayment | undefined> {
  const payments = await readPayments();
  return payments.find(hasReturned) ?? payments.findLast((each) => each.tab && isPending(each));
}

/**
 * Locks a payment. Returns undefined if another tab has locked it, or if it’s no longer available by the time it’s
 * locked.
 */
export async function resumePayment(
  orderToken: string,
  isAvailable: (payment: PendingPayment) => boolean = () => true,
): Promise<PendingPayment | undefined> {
  const find = async () =>
    (await readPayments()).find((each) => each.orderToken === orderToken && isAvailable(each));
  const savedPayment = await find();
  if (!savedPayment || !(await lockPayment(savedPayment))) return undefined;
  const payment = await find();
  if (!payment) releasePayment(orderToken);
  return payment;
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

/**
 * For payments whose outcome the customer has seen, or whose items are back in the cart. In browsers, customers can
 * still return from the payment page.
 */
export async function clearPendingPayment(orderToken: string) {
  await PENDING_PAYMENTS.update((saved) => [
    ...without(orderToken, saved),
    ...toList(saved)
      .filter((each) => each.orderToken === orderToken && each.tab)
      .map((each) => ({ ...each, isSettled: true })),
  ]).catch(logError);
  releasePayment(orderToken);
}

/** Empty if the device fails to read them, so that customers can still check out. */
const readPayments = async () => toList((await PENDING_PAYMENTS.get().catch(logError)) ?? []);

export const isPending = ({ isSettled }: PendingPayment) => !isSettled;

export const readPendingPayments = async () => (await readPayments()).filter(isPending);

export const savePendingPayment = (payment: PendingPayment) =>
  PENDING_PAYMENTS.update((saved) => [...without(payment.orderToken, saved), payment]).catch(
    logError,
  );

type SavedPayments = PendingPayment[] | PendingPayment;

const toList = (saved?: SavedPayments) => [saved ?? []].flat();

const without = (orderToken: string, saved?: SavedPayments) =>
  toList(saved).filter((each) => each.orderToken !== orderToken && !isExpired(each));

/** Payments are kept for a week, even if their customer never signs in again. */
const isExpired = ({ placedAt = Date.now() }: PendingPayment) =>
  Date.now() - placedAt > 7 * 24 * 60 * 60 * 1000;
