import { VL_ONLINE_AUTH_TOKEN } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setUserToken } from '#/core/store/auth';
import { waitAtMost } from '#/core/wait';

import { findUnconfirmedOrder, viewCart } from '../cart';
import { toResult } from '../clients/result';
import { readPendingPayments } from '../payments/pendingPayments';
import { getCustomerDirectCall, getCustomerProfile } from './profile';

/**
 * Follows every way to sign in. The profile comes before the token, so that the marketing and push
 * services know the customer first; the cart takes in what was gathered as a guest, also what an
 * order that was not paid gives back.
 */
export async function completeSignIn({ token }: { token: string }) {
  await Promise.all([
    getCustomerDirectCall({ token }),
    waitAtMost(5000, settleAsGuest().catch(logError)),
  ]);
  const result = await setAuthToken({ token });
  // The second profile tells the membership too.
  if (result.success) await Promise.all([viewCart(), getCustomerProfile()]);
  return result;
}

async function settleAsGuest() {
  await findUnconfirmedOrder();
  if (!(await readPendingPayments()).length) return;
  const { settlePendingPayments } = await import('../payments/settle');
  await settlePendingPayments();
}

/** Signs in for this run and the next ones. */
export const setAuthToken = ({ token }: { token: string }) =>
  toResult(async () => {
    await VL_ONLINE_AUTH_TOKEN.set(token);
    store.dispatch(setUserToken(token));
  }, logError);
