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
 * Whether an order is paid. The provider’s result is final, except for methods that the order service has to verify. A
 * customer who cancels may already have paid, so the order service is asked, too.
 */
export async function checkPayment(
  payment: OrderPayment,
  { status, transactionId = payment.transactionId }: PaymentResult,
): Promise<PaymentStatus> {
  const { orderToken, paymentCode, outcome } = payment;
  const mustVerify = isVerifiable(paymentCode);
  if (outcome === 'paid' || (status === 'success' && !mustVerify)) return 'paid';
  const { data: isPaid } = await paymentVerification({ ...payment, transactionId });
  if (isPaid) return 'paid';
  if (transactionId !== payment.transactionId)
    await updateOrderPayment(orderToken, { transactionId });
  const hasNoAnswer = mustVerify && isPaid === null;
  return status === 'unknown' || (status !== 'failure' && hasNoAnswer) ? 'unknown' : 'unpaid';
}

export interface RestoredOrder {
  /** Names of ordered items that are no longer available. */
  unavailableItems: string[];
  /** Why the items aren’t back in the cart. */
  problem?: 'otherSession' | 'failed';
}

/** Cancels an unpaid order, and returns its items to the cart. */
export async function restoreOrder(payment: OrderPayment): Promise<RestoredOrder> {
  const { orderToken, isGiftCard, outcome } = payment;
  if (isGiftCard || outcome === 'cancelled') return { unavailableItems: [] };
  if (!(await belongsToCustomer(payment))) return { unavailableItems: [], problem: 'otherSession' };
  const { data: cart } = await restoreCart(orderToken);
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

const WEEK = 7 * 24 * 60 * 60 * 1000;

/** The customer’s last order, if it isn’t known whether it’s paid. */
export async function findUnfinishedPayment(): Promise<OrderPayment | undefined> {
  const payment = await findOrderPayment(({ isGiftCard }) => !isGiftCard);
  if (!payment || payment.outcome || Date.now() - payment.placedAt > WEEK) return undefined;
  return (await belongsToCustomer(payment)) ? payment : undefined;
}

/** A guest’s payment still belongs to them after they sign in. */
async function belongsToCustomer({ customerId, country }: OrderPayment): Promise<boolean> {
  const { authToken, country: currentCountry } = store.getState().auth;
  if (country !== currentCountry) return false;
  if (!customerId) return true;
  return !!authToken && (await getSignedInCustomer())?._id === customerId;
}
