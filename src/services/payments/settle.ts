import { OPEN_PAYMENT, type OpenPayment } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';

import { restoreCart } from '../cart';
import { clearCurrentCartData } from '../session';
import { paymentVerification } from './verification';

/**
 * Finds out how a payment ended, whatever the pages on its way said. An order that is not paid gives
 * its goods back to the cart and can no longer be paid. Without an answer nothing is settled.
 */
export async function settlePayment(
  payment: OpenPayment,
  transactionId?: string,
): Promise<'paid' | 'unpaid' | undefined> {
  const end = await findEnd(payment, transactionId);
  if (end) await OPEN_PAYMENT.remove().catch(logError);
  return end;
}

async function findEnd(payment: OpenPayment, transactionId?: string) {
  const isPaid = async () => (await paymentVerification({ ...payment, transactionId })).data;
  const answer = await isPaid();
  if (answer !== false) return answer ? 'paid' : undefined;
  if (payment.isGiftCard) return 'unpaid';

  const { success, error } = await restoreCart(payment.orderToken);
  if (success) return 'unpaid';
  if (!error.message) return undefined;
  // The money may have come a moment ago.
  if (await isPaid()) return 'paid';
  clearCurrentCartData();
  return 'unpaid';
}
