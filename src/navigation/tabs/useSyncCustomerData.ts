import { useEffect } from 'react';

import { useInternetReachable, useAppResumeCount } from '#/core/device';
import { splashFinished } from '#/core/startup';
import { logError } from '#/core/report';
import { store, useAppSelector } from '#/core/store';
import { setGuestUserProfile } from '#/core/store/auth';
import { resolveUnconfirmedOrder } from '#/screens/cart/resolveUnconfirmedOrder';
import { viewCart } from '#/services/cart';
import type { ResultRecord } from '#/services/clients/result';
import { getCustomerProfile } from '#/services/customer';
import { syncAcrossTabs } from '#/services/syncAcrossTabs';
import { getWishlist } from '#/services/wishlist';

/** Loads the customer’s data, and reloads it after signing in or out, and when the app resumes. */
export function useSyncCustomerData() {
  const authToken = useAppSelector(({ auth }) => auth.authToken);
  const guestToken = useAppSelector(({ auth }) => auth.guestToken);
  const isOffline = useInternetReachable().isInternetReachable === false;
  const resumeCount = useAppResumeCount();

  useEffect(syncAcrossTabs, []);

  useEffect(() => {
    // The result would be hidden by the splash video.
    if (!isOffline) splashFinished.then(resolveUnconfirmedOrder).catch(logError);
  }, [isOffline, authToken]);

  useEffect(() => {
    if (authToken || isOffline) return;
    const { country, language } = store.getState().auth;
    store.dispatch(setGuestUserProfile({ country, language }));
  }, [authToken, isOffline]);

  useEffect(() => {
    if (isOffline || !(authToken || guestToken)) return undefined;
    const requests = authToken ? [viewCart, getWishlist, getCustomerProfile] : [viewCart];
    const cancels = requests.map(retryUntilResponse);
    return () => cancels.forEach((cancel) => cancel());
  }, [authToken, guestToken, isOffline, resumeCount]);
}

/**
 * Retries with exponential backoff until the service responds. Returns a function that cancels it.
 */
function retryUntilResponse(request: () => Promise<ResultRecord<unknown>>) {
  let isActive = true;
  let timer: ReturnType<typeof setTimeout>;

  async function attempt(delayMs: number) {
    const { success, error } = await request();
    const hasResponse = success || error.message;
    if (isActive && !hasResponse) timer = setTimeout(attempt, delayMs, delayMs * 2);
  }
  void attempt(2000);
  return () => {
    isActive = false;
    clearTimeout(timer);
  };
}
