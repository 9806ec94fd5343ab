import { useSyncExternalStore } from 'react';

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
