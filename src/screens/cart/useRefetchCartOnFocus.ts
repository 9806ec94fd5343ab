import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { useInternetReachable } from '#/core/device';
import { logError } from '#/core/report';
import { useAppSelector } from '#/core/store';
import { isCartMissing, viewCart } from '#/services/cart';

import { resolveUnconfirmedOrder } from './resolveUnconfirmedOrder';

/** Refetches the cart when the screen is focused, the session changes or the connection is back. */
export function useRefetchCartOnFocus() {
  const isFocused = useIsFocused();
  const { isInternetReachable } = useInternetReachable();
  const authToken = useAppSelector(({ auth }) => auth.authToken);
  const guestToken = useAppSelector(({ auth }) => auth.guestToken);
  const [attempt, setAttempt] = useState(0);
  const [state, setState] = useState<'ready' | 'failed' | 'retrying'>('ready');

  useEffect(() => {
    if (!isFocused || !isInternetReachable) return;
    let isLatest = true;
    void loadCart(!!authToken || !!guestToken).then((isLoaded) => {
      if (!isLatest) return;
      setState(isLoaded ? 'ready' : 'failed');
      if (isLoaded) resolveUnconfirmedOrder().catch(logError);
    });
    return () => void (isLatest = false);
  }, [isFocused, isInternetReachable, authToken, guestToken, attempt]);

  function retry() {
    setState('retrying');
    setAttempt(attempt + 1);
  }
  return { hasFailed: state === 'failed', isRetrying: state === 'retrying', retry };
}

/** Returns false if the cart couldn’t be loaded. The service may reject customers without a cart. */
async function loadCart(hasCart: boolean): Promise<boolean> {
  if (!hasCart) return true;
  const { success, error } = await viewCart();
  return success || isCartMissing(error);
}
