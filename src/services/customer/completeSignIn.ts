import { VL_ONLINE_AUTH_TOKEN } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setUserToken } from '#/core/store/auth';
import { atMost } from '#/core/wait';

import { findUnheardOrder, viewCart } from '../cart';
import { resultOf } from '../clients/result';
import { readOpenPayments } from '../payments/openPayments';
import { getCustomerDirectCall, getCustomerProfile } from './profile';

/**
 * Follows every way to sign in. The profile comes before the token, so that the marketing and push
 * services know the customer first; the cart takes in what was gathered as a guest, also what an
 * order that was not paid gives back.
 */
export async function completeSignIn({ token }: { token: string }) {
  await Promise.all([
    getCustomerDirectCall({ token }),
    atMost(5000, settleAsGuest().catch(logError)),
  ]);
  const result = await setAuthToken({ token });
  // The second profile tells the membership too.
  if (result.success) await Promise.all([viewCart(), getCustomerProfile()]);
  return result;
}

async function settleAsGuest() {
  await findUnheardOrder();
  if (!(await readOpenPayments()).length) return;
  const { settleLeftPayments } = await import('../payments/settle');
  await settleLeftPayments();
}

/** Signs in for this run and the next ones. */
export const setAuthToken = ({ token }: { token: string }) =>
  resultOf(async () => {
    await VL_ONLINE_AUTH_TOKEN.set(token);
    store.dispatch(setUserToken(token));
  }, logError);
