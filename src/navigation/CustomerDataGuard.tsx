import { type ReactNode, useEffect, useState } from 'react';

import { goHome } from '#/core/routes';
import { store } from '#/core/store';

interface CustomerDataGuardProps {
  routeKey: string;
  children: ReactNode;
}

/** In a browser, Back may bring up a screen of a customer who has signed out: it leads home instead. */
export function CustomerDataGuard({ routeKey, children }: CustomerDataGuardProps) {
  const [isOfAnother] = useState(() => wasOpenedByAnother(routeKey));
  useEffect(() => {
    if (isOfAnother) goHome();
  }, [isOfAnother]);
  return isOfAnother ? null : children;
}

/** The customer who first saw each screen, by the key of its route. */
const customers = new Map<string, string>();

function wasOpenedByAnother(routeKey: string): boolean {
  const { authToken = '' } = store.getState().auth;
  const customer = customers.get(routeKey) ?? authToken;
  customers.set(routeKey, customer);
  return customer !== '' && customer !== authToken;
}
