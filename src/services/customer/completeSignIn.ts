import { VL_ONLINE_AUTH_TOKEN } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setUserToken } from '#/core/store/auth';

import { viewCart } from '../cart';
import { toResult } from '../clients/result';
import { getCustomerDirectCall, getCustomerProfile } from './profile';

/**
 * The last step of all sign-in methods. The profile loads before the token is stored, as marketing
 * and push services have to identify the customer first.
 */
export async function completeSignIn({ token }: { token: string }) {
  await getCustomerDirectCall({ token });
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
