import { logError, type SessionRules } from '#/core/report';
import { store } from '#/core/store';
import { setGuestToken, setLogout } from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';
import { cookies } from '#/platform/cookies';

import { BrivoGraphqlClient } from './clients/customer';

/** What happens when a service no longer knows the customer or the cart. */
export const sessionRules: SessionRules = {
  // A guest who is refused something keeps the cart.
  signOut() {
    if (store.getState().auth.authToken) void signOutCustomer();
  },
  clearCart: clearCurrentCartData,
};

/** Signs the customer out on this device; no service is told. */
export async function signOutCustomer() {
  store.dispatch(setLogout());
  for (const forget of [() => cookies.clearAll(), () => BrivoGraphqlClient.resetCache()]) {
    try {
      await forget();
    } catch (error) {
      logError(error);
    }
  }
  return { success: true, error: null };
}

export function clearCurrentCartData() {
  store.dispatch(setGuestToken(null));
  store.dispatch(setCartData(null));
}
