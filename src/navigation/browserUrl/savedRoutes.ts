import { store } from '#/core/store';

import type { OpenRoute } from './types';

const PREFIX = 'open ';

/** What was open at an address, with all that the address itself does not tell. */
export function saveRoutes(address: string, routes: OpenRoute[]) {
  try {
    sessionStorage.setItem(PREFIX + address, JSON.stringify(routes));
  } catch {
    // A full storage only costs what a reload could have brought back.
  }
}

export function savedRoutes(address: string): OpenRoute[] | undefined {
  const routes: unknown = JSON.parse(sessionStorage.getItem(PREFIX + address) ?? 'null');
  return Array.isArray(routes) ? routes : undefined;
}

let isCustomer = false;

// Who signs out leaves no address and no order to the next.
store.subscribe(() => {
  const wasCustomer = isCustomer;
  isCustomer = Boolean(store.getState().auth.authToken);
  if (!wasCustomer || isCustomer) return;
  for (const key of Object.keys(sessionStorage)) {
    if (key.startsWith(PREFIX)) sessionStorage.removeItem(key);
  }
});
