import { moveAddress } from '#/core/address';
import { GUEST_USER_SHIPPING_ADDRESS } from '#/core/constants/storageKeys';
import type { Address } from '#/core/records/address';
import { logError, successToast } from '#/core/report';
import { store } from '#/core/store';
import { setCurrentGuestAddress, setMapModalVisible } from '#/core/store/general';

import { getLocationFields } from '../form/addressFields';
import { getPlusCode, type Place } from '../map/place';

/** Saves the location that a guest selected on the map. Checkout collects the missing fields. */
export async function saveGuestLocation(place: Place, savedText: string) {
  const { auth, general } = store.getState();
  const fields = getLocationFields(place, auth.country);
  const location = { ...fields, plusCode: getPlusCode(place.geocode) ?? fields.address1 };
  await persistGuestAddress(moveAddress(location, general.currentGuestAddress));
  store.dispatch(setMapModalVisible(false));
  successToast(savedText);
}

/** Persists a guest’s address. If that fails, it lasts until the app is closed. */
export async function persistGuestAddress(address: Address) {
  store.dispatch(setCurrentGuestAddress(address));
  await GUEST_USER_SHIPPING_ADDRESS.set(address).catch(logError);
}
