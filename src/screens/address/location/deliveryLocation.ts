import { selectDeliveryAddress, getDefaultAddress } from '#/core/address';
import { errorToast } from '#/core/report';
import { navigate } from '#/core/routes';
import { store, useAppSelector } from '#/core/store';
import { setMapModalVisible } from '#/core/store/general';
import { getSignedInCustomer } from '#/services/customer';

/** Where the shopper's things would go. Empty where there is no place, undefined until it is known. */
export const useDeliveryLocation = () => useAppSelector(selectDeliveryAddress);

/** A guest points at the map; a customer chooses among the saved addresses, or saves the first. */
export async function chooseDeliveryLocation() {
  if (!store.getState().auth.authToken) return store.dispatch(setMapModalVisible(true));
  const customer = await getSignedInCustomer();
  if (!customer) errorToast();
  else if (getDefaultAddress(customer)) navigate('AddressListing', { comeFromHome: true });
  else navigate('AddressInput', { comeFromHome: true });
}
