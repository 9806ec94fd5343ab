import { type PendingPayment, PURCHASED_CART } from '#/core/constants/storageKeys';
import type { CartOutput } from '#/core/records/cart';
import { logError } from '#/core/report';
import { store } from '#/core/store';

import { cancelUnpaidOrder, isCartNotFound, getMissingSelections, restoreCart } from '../cart';
import { getSignedInCustomer } from '../customer';
import { getLatestOrder } from '../orders';
import {
  clearPendingPayment,
  savePendingPayment,
  releasePayment,
  getActivePayment,
  readPendingPayments,
  resumePayment,
} from './pendingPayments';
import { paymentVerification } from './verification';

export interface PaymentOutcome {
  payment: PendingPayment;
  isPaid: boolean;
  /** The names of what was ordered and can no longer be had. */
  unavailableItems: string[];
  /** The goods are in the customer's cart again once they sign in. */
  isRestorePending?: boolean;
  /** The customer has bought them all since, on another device. */
  isReordered?: boolean;
}

/**
 * Finds out how a payment ended, whatever the pages on its way said. An order that is not paid gives
 * its goods back to the cart and can no longer be paid. Without an answer nothing is settled.
 */
export async function settlePayment(
  left: PendingPayment,
  transactionId = left.transactionId,
): Promise<PaymentOutcome | undefined> {
  const payment = { ...left, transactionId };
  const isPaid = async () => (await paymentVerification(payment)).data;
  const answer = await isPaid();
  if (answer === null) {
    if (transactionId) await savePendingPayment(payment);
    return undefined;
  }
  if (answer) return { payment, isPaid: true, unavailableItems: [] };

  const unpaid = { payment, isPaid: false, unavailableItems: [] };
  const { orderToken, isGiftCard } = payment;
  const waiting = { ...unpaid, isRestorePending: !isGiftCard };
  if (!(await isTheirs(payment))) return waiting;
  const { data: cart, error } = await (isGiftCard ? cancelUnpaidOrder : restoreCart)(orderToken);
  if (error) {
    if (!error.message && !error.isTechnical) return undefined;
    // The money may have come a moment ago.
    if (await isPaid()) return { ...unpaid, isPaid: true };
    // Their session may just have turned out to be over.
    if (!(await isTheirs(payment))) return waiting;
    if (!isGiftCard && !isCartNotFound(error) && !(await isRefusedForLong(payment)))
      return undefined;
  }
  await clearPendingPayment(orderToken);
  return { ...unpaid, ...(cart && (await missingIn(cart, payment))) };
}

/** A service that fails may do so in words, too: it is asked again for an hour. */
async function isRefusedForLong(payment: PendingPayment): Promise<boolean> {
  const { refusedAt = Date.now() } = payment;
  await savePendingPayment({ ...payment, refusedAt });
  return Date.now() - refusedAt > 60 * 60 * 1000;
}

/** What did not come back, but for what the customer has bought since. */
async function missingIn(cart: CartOutput, payment: PendingPayment) {
  const soldOut = cart.items?.filter(({ product }) => product?.inventoryStock?.inStock === false);
  const lost = soldOut?.map(({ product }) => product?.name ?? '') ?? [];
  const ordered = await PURCHASED_CART.get().catch(logError);
  if (!ordered || ordered._id !== payment.cartId) return { unavailableItems: lost };

  const bought = await boughtSince(payment);
  const items = ordered.items?.filter(({ sku }) => !bought.includes(sku ?? '')) ?? [];
  if (bought.length > 0 && items.length === 0) return { unavailableItems: lost, isReordered: true };
  return { unavailableItems: [...getMissingSelections({ ...ordered, items }, cart), ...lost] };
}

async function boughtSince({ customerId, placedAt = 0 }: PendingPayment): Promise<string[]> {
  const { data: latest } = customerId ? await getLatestOrder() : {};
  const isNewer = Date.parse(latest?.createdAt ?? '') > placedAt;
  return isNewer ? (latest?.items ?? []).map(({ sku }) => sku ?? '') : [];
}

/** What a guest has ordered goes along when they sign in. */
async function isTheirs({ customerId, country }: PendingPayment): Promise<boolean> {
  const { authToken, country: here } = store.getState().auth;
  if (country && country !== here) return false;
  if (!customerId || !authToken) return !customerId;
  const customer = await getSignedInCustomer();
  if (!customer && store.getState().auth.authToken) throw new Error('Who is signed in is unknown');
  return customer?._id === customerId;
}

/** Whether the shopper has an order open in another tab, to pay for it there. */
export async function hasPaymentInOtherTab(): Promise<boolean> {
  const left = (await readPendingPayments()).filter(
    ({ isGiftCard, orderToken }) => !isGiftCard && !getActivePayment(orderToken),
  );
  return (await Promise.all(left.map(isTheirs))).includes(true);
}

let settling: Promise<(PaymentOutcome | undefined)[]> | undefined;

/** Settles the shopper's payments that nobody has open any more. */
export function settlePendingPayments() {
  settling ??= settleAll().finally(() => (settling = undefined));
  return settling;
}

async function settleAll() {
  const ends: (PaymentOutcome | undefined)[] = [];
  for (const left of await readPendingPayments()) {
    const payment = (await isTheirs(left)) && (await resumePayment(left.orderToken));
    if (!payment) continue;
    ends.push(await settlePayment(payment).finally(() => releasePayment(left.orderToken)));
  }
  return ends;
}
