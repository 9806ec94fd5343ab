import { getDefaultAddress } from '#/core/address';
import { errorToast } from '#/core/report';
import { goBack } from '#/core/routes';
import { store } from '#/core/store';
import { setGuestUserProfile } from '#/core/store/auth';
import { saveAddressInfoToCart } from '#/services/cart';
import { createCustomerAddress, updateCustomerAddress } from '#/services/customer/addresses';

import type { AddressRecord } from '../form/record';
import { bringCartTo } from '../bringCartTo';
import { goToCheckout } from '../goToCheckout';
import { keepGuestEmail } from '../guestEmail';
import { keepGuestAddress } from '../location/guestAddress';

/** A guest's address stays on the device and goes with the cart. */
export async function saveGuestAddress(address: AddressRecord, email: string) {
  const { language } = store.getState().auth;
  const { country, firstName, lastName, telephone } = address;
  const guestAddress = { ...address, _id: 'guest', email };
  await keepGuestEmail(email);
  await keepGuestAddress(guestAddress);
  await saveAddressInfoToCart({ shippingAddress: guestAddress });
  store.dispatch(setGuestUserProfile({ country, language, email, firstName, lastName, telephone }));
  goToCheckout();
}

/** A new address becomes the default, and the cart always has the default address. */
export async function createAddress(address: AddressRecord, isForCheckout: boolean) {
  const { success, error } = await createCustomerAddress({ ...address, isDefault: true });
  if (!success) return errorToast(error?.message);
  if (isForCheckout) {
    await saveAddressInfoToCart({ shippingAddress: address });
    goToCheckout();
  } else {
    await bringCartTo(address);
    goBack();
  }
}

export async function updateAddress(id: string, address: AddressRecord) {
  const { userProfile } = store.getState().auth;
  const isDefault = getDefaultAddress(userProfile)?._id === id;
  const { success } = await updateCustomerAddress(id, { ...address, isDefault });
  if (!success) return errorToast();
  if (isDefault) await bringCartTo({ ...address, _id: id });
  goBack();
}
