import { getDefaultAddress } from '#/core/address';
import { errorToast } from '#/core/report';
import { store } from '#/core/store';
import { setGuestUserProfile } from '#/core/store/auth';
import { saveAddressInfoToCart } from '#/services/cart';
import { createCustomerAddress, updateCustomerAddress } from '#/services/customer/addresses';

import type { AddressRecord } from '../form/record';
import { bringCartTo } from '../bringCartTo';
import { keepGuestEmail } from '../guestEmail';
import { keepGuestAddress } from '../location/guestAddress';

// Each of these returns whether the address is saved.

/** A guest's address stays on the device and goes with the cart. */
export async function saveGuestAddress(address: AddressRecord, email: string) {
  const { language } = store.getState().auth;
  const { country, firstName, lastName, telephone } = address;
  const guestAddress = { ...address, _id: 'guest', email };
  await keepGuestEmail(email);
  await keepGuestAddress(guestAddress);
  await saveAddressInfoToCart({ shippingAddress: guestAddress });
  store.dispatch(setGuestUserProfile({ country, language, email, firstName, lastName, telephone }));
  return true;
}

/** A new address becomes the default, and the cart always has the default address. */
export async function createAddress(address: AddressRecord, isForCheckout: boolean) {
  const { success, error } = await createCustomerAddress({ ...address, isDefault: true });
  if (!success) errorToast(error?.message);
  else if (isForCheckout) await saveAddressInfoToCart({ shippingAddress: address });
  else await bringCartTo(address);
  return success;
}

export async function updateAddress(id: string, address: AddressRecord) {
  const { userProfile } = store.getState().auth;
  const isDefault = getDefaultAddress(userProfile)?._id === id;
  const { success } = await updateCustomerAddress(id, { ...address, isDefault });
  if (!success) errorToast();
  else if (isDefault) await bringCartTo({ ...address, _id: id });
  return success;
}
