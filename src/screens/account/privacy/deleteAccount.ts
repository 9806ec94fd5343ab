import {
  RECENT_SEARCHES,
  RECENTLY_VIEWED_ITEM_CODES,
  SCANNED_FOR_WISHLIST,
  SCANNED_IN_SEARCH,
  SCANNED_PRODUCTS,
} from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { deleteCustomer } from '#/services/customer';
import { signOutCustomer } from '#/services/session';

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
  const { success } = await deleteCustomer();
  if (!success) return false;
  await revokeAppleAccess();
  await signOutCustomer();
  await Promise.all(personalData.map((key) => key.remove())).catch(logError);
  return true;
}
