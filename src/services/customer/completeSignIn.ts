import { VL_ONLINE_AUTH_TOKEN } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setUserToken } from '#/core/store/auth';

import { viewCart } from '../cart';
import { resultOf } from '../clients/result';
import { getCustomerDirectCall, getCustomerProfile } from './profile';

/**
 * Follows every way to sign in. The profile comes before the token, so that the marketing and push
 * services know the customer first; the cart takes in what was gathered as a guest.
 */
export async function completeSignIn({ token }: { token: string }) {
  await getCustomerDirectCall({ token });
  const result = await setAuthToken({ token });
  // The second profile tells the membership too.
  if (result.success) await Promise.all([viewCart(), getCustomerProfile()]);
  return result;
}

/** Signs in for this run and the next ones. */
export const setAuthToken = ({ token }: { token: string }) =>
  resultOf(async () => {
    await VL_ONLINE_AUTH_TOKEN.set(token);
    store.dispatch(setUserToken(token));
  }, logError);
