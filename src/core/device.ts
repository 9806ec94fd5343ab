import { useEffect, useState, useSyncExternalStore } from 'react';

import { appState } from '#/platform/appState';
import { network } from '#/platform/network';

/** "active" while the app is in front. */
export function useAppState() {
  return { appState: useSyncExternalStore(appState.watch, appState.current) };
}

/** Null until the device has found out: that is not "offline". */
export function useInternetReachable() {
  return {
    isInternetReachable: useSyncExternalStore(network.watch, network.isInternetReachable),
  };
}

/** After so long, prices, stock and orders may have changed. */
const LONG_MS = 10 * 60 * 1000;

/** Grows each time the shopper comes back to the app after so long: what is shown is asked anew. */
export function useAppResumeCount(absenceMs = LONG_MS) {
  const [returns, setReturns] = useState(0);

  useEffect(() => {
    let leftAt = Infinity;
    return appState.watch(() => {
      const isBack = appState.current() === 'active';
      if (isBack && Date.now() - leftAt >= absenceMs) setReturns((count) => count + 1);
      leftAt = isBack ? Infinity : Math.min(leftAt, Date.now());
    });
  }, [absenceMs]);
  return returns;
}
