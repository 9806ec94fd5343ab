import { useEffect, useState, useSyncExternalStore } from 'react';

import { appState } from '#/platform/appState';
import { device } from '#/platform/device';
import { network } from '#/platform/network';
import { isInstalledFromStore } from '#/platform/updates';

import { isNewerVersion } from './format';

/** Whether the customer has to install an update to get this version. Always false in browsers. */
export const isOlderThan = (version: string) =>
  isInstalledFromStore && isNewerVersion(version, device.appVersion);

export function useAppState() {
  return { appState: useSyncExternalStore(appState.subscribe, appState.current) };
}

/** `isInternetReachable` is null until the first check has finished. */
export function useInternetReachable() {
  return {
    isInternetReachable: useSyncExternalStore(network.subscribe, network.isConnected),
  };
}

/** How long prices, stock and orders can be considered fresh. */
const STALE_AFTER_MS = 10 * 60 * 1000;

/** Calls back when the app resumes after ten minutes or more. Returns a function to unsubscribe. */
export function onAppResume(callback: () => void) {
  let backgroundedAt = Infinity;
  return appState.subscribe(() => {
    const isActive = appState.current() === 'active';
    if (isActive && Date.now() - backgroundedAt >= STALE_AFTER_MS) callback();
    backgroundedAt = isActive ? Infinity : Math.min(backgroundedAt, Date.now());
  });
}

/** Counts the returns to the app after ten minutes or more, as a dependency of effects. */
export function useAppResumeCount() {
  const [count, setCount] = useState(0);
  useEffect(() => onAppResume(() => setCount((current) => current + 1)), []);
  return count;
}
