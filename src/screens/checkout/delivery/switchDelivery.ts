import { CLICK_AND_COLLECT, HOME_DELIVERY } from '#/core/constants/delivery';
import { errorToast } from '#/core/report';
import { navigate } from '#/core/routes';
import { store } from '#/core/store';
import { setDeliveryMathod } from '#/services/cart';
import { getSignedInCustomer } from '#/services/customer';

import { selectShippingAddress } from '../address';

/** Returns whether it succeeded. Without a complete address, opens the address form instead. */
export async function switchToHomeDelivery(): Promise<boolean> {
  if (store.getState().auth.authToken) await getSignedInCustomer();
  const state = store.getState();
  if (selectShippingAddress(state)) return setDeliveryMethod(HOME_DELIVERY);
  const guestAddress = state.auth.authToken ? {} : state.general.currentGuestAddress;
  if (guestAddress.latitude) navigate('AddressInput', { isEditAddress: true, item: guestAddress });
  else navigate('AddressInput');
  return false;
}

export const switchToPickup = () => setDeliveryMethod(CLICK_AND_COLLECT);

async function setDeliveryMethod(method: string): Promise<boolean> {
  const { success, error } = await setDeliveryMathod(method);
  if (!success) errorToast(error.message);
  return success;
}
