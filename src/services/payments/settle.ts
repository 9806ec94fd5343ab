import { PAYMENT_TYPE_APPLEPAY } from '#/core/constants/payments';
import type { OrderPayment } from '#/core/constants/storageKeys';
import { store } from '#/core/store';

import { restoreCart } from '../cart';
import { getSignedInCustomer } from '../customer';
import { findOrderPayment, updateOrderPayment } from './orderPayments';
import type { PaymentResult } from './paymentResult';
import { isVerifiable, verifyPayment } from './verification';

export type PaymentStatus = 'paid' | 'unpaid' | 'unknown';

/** Whether an order is paid. Only the provider’s failure or the customer’s decision make it unpaid. */
export async function checkPayment(
  payment: OrderPayment,
  { status, transactionId }: PaymentResult,
): Promise<PaymentStatus> {
  const { outcome, paymentCode } = payment;
  if (outcome) return outcome === 'paid' ? 'paid' : 'unpaid';
  if (status === 'cancelled') return 'unpaid';
  if (status === 'success') {
    const isPaid = !isVerifiable(paymentCode) || (await verifyPayment(payment, transactionId));
    return isPaid ? 'paid' : 'unknown';
  }
  // The customer may have been charged although the response was lost: the order service checks that.
  const isCharged = paymentCode === PAYMENT_TYPE_APPLEPAY && (await verifyPayment(payment, '', 0));
  if (isCharged) return 'paid';
  return status === 'failure' ? 'unpaid' : 'unknown';
}

/** Cancels an unpaid order, and returns its items to the cart. Returns false if that fails. */
export async function restoreOrder(payment: OrderPayment): Promise<boolean> {
  const { orderToken, outcome } = payment;
  if (outcome === 'cancelled') return true;
  // Otherwise, the next customer would see the address in this cart.
  if (!(await belongsToCustomer(payment))) return false;
  const { success } = await restoreCart(orderToken);
  if (success) await updateOrderPayment(orderToken, { outcome: 'cancelled' });
  return success;
}

/** The customer’s last order, if it isn’t known whether it’s paid. */
export async function findUnfinishedPayment(): Promise<OrderPayment | undefined> {
  const payment = await findLastPayment(({ isGiftCard }) => !isGiftCard);
  return payment?.outcome ? undefined : payment;
}

const WEEK = 7 * 24 * 60 * 60 * 1000;

/** The customer’s last payment that matches, from the last week. */
export async function findLastPayment(
  isMatch: (payment: OrderPayment) => boolean = () => true,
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
