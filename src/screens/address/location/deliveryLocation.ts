import { getDefaultAddress } from '#/core/format';
import type { GuestShippingAddress } from '#/core/records/customer';
import { navigate } from '#/core/routes';
import { type RootState, store, useAppSelector } from '#/core/store';
import { setMapModalVisible } from '#/core/store/general';

/** Where the shopper's things would go. Empty where there is no place, undefined until it is known. */
export const useDeliveryLocation = () => useAppSelector(deliveryLocation);

function deliveryLocation({ auth, general }: RootState): GuestShippingAddress | undefined {
  if (!auth.authToken) return general.currentGuestAddress;
  return auth.userProfile && (getDefaultAddress(auth.userProfile) ?? nowhere);
}

const nowhere: GuestShippingAddress = {};

/** A guest points at the map; a customer chooses among the saved addresses, or saves the first. */
export function chooseDeliveryLocation() {
  const { authToken, userProfile } = store.getState().auth;
  if (!authToken) store.dispatch(setMapModalVisible(true));
  else if (getDefaultAddress(userProfile)) navigate('AddressListing', { comeFromHome: true });
  else navigate('AddressInput', { comeFromHome: true });
}
