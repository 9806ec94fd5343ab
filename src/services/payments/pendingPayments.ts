import { PENDING_PAYMENTS, type PendingPayment } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { locks } from '#/platform/locks';

/** What this run has open, by order, and what lets go of it. Nobody else ends these payments. */
const inHand = new Map<string, { payment: PendingPayment; letGo?: () => void }>();

export const getActivePayment = (orderToken: string) => inHand.get(orderToken)?.payment;

/** Written down before anything is paid: the app may be closed on the way. */
export async function registerPayment(payment: PendingPayment) {
  await hold(payment);
  await savePendingPayment(payment);
}

/** Gives a payment that was left open, unless it has ended or somebody has it open again. */
export async function resumePayment(orderToken: string): Promise<PendingPayment | undefined> {
  const find = async () =>
    (await readPendingPayments()).find((each) => each.orderToken === orderToken);
  const payment = await find();
  if (!payment || !(await hold(payment))) return undefined;
  // Another tab may have been faster.
  if (await find()) return payment;
  releasePayment(orderToken);
  return undefined;
}

async function hold(payment: PendingPayment): Promise<boolean> {
  const { orderToken } = payment;
  if (inHand.has(orderToken)) return false;
  inHand.set(orderToken, { payment });
  const letGo = await locks.acquire(`payment ${orderToken}`);
  if (letGo) inHand.set(orderToken, { payment, letGo });
  else inHand.delete(orderToken);
  return !!letGo;
}

/** Whoever looks next may end it, if it has not ended yet. */
export function releasePayment(orderToken: string) {
  inHand.get(orderToken)?.letGo?.();
  inHand.delete(orderToken);
}

/** The shopper has read how it ended, or has the goods again. */
export async function clearPendingPayment(orderToken: string) {
  await PENDING_PAYMENTS.update((kept) => without(orderToken, kept)).catch(logError);
  releasePayment(orderToken);
}

export const readPendingPayments = async () => listOf(await PENDING_PAYMENTS.get());

export const savePendingPayment = (payment: PendingPayment) =>
  PENDING_PAYMENTS.update((kept) => [...without(payment.orderToken, kept), payment]).catch(
    logError,
  );

type Kept = PendingPayment[] | PendingPayment;

const listOf = (kept?: Kept) => [kept ?? []].flat();

const without = (orderToken: string, kept?: Kept) =>
  listOf(kept).filter((each) => each.orderToken !== orderToken && !isLongOver(each));

/** No order waits for its money for longer than a week, whoever signed out before it was paid. */
const isLongOver = ({ placedAt = Date.now() }: PendingPayment) =>
  Date.now() - placedAt > 7 * 24 * 60 * 60 * 1000;
