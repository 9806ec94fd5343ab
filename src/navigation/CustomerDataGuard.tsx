import { type ReactNode, useEffect, useState } from 'react';

import { goHome } from '#/core/routes';
import { store } from '#/core/store';

interface CustomerDataGuardProps {
  routeKey: string;
  children: ReactNode;
}

/**
 * Redirects home if the browser history reopens a screen of a customer who has since signed out.
 */
export function CustomerDataGuard({ routeKey, children }: CustomerDataGuardProps) {
  const [belongsToOtherCustomer] = useState(() => wasOpenedByOtherCustomer(routeKey));
  useEffect(() => {
    if (belongsToOtherCustomer) goHome();
  }, [belongsToOtherCustomer]);
  return belongsToOtherCustomer ? null : children;
}

/** The auth token that each screen was first opened with, by route key. */
const firstTokens = new Map<string, string>();

function wasOpenedByOtherCustomer(routeKey: string): boolean {
  const { authToken = '' } = store.getState().auth;
  const firstToken = firstTokens.get(routeKey) ?? authToken;
  firstTokens.set(routeKey, firstToken);
  return firstToken !== '' && firstToken !== authToken;
}
