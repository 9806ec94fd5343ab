import { moveAddress } from '#/core/address';
import { GUEST_USER_SHIPPING_ADDRESS } from '#/core/constants/storageKeys';
import type { Address } from '#/core/records/address';
import { logError, successToast } from '#/core/report';
import { store } from '#/core/store';
import { setCurrentGuestAddress, setMapModalVisible } from '#/core/store/general';

import { getLocationFields } from '../form/addressFields';
import type { Place } from '../map/place';

/** Takes over the place that a guest chose on the map. The checkout asks for what is missing there. */
export async function saveGuestLocation(place: Place, savedText: string) {
  const { auth, general } = store.getState();
  const location = getLocationFields(place, auth.country);
  await persistGuestAddress(moveAddress(location, general.currentGuestAddress));
  store.dispatch(setMapModalVisible(false));
  successToast(savedText);
}

/** Keeps a guest's address on the device; if that fails, the store has it until the app ends. */
export async function persistGuestAddress(address: Address) {
  store.dispatch(setCurrentGuestAddress(address));
  await GUEST_USER_SHIPPING_ADDRESS.set(address).catch(logError);
}
