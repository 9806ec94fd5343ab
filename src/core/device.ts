import { useEffect, useState, useSyncExternalStore } from 'react';

import { appState } from '#/platform/appState';
import { network } from '#/platform/network';

export function useAppState() {
  return { appState: useSyncExternalStore(appState.watch, appState.current) };
}

/** `isInternetReachable` is null until the first check has finished. */
export function useInternetReachable() {
  return {
    isInternetReachable: useSyncExternalStore(network.subscribe, network.isInternetReachable),
  };
}

/** How long prices, stock and orders can be considered fresh. */
const STALE_AFTER_MS = 10 * 60 * 1000;

/** Counts how often the app resumed after a long time in the background, as a key for refetching. */
export function useAppResumeCount(backgroundMs = STALE_AFTER_MS) {
  const [count, setCount] = useState(0);

  useEffect(() => {
    let backgroundedAt = Infinity;
    return appState.watch(() => {
      const isActive = appState.current() === 'active';
      if (isActive && Date.now() - backgroundedAt >= backgroundMs)
        setCount((previous) => previous + 1);
      backgroundedAt = isActive ? Infinity : Math.min(backgroundedAt, Date.now());
    });
  }, [backgroundMs]);
  return count;
}
