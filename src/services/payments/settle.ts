import { type PendingPayment, PURCHASED_CART } from '#/core/constants/storageKeys';
import type { CartOutput } from '#/core/records/cart';
import { logError } from '#/core/report';
import { store } from '#/core/store';

import { cancelUnpaidOrder, isCartNotFound, getMissingSelections, restoreCart } from '../cart';
import { getSignedInCustomer } from '../customer';
import { getOrdersSince } from '../orders';
import {
  clearPendingPayment,
  savePendingPayment,
  releasePayment,
  getActivePayment,
  isPageOpen,
  isPending,
  readPendingPayments,
  resumePayment,
} from './pendingPayments';
import { paymentVerification } from './verification';

export interface PaymentOutcome {
  payment: PendingPayment;
  isPaid: boolean;
  /** Names of ordered items that are no longer available. */
  unavailableItems: string[];
  /** The items will be back in the customer’s cart once they sign in. */
  isRestorePending?: boolean;
  /** The customer has since ordered all items on another device, or in another tab. */
  isReordered?: boolean;
}

/**
 * Checks how a payment ended, whatever its pages reported. If the order isn’t paid, it’s cancelled
 * and its items return to the cart. Returns undefined if the payment can’t be settled yet.
 */
export async function settlePayment(
  pendingPayment: PendingPayment,
  transactionId = pendingPayment.transactionId,
): Promise<PaymentOutcome | undefined> {
  const payment = { ...pendingPayment, transactionId };
  const checkIsPaid = async () => (await paymentVerification(payment)).data;
  const isPaid = await checkIsPaid();
  if (isPaid === null) {
    if (transactionId) await savePendingPayment(payment);
    return undefined;
  }
  if (isPaid) return { payment, isPaid, unavailableItems: [] };

  const unpaid = { payment, isPaid, unavailableItems: [] };
  const { orderToken, isGiftCard } = payment;
  if (payment.isSettled) return unpaid;
  const restorePending = { ...unpaid, isRestorePending: !isGiftCard };
  if (!(await belongsToCustomer(payment))) return restorePending;
  const { data: cart, error } = await (isGiftCard ? cancelUnpaidOrder : restoreCart)(orderToken);
  if (error) {
    if (!error.message && !error.isTechnical) return undefined;
    // The order may have been paid in the meantime.
    if (await checkIsPaid()) return { ...unpaid, isPaid: true };
    // The session may have turned out to be expired.
    if (!(await belongsToCustomer(payment))) return restorePending;
    if (!isGiftCard && !isCartNotFound(error) && !(await isRejectedPermanently(payment)))
      return undefined;
  }
  await clearPendingPayment(orderToken);
  return { ...unpaid, ...(cart && (await findMissingItems(cart, payment))) };
}

/** A service may also return an error message while it’s failing, so it gets an hour to recover. */
async function isRejectedPermanently(payment: PendingPayment): Promise<boolean> {
  const { refusedAt = Date.now() } = payment;
  await savePendingPayment({ ...payment, refusedAt });
  return Date.now() - refusedAt > 60 * 60 * 1000;
}

/** Compares the restored cart with the order, ignoring items the customer has bought since. */
async function findMissingItems(cart: CartOutput, payment: PendingPayment) {
  const soldOut = cart.items?.filter(({ product }) => product?.inventoryStock?.inStock === false);
  const soldOutNames = soldOut?.map(({ product }) => product?.name ?? '') ?? [];
  const ordered = await PURCHASED_CART.get().catch(logError);
  // Another order has replaced the saved cart.
  if (!ordered || ordered._id !== payment.cartId)
    return { unavailableItems: soldOutNames, isReordered: !cart.items?.length };

  const reorderedSkus = await getSkusOrderedSince(ordered.updatedAt);
  const items = ordered.items?.filter(({ sku }) => !reorderedSkus.includes(sku ?? '')) ?? [];
  if (reorderedSkus.length > 0 && items.length === 0)
    return { unavailableItems: soldOutNames, isReordered: true };
  const missing = getMissingSelections({ ...ordered, items }, cart);
  return { unavailableItems: [...missing, ...soldOutNames] };
}

async function getSkusOrderedSince(time?: string | null) {
  const { data: orders } = store.getState().auth.authToken ? await getOrdersSince(time) : {};
  return (orders ?? []).flatMap(({ items = [] }) => items.map(({ sku }) => sku ?? ''));
}

/** A guest’s payment still belongs to them after they sign in. */
async function belongsToCustomer({ customerId, country }: PendingPayment): Promise<boolean> {
  const { authToken, country: currentCountry } = store.getState().auth;
  if (country && country !== currentCountry) return false;
  if (!customerId || !authToken) return !customerId;
  const customer = await getSignedInCustomer();
  if (!customer && store.getState().auth.authToken)
    throw new Error('The customer’s profile couldn’t be loaded');
  return customer?._id === customerId;
}

/** True if the customer is paying for an order in another tab. */
export async function hasPaymentInOtherTab(): Promise<boolean> {
  const inactivePayments = (await readPendingPayments()).filter(
    ({ isGiftCard, orderToken }) => !isGiftCard && !getActivePayment(orderToken),
  );
  return (await Promise.all(inactivePayments.map(belongsToCustomer))).includes(true);
}

let settling: Promise<(PaymentOutcome | undefined)[]> | undefined;

/** Settles the customer’s payments that aren’t open in any tab. Outcomes are undefined while they’re unknown. */
export function settlePendingPayments() {
  settling ??= settleAll().finally(() => (settling = undefined));
  return settling;
}

async function settleAll() {
  const outcomes: (PaymentOutcome | undefined)[] = [];
  for (const pendingPayment of await readPendingPayments()) {
    const { orderToken } = pendingPayment;
    if (!(await belongsToCustomer(pendingPayment))) continue;
    if (getActivePayment(orderToken)) {
      // The payment screen is checking it.
      outcomes.push(undefined);
      continue;
    }
    const isAvailable = (each: PendingPayment) => isPending(each) && !isPageOpen(each);
    const payment = await resumePayment(orderToken, isAvailable);
    if (!payment) continue;
    outcomes.push(await settlePayment(payment).finally(() => releasePayment(orderToken)));
  }
  return outcomes;
}
