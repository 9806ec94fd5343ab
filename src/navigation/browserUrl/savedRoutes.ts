import { store } from '#/core/store';

import type { OpenRoute } from './types';

const PREFIX = 'open ';

/** A browser history entry. */
interface EntryId {
  id: string;
  /** Position in the history. A new entry at the same position overwrites the saved screens. */
  index: number;
}

/** Saves the open screens of an entry, including params that the URL can’t contain. */
export function saveRoutes({ id, index }: EntryId, routes: OpenRoute[]) {
  try {
    sessionStorage.setItem(PREFIX + index, JSON.stringify({ id, routes }));
  } catch {
    // With a full storage, a reload restores fewer screens.
  }
}

export function readSavedRoutes(entry: EntryId | null): OpenRoute[] | undefined {
  const saved: { id: string; routes: OpenRoute[] } | null = JSON.parse(
    sessionStorage.getItem(`${PREFIX}${entry?.index}`) ?? 'null',
  );
  return saved && saved.id === entry?.id ? saved.routes : undefined;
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
