import { selectDeliveryAddress, getDefaultAddress } from '#/core/address';
import { errorToast } from '#/core/report';
import { navigate } from '#/core/routes';
import { store, useAppSelector } from '#/core/store';
import { setMapModalVisible } from '#/core/store/general';
import { getSignedInCustomer } from '#/services/customer';

/** The delivery address: empty if none is set, undefined while the profile is loading. */
export const useDeliveryLocation = () => useAppSelector(selectDeliveryAddress);

/** Guests select a location on the map, customers one of their saved addresses. */
export async function chooseDeliveryLocation() {
  if (!store.getState().auth.authToken) return store.dispatch(setMapModalVisible(true));
  const customer = await getSignedInCustomer();
  if (!customer) errorToast();
  else if (getDefaultAddress(customer)) navigate('AddressListing', { comeFromHome: true });
  else navigate('AddressInput', { comeFromHome: true });
}
