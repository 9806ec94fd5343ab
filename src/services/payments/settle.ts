import { type OpenPayment, PURCHASED_CART } from '#/core/constants/storageKeys';
import type { CartOutput } from '#/core/records/cart';
import { logError } from '#/core/report';
import { store } from '#/core/store';

import { giveUpOrder, isNoCart, lossesOf, restoreCart } from '../cart';
import { knownCustomer } from '../customer';
import { getLatestOrder } from '../orders';
import {
  endPayment,
  keepPayment,
  leavePayment,
  paymentInHand,
  readOpenPayments,
  takeUpPayment,
} from './openPayments';
import { paymentVerification } from './verification';

export interface PaymentEnd {
  payment: OpenPayment;
  isPaid: boolean;
  /** The names of what was ordered and can no longer be had. */
  lost: string[];
  /** The goods are in the customer's cart again once they sign in. */
  isWaiting?: boolean;
  /** The customer has bought them all since, on another device. */
  isReplaced?: boolean;
}

/**
 * Finds out how a payment ended, whatever the pages on its way said. An order that is not paid gives
 * its goods back to the cart and can no longer be paid. Without an answer nothing is settled.
 */
export async function settlePayment(
  left: OpenPayment,
  transactionId = left.transactionId,
): Promise<PaymentEnd | undefined> {
  const payment = { ...left, transactionId };
  const isPaid = async () => (await paymentVerification(payment)).data;
  const answer = await isPaid();
  if (answer === null) {
    if (transactionId) await keepPayment(payment);
    return undefined;
  }
  if (answer) return { payment, isPaid: true, lost: [] };

  const unpaid = { payment, isPaid: false, lost: [] };
  const { orderToken, isGiftCard } = payment;
  const waiting = { ...unpaid, isWaiting: !isGiftCard };
  if (!(await isTheirs(payment))) return waiting;
  const { data: cart, error } = await (isGiftCard ? giveUpOrder : restoreCart)(orderToken);
  if (error) {
    if (!error.message && !error.isFault) return undefined;
    // The money may have come a moment ago.
    if (await isPaid()) return { ...unpaid, isPaid: true };
    // Their session may just have turned out to be over.
    if (!(await isTheirs(payment))) return waiting;
    if (!isGiftCard && !isNoCart(error) && !(await isRefusedForLong(payment))) return undefined;
  }
  await endPayment(orderToken);
  return { ...unpaid, ...(cart && (await missingIn(cart, payment))) };
}

/** A service that fails may do so in words, too: it is asked again for an hour. */
async function isRefusedForLong(payment: OpenPayment): Promise<boolean> {
  const { refusedAt = Date.now() } = payment;
  await keepPayment({ ...payment, refusedAt });
  return Date.now() - refusedAt > 60 * 60 * 1000;
}

/** What did not come back, but for what the customer has bought since. */
async function missingIn(cart: CartOutput, payment: OpenPayment) {
  const soldOut = cart.items?.filter(({ product }) => product?.inventoryStock?.inStock === false);
  const lost = soldOut?.map(({ product }) => product?.name ?? '') ?? [];
  const ordered = await PURCHASED_CART.get().catch(logError);
  if (!ordered || ordered._id !== payment.cartId) return { lost };

  const bought = await boughtSince(payment);
  const items = ordered.items?.filter(({ sku }) => !bought.includes(sku ?? '')) ?? [];
  if (bought.length > 0 && items.length === 0) return { lost, isReplaced: true };
  return { lost: [...lossesOf({ ...ordered, items }, cart), ...lost] };
}

async function boughtSince({ customerId, placedAt = 0 }: OpenPayment): Promise<string[]> {
  const { data: latest } = customerId ? await getLatestOrder() : {};
  const isNewer = Date.parse(latest?.createdAt ?? '') > placedAt;
  return isNewer ? (latest?.items ?? []).map(({ sku }) => sku ?? '') : [];
}

/** What a guest has ordered goes along when they sign in. */
async function isTheirs({ customerId, country }: OpenPayment): Promise<boolean> {
  const { authToken, country: here } = store.getState().auth;
  if (country && country !== here) return false;
  if (!customerId || !authToken) return !customerId;
  const customer = await knownCustomer();
  if (!customer && store.getState().auth.authToken) throw new Error('Who is signed in is unknown');
  return customer?._id === customerId;
}

/** Whether the shopper has an order open in another tab, to pay for it there. */
export async function isPaidElsewhere(): Promise<boolean> {
  const left = (await readOpenPayments()).filter(
    ({ isGiftCard, orderToken }) => !isGiftCard && !paymentInHand(orderToken),
  );
  return (await Promise.all(left.map(isTheirs))).includes(true);
}

let settling: Promise<(PaymentEnd | undefined)[]> | undefined;

/** Settles the shopper's payments that nobody has open any more. */
export function settleLeftPayments() {
  settling ??= settleAll().finally(() => (settling = undefined));
  return settling;
}

async function settleAll() {
  const ends: (PaymentEnd | undefined)[] = [];
  for (const left of await readOpenPayments()) {
    const payment = (await isTheirs(left)) && (await takeUpPayment(left.orderToken));
    if (!payment) continue;
    ends.push(await settlePayment(payment).finally(() => leavePayment(left.orderToken)));
  }
  return ends;
}
