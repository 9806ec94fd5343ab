import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { useInternetReachable } from '#/core/device';
import { logError } from '#/core/report';
import { useAppSelector } from '#/core/store';
import { viewCart } from '#/services/cart';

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
    void viewCart().then(({ success }) => {
      if (!isLatest) return;
      setState(success ? 'ready' : 'failed');
      if (success) resolveUnconfirmedOrder().catch(logError);
    });
    return () => void (isLatest = false);
  }, [isFocused, isInternetReachable, authToken, guestToken, attempt]);

  function retry() {
    setState('retrying');
    setAttempt(attempt + 1);
  }
  return { hasFailed: state === 'failed', isRetrying: state === 'retrying', retry };
}
