import { CLICK_AND_COLLECT_RECEIVER_INFO_GAVE } from '#/core/constants/storageKeys';
import type { StoreRecord } from '#/core/records/stores';
import { errorToast, logError } from '#/core/report';
import { store } from '#/core/store';
import { goToCheckout } from '#/screens/address/goToCheckout';
import { saveGuestEmail } from '#/screens/address/guestEmail';

import { switchToPickup } from '../delivery/switchDelivery';
import { type ReceiverValues, toPickupStore } from './receiver';

/** Saves the store and contact details, also for the next order, and continues to checkout. */
export async function confirmPickupStore(
  pickupStore: StoreRecord,
  { email, ...receiver }: ReceiverValues,
) {
  const { authToken, language } = store.getState().auth;
  try {
    await CLICK_AND_COLLECT_RECEIVER_INFO_GAVE.set({
      ...receiver,
      email: email || undefined,
      store: toPickupStore(pickupStore, language),
    });
  } catch (error) {
    logError(error);
    return errorToast();
  }
  // The order confirmation is sent to this address.
  if (!authToken) await saveGuestEmail(email);
  if (await switchToPickup()) goToCheckout();
}
