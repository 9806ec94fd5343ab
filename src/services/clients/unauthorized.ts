import { UNAUTHORIZED } from '#/core/constants/errors';
import { store } from '#/core/store';
import { sessionExpired } from '#/core/store/auth';

import { signOutCustomer } from '../session';
import { customerBearer } from './headers';

export const isUnauthorized = ({ message }: { message: string }) => message.includes(UNAUTHORIZED);

/**
 * Signs the customer out if their current token was rejected, rather than a guest’s, the app’s or a
 * previous customer’s.
 */
export function handleUnauthorized(headers: Record<string, string>) {
  const isSignedIn = Boolean(store.getState().auth.authToken);
  if (!isSignedIn || headers.Authorization !== customerBearer()) return;
  void signOutCustomer();
  store.dispatch(sessionExpired());
}
