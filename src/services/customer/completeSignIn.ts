import { VL_ONLINE_AUTH_TOKEN } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setUserToken } from '#/core/store/auth';
import { waitAtMost } from '#/core/wait';

import { findUnconfirmedOrder, viewCart } from '../cart';
import { toResult } from '../clients/result';
import { getCustomerDirectCall, getCustomerProfile } from './profile';

/**
 * The last step of all sign-in methods. The profile loads before the token is stored, as marketing
 * and push services have to identify the customer first. A guest’s order with a lost response is looked
 * up before the carts are merged.
 */
export async function completeSignIn({ token }: { token: string }) {
  await Promise.all([
    getCustomerDirectCall({ token }),
    waitAtMost(5000, findUnconfirmedOrder().catch(logError)),
  ]);
  const result = await setAuthToken({ token });
  // The full profile includes the loyalty membership.
  if (result.success) await Promise.all([viewCart(), getCustomerProfile()]);
  return result;
}

export const setAuthToken = ({ token }: { token: string }) =>
  toResult(async () => {
    await VL_ONLINE_AUTH_TOKEN.set(token);
    store.dispatch(setUserToken(token));
  }, logError);
