import { CLICK_AND_COLLECT_RECEIVER_INFO_GAVE } from '#/core/constants/storageKeys';
import type { StoreRecord } from '#/core/records/stores';
import { errorToast, logError } from '#/core/report';
import { store } from '#/core/store';
import { goToCheckout } from '#/screens/address/goToCheckout';
import { saveGuestEmail, readGuestEmail } from '#/screens/address/guestEmail';

import { switchToPickup } from '../delivery/switchDelivery';
import { type ReceiverValues, toPickupStore } from './receiver';

/** Keeps who comes to which store for the next order too, and goes on to the checkout. */
export async function confirmPickupStore(
  record: StoreRecord,
  { email, ...receiver }: ReceiverValues,
) {
  const { authToken, language } = store.getState().auth;
  try {
    await CLICK_AND_COLLECT_RECEIVER_INFO_GAVE.set({
      ...receiver,
      email: email || undefined,
      store: toPickupStore(record, language),
    });
  } catch (error) {
    logError(error);
    return errorToast();
  }
  // A guest who never had anything delivered has told the shop no e-mail address before.
  if (!authToken && !(await readGuestEmail())) await saveGuestEmail(email);
  if (await switchToPickup()) goToCheckout();
}
