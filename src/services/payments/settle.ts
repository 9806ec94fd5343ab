import { type OrderPayment, PURCHASED_CART } from '#/core/constants/storageKeys';
import type { CartOutput } from '#/core/records/cart';
import { logError } from '#/core/report';
import { store } from '#/core/store';

import { getMissingSelections, restoreCart } from '../cart';
import { getSignedInCustomer } from '../customer';
import { findOrderPayment, updateOrderPayment } from './orderPayments';
import type { PaymentResult } from './paymentResult';
import { isVerifiable, paymentVerification } from './verification';

export type PaymentStatus = 'paid' | 'unpaid' | 'unknown';

/**
 * Whether an order is paid. Success has to be verified for some methods. The order service may receive a payment later
 * than the provider, so only the provider’s failure or the customer’s decision make an order unpaid.
 */
export async function checkPayment(
  payment: OrderPayment,
  { status, transactionId = payment.transactionId }: PaymentResult,
): Promise<PaymentStatus> {
  const { orderToken, paymentCode, outcome } = payment;
  const isCancelled = outcome === 'cancelled';
  const isConfirmed = status === 'success' && !isVerifiable(paymentCode) && !isCancelled;
  if (outcome === 'paid' || isConfirmed) return 'paid';
  const { data: isPaid } = await paymentVerification({ ...payment, transactionId });
  if (isPaid) return 'paid';
  if (transactionId !== payment.transactionId)
    await updateOrderPayment(orderToken, { transactionId });
  return isCancelled || status === 'failure' || status === 'cancelled' ? 'unpaid' : 'unknown';
}

export interface RestoredOrder {
  /** Names of ordered items that are no longer available. */
  unavailableItems: string[];
  /** Why the items aren’t back in the cart. */
  problem?: 'otherSession' | 'failed';
}

/** Cancels an unpaid order, and returns its items to the cart. */
export async function restoreOrder(payment: OrderPayment): Promise<RestoredOrder> {
  const { orderToken, cartId, isGiftCard, outcome } = payment;
  if (isGiftCard || outcome === 'cancelled') return { unavailableItems: [] };
  if (!(await belongsToCustomer(payment))) return { unavailableItems: [], problem: 'otherSession' };
  const { data: cart } = await restoreCart(orderToken, cartId);
  if (!cart) return { unavailableItems: [], problem: 'failed' };
  await updateOrderPayment(orderToken, { outcome: 'cancelled' });
  return { unavailableItems: await findUnavailableItems(cart, payment) };
}

async function findUnavailableItems(cart: CartOutput, { cartId }: OrderPayment) {
  const soldOut = cart.items?.filter(({ product }) => product?.inventoryStock?.inStock === false);
  const soldOutNames = soldOut?.map(({ product }) => product?.name ?? '') ?? [];
  const orderedCart = await PURCHASED_CART.get().catch(logError);
  const missing = orderedCart?._id === cartId ? getMissingSelections(orderedCart ?? {}, cart) : [];
  return [...missing, ...soldOutNames];
}

/** The customer’s last order, if it isn’t known whether it’s paid. */
export async function findUnfinishedPayment(): Promise<OrderPayment | undefined> {
  const payment = await findLastPayment(({ isGiftCard }) => !isGiftCard);
  return payment?.outcome ? undefined : payment;
}

const WEEK = 7 * 24 * 60 * 60 * 1000;

/** The customer’s last payment that matches, from the last week. */
export async function findLastPayment(
  isMatch: (payment: OrderPayment) => boolean,
): Promise<OrderPayment | undefined> {
  const payment = await findOrderPayment(isMatch);
  if (!payment || Date.now() - payment.placedAt > WEEK) return undefined;
  return (await belongsToCustomer(payment)) ? payment : undefined;
}

/** A guest’s payment still belongs to them after they sign in. */
async function belongsToCustomer({ customerId, country }: OrderPayment): Promise<boolean> {
  const { authToken, country: currentCountry } = store.getState().auth;
  if (country !== currentCountry) return false;
  if (!customerId) return true;
  return !!authToken && (await getSignedInCustomer())?._id === customerId;
}
