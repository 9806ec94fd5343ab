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

/** Data that signing out keeps on the device. */
const personalData = [
  RECENT_SEARCHES,
  RECENTLY_VIEWED_ITEM_CODES,
  SCANNED_PRODUCTS,
  SCANNED_FOR_WISHLIST,
  SCANNED_IN_SEARCH,
];

/** Returns whether the account was deleted. If not, nothing has changed on the device. */
export async function deleteAccount(): Promise<boolean> {
  // If the session has expired before, its rejection doesn’t prove that the account is gone.
  const { success: isSessionValid } = await getCustomerProfile();
  const isDeleted = await confirmMutation(
    await deleteCustomer(),
    async () => isSessionValid && isAccountGone(),
  );
  if (!isDeleted) return false;
  await revokeAppleAccess();
  await signOutCustomer();
  await Promise.all(personalData.map((key) => key.remove())).catch(logError);
  return true;
}

/** The session of a deleted account is rejected. */
async function isAccountGone() {
  const { error } = await getCustomerProfile();
  return !!error && isUnauthorized(error);
}
