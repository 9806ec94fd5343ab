import {
  RECENT_SEARCHES,
  RECENTLY_VIEWED_ITEM_CODES,
  SCANNED_FOR_WISHLIST,
  SCANNED_IN_SEARCH,
  SCANNED_PRODUCTS,
} from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { isUnauthorized } from '#/services/clients/unauthorized';
import { deleteCustomer, getCustomerProfile } from '#/services/customer';
import { signOutCustomer } from '#/services/session';
import { confirmMutation } from '#/services/confirmMutation';

import { revokeAppleAccess } from './revokeAppleAccess';

/** What signing out leaves on the device for the next time. */
const traces = [
  RECENT_SEARCHES,
  RECENTLY_VIEWED_ITEM_CODES,
  SCANNED_PRODUCTS,
  SCANNED_FOR_WISHLIST,
  SCANNED_IN_SEARCH,
];

/** Returns whether the account is gone; if not, nothing has changed on the device. */
export async function deleteAccount(): Promise<boolean> {
  // A session that had ended before would look the same afterwards as an account that is gone.
  if (!(await getCustomerProfile()).success) return false;
  if (!(await confirmMutation(await deleteCustomer(), isUnknown))) return false;
  await revokeAppleAccess();
  await signOutCustomer();
  await Promise.all(traces.map((trace) => trace.remove())).catch(logError);
  return true;
}

/** The shop no longer knows who asks. */
async function isUnknown() {
  const { error } = await getCustomerProfile();
  return !!error && isUnauthorized(error);
}
