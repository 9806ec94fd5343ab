import { store } from '#/core/store';

import type { OpenRoute } from './types';

const PREFIX = 'open ';

/** Saves the open screens for a URL, including params that the URL can’t contain. */
export function saveRoutes(url: string, routes: OpenRoute[]) {
  try {
    sessionStorage.setItem(PREFIX + url, JSON.stringify(routes));
  } catch {
    // With a full storage, a reload restores fewer screens.
  }
}

export function readSavedRoutes(url: string): OpenRoute[] | undefined {
  const routes: unknown = JSON.parse(sessionStorage.getItem(PREFIX + url) ?? 'null');
  return Array.isArray(routes) ? routes : undefined;
}

let isCustomer = false;

// Addresses and orders must not be visible after signing out.
store.subscribe(() => {
  const wasCustomer = isCustomer;
  isCustomer = Boolean(store.getState().auth.authToken);
  if (!wasCustomer || isCustomer) return;
  for (const key of Object.keys(sessionStorage)) {
    if (key.startsWith(PREFIX)) sessionStorage.removeItem(key);
  }
});
