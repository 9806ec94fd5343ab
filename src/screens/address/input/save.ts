import { getDefaultAddress } from '#/core/address';
import { errorToast } from '#/core/report';
import { store } from '#/core/store';
import { setGuestUserProfile } from '#/core/store/auth';
import { saveAddressInfoToCart } from '#/services/cart';
import { createCustomerAddress, updateCustomerAddress } from '#/services/customer';

import type { AddressFields } from '../form/addressFields';
import { saveGuestEmail } from '../guestEmail';
import { persistGuestAddress } from '../location/guestAddress';
import { updateCartAddress } from '../updateCartAddress';

// Each function returns whether the address was saved.

/** Guest addresses are stored on the device and in the cart. */
export async function saveGuestAddress(address: AddressFields, email: string) {
  const { language } = store.getState().auth;
  const { country, firstName, lastName, telephone } = address;
  const guestAddress = { ...address, _id: 'guest', email };
  await saveGuestEmail(email);
  await persistGuestAddress(guestAddress);
  await saveAddressInfoToCart({ shippingAddress: guestAddress });
  store.dispatch(setGuestUserProfile({ country, language, email, firstName, lastName, telephone }));
  return true;
}

/** A new address becomes the default, and the cart always has the default address. */
export async function createAddress(address: AddressFields, isForCheckout: boolean) {
  const { success, error } = await createCustomerAddress({ ...address, isDefault: true });
  if (!success) errorToast(error.message);
  else if (isForCheckout) await saveAddressInfoToCart({ shippingAddress: address });
  else await updateCartAddress(address);
  return success;
}

export async function updateAddress(_id: string, address: AddressFields) {
  const isDefault = getDefaultAddress(store.getState().auth.userProfile)?._id === _id;
  const { success } = await updateCustomerAddress(_id, { ...address, isDefault });
  if (!success) errorToast();
  else if (isDefault) await updateCartAddress({ ...address, _id });
  return success;
}
