import { type ReactNode, useEffect, useState } from 'react';

import { goHome } from '#/core/routes';
import { store } from '#/core/store';

/** In a browser, Back may bring up a screen of a customer who has signed out: it leads home instead. */
export function ForItsCustomer({ screen, children }: { screen: string; children: ReactNode }) {
  const [isOfAnother] = useState(() => wasOpenedByAnother(screen));
  useEffect(() => {
    if (isOfAnother) goHome();
  }, [isOfAnother]);
  return isOfAnother ? null : children;
}

/** The customer who first saw each screen, by its key. */
const customers = new Map<string, string>();

function wasOpenedByAnother(screen: string): boolean {
  const { authToken = '' } = store.getState().auth;
  const customer = customers.get(screen) ?? authToken;
  customers.set(screen, customer);
  return customer !== '' && customer !== authToken;
}
