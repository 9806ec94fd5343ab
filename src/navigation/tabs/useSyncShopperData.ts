import { useEffect } from 'react';

import { useAppState, useInternetReachable, useAppResumeCount } from '#/core/device';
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

/** Brings what the shopper has in the shop, and again for who signs in or out, or was long away. */
export function useSyncShopperData() {
  const authToken = useAppSelector(({ auth }) => auth.authToken);
  const guestToken = useAppSelector(({ auth }) => auth.guestToken);
  const isOffline = useInternetReachable().isInternetReachable === false;
  const returns = useAppResumeCount();
  const isInFront = useAppState().appState === 'active';

  useEffect(syncAcrossTabs, []);

  useEffect(() => {
    // Nobody reads under the opening film how an order ended.
    if (!isOffline) splashFinished.then(resolveUnconfirmedOrder).catch(logError);
  }, [isOffline, authToken]);

  useEffect(() => {
    if (authToken || isOffline) return;
    const { country, language } = store.getState().auth;
    store.dispatch(setGuestUserProfile({ country, language }));
  }, [authToken, isOffline]);

  useEffect(() => {
    if (isOffline || !authToken) return undefined;
    const stops = [getWishlist, getCustomerProfile].map(insist);
    return () => stops.forEach((stop) => stop());
  }, [authToken, isOffline, returns]);

  // Who comes back may have filled the cart elsewhere.
  useEffect(
    () => (!isOffline && isInFront && (authToken || guestToken) ? insist(viewCart) : undefined),
    [authToken, guestToken, isOffline, isInFront],
  );
}

/** Asks again after longer and longer pauses, for as long as there is no answer. */
function insist(ask: () => Promise<ResultRecord<unknown>>) {
  let isWanted = true;
  let timer: ReturnType<typeof setTimeout>;

  async function attempt(pause: number) {
    const { success, error } = await ask();
    const isAnswered = success || error.message;
    if (isWanted && !isAnswered) timer = setTimeout(attempt, pause, pause * 2);
  }
  void attempt(2000);
  return () => {
    isWanted = false;
    clearTimeout(timer);
  };
}
