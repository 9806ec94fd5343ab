import { store } from '#/core/store';
import { sessionExpired } from '#/core/store/auth';

import { signOutCustomer } from '../session';
import { customerBearer } from './headers';

/** How the services say that they do not know who asks. */
export const isUnauthorized = ({ message }: { message: string }) =>
  message.includes('Unauthorized');

/**
 * Signs the customer out when it was their token that a service refused. Guests, the app itself and
 * customers who have left since are refused as well.
 */
export function handleUnauthorized(headers: Record<string, string>) {
  const isSignedIn = Boolean(store.getState().auth.authToken);
  if (!isSignedIn || headers.Authorization !== customerBearer()) return;
  void signOutCustomer();
  store.dispatch(sessionExpired());
}
