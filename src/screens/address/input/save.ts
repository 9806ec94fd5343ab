import { getDefaultAddress, getMissingAddressPart } from '#/core/address';
import type { Address } from '#/core/records/address';
import { errorToast } from '#/core/report';
import { store } from '#/core/store';
import { setGuestUserProfile } from '#/core/store/auth';
import { saveAddressInfoToCart } from '#/services/cart';
import { refetchProfile } from '#/services/customer';
import { createCustomerAddress, updateCustomerAddress } from '#/services/customer/addresses';

import { updateCartAddress } from '../updateCartAddress';
import { type AddressFields, mergeAddressEdits } from '../form/addressFields';
import { saveGuestEmail } from '../guestEmail';
import { persistGuestAddress } from '../location/guestAddress';

// Each function returns whether the address was saved. `base` is the address before editing.

/** Guest addresses are stored on the device and in the cart. */
export async function saveGuestAddress(values: AddressFields, email: string, base?: Address) {
  const { language } = store.getState().auth;
  const storedAddress = store.getState().general.currentGuestAddress;
  // If the stored address was cleared in the meantime, save the whole form.
  const address = mergeAddressEdits(
    values,
    base,
    getMissingAddressPart(storedAddress) ? undefined : storedAddress,
  );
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
  if (!success) errorToast(error?.message);
  else if (isForCheckout) await saveAddressInfoToCart({ shippingAddress: address });
  else await updateCartAddress(address);
  return success;
}

export async function updateAddress(id: string, values: AddressFields, base?: Address) {
  const profile = await refetchProfile();
  const current = profile?.address?.find(({ _id }) => _id === id);
  const address = mergeAddressEdits(values, base, current);
  const isDefault = getDefaultAddress(profile)?._id === id;
  const { success } = await updateCustomerAddress(id, { ...address, isDefault });
  if (!success) errorToast();
  else if (isDefault) await updateCartAddress({ ...address, _id: id });
  return success;
}
