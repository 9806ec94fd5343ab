import { getDefaultAddress, missingIn } from '#/core/address';
import type { Address } from '#/core/records/address';
import { errorToast } from '#/core/report';
import { store } from '#/core/store';
import { setGuestUserProfile } from '#/core/store/auth';
import { saveAddressInfoToCart } from '#/services/cart';
import { getCustomerProfile } from '#/services/customer';
import { createCustomerAddress, updateCustomerAddress } from '#/services/customer/addresses';

import { bringCartTo } from '../bringCartTo';
import { type AddressRecord, editedAddress } from '../form/record';
import { keepGuestEmail } from '../guestEmail';
import { keepGuestAddress } from '../location/guestAddress';

// Each of these returns whether the address is saved. `seen` is what the shopper began to change.

/** A guest's address stays on the device and goes with the cart. */
export async function saveGuestAddress(typed: AddressRecord, email: string, seen?: Address) {
  const { language } = store.getState().auth;
  const kept = store.getState().general.currentGuestAddress;
  // Of an address that was forgotten meanwhile, the form knows more.
  const address = editedAddress(typed, seen, missingIn(kept) ? undefined : kept);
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

export async function updateAddress(id: string, typed: AddressRecord, seen?: Address) {
  const { data: profile } = await getCustomerProfile();
  if (!profile) {
    errorToast();
    return false;
  }
  const now = profile.address?.find(({ _id }) => _id === id);
  const address = editedAddress(typed, seen, now);
  const isDefault = getDefaultAddress(profile)?._id === id;
  const { success } = await updateCustomerAddress(id, { ...address, isDefault });
  if (!success) errorToast();
  else if (isDefault) await bringCartTo({ ...address, _id: id });
  return success;
}
