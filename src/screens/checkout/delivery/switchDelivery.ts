import { CLICK_AND_COLLECT, HOME_DELIVERY } from '#/core/constants/delivery';
import { errorToast } from '#/core/report';
import { navigate } from '#/core/routes';
import { store } from '#/core/store';
import { setDeliveryMathod } from '#/services/cart';
import { getSignedInCustomer } from '#/services/customer';

import { shippingAddress } from '../address';

/** Resolves with whether the order goes home now; without an address the shopper is asked for one. */
export async function switchToHomeDelivery(): Promise<boolean> {
  if (store.getState().auth.authToken) await getSignedInCustomer();
  const state = store.getState();
  if (shippingAddress(state)) return deliverBy(HOME_DELIVERY);
  const begun = state.auth.authToken ? {} : state.general.currentGuestAddress;
  if (begun.latitude) navigate('AddressInput', { isEditAddress: true, item: begun });
  else navigate('AddressInput');
  return false;
}

export const switchToPickup = () => deliverBy(CLICK_AND_COLLECT);

async function deliverBy(method: string): Promise<boolean> {
  const { success, error } = await setDeliveryMathod(method);
  if (!success) errorToast(error.message);
  return success;
}
