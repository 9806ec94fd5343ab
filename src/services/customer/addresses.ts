import { addShippingInfoEvent } from '#/core/analytics';
import { customerGraphql, type VariablesOf } from '#/core/graphql';
import { changedProfile, type CustomerAddress, type UserProfile } from '#/core/records/customer';
import { logError } from '#/core/report';
import { store } from '#/core/store';

import { BrivoGraphqlClient } from '../clients/customer';
import { logErrorAs, toResult, type ResultRecord } from '../clients/result';
import { matchesSentRecord } from '../confirmMutation';
import { changeProfile, saveChangedProfile } from './profile';

const CREATE_ADDRESS = customerGraphql(
  `mutation CREATE_ADDRESS($input: CustomerAddressInput!) {
    createAddress(input: $input) { ...changedProfile }
  }`,
  [changedProfile],
);

/** An address as entered in the form. Coordinates are strings. */
export type AddressData = NonNullable<VariablesOf<typeof CREATE_ADDRESS>['input']['addressData']>;

export const createCustomerAddress = (addressData: AddressData) =>
  trackSavedAddress(
    changeProfile(
      async () =>
        (await BrivoGraphqlClient.request(CREATE_ADDRESS, { input: { addressData } }))
          .createAddress,
      logErrorAs('CREATE_CUSTOMER_NEW_ADDRESS', { customer_address_data: addressData }),
      hasAddress(addressData),
    ),
  );

const UPDATE_ADDRESS = customerGraphql(
  `mutation UPDATE_ADDRESS($input: CustomerAddressInput!) {
    updateAddress(input: $input) { ...changedProfile }
  }`,
  [changedProfile],
);

export const updateCustomerAddress = (_id: string, addressData: AddressData) =>
  trackSavedAddress(
    changeProfile(
      async () =>
        (await BrivoGraphqlClient.request(UPDATE_ADDRESS, { input: { addressData, _id } }))
          .updateAddress,
      logErrorAs('UPDATE_CUSTOMER_ADDRESS', { customer_address_data: addressData }),
      hasAddress(addressData, _id),
    ),
  );

/** True if the profile has the address exactly as it was sent, without any cleared fields. */
const hasAddress =
  (sent: AddressData, id?: string) =>
  ({ address }: Pick<UserProfile, 'address'>) =>
    !!address?.some((each) => {
      const { _id, isVerifiedAddress: _isVerified, ...savedAddress } = each ?? {};
      return (!id || _id === id) && matchesSentRecord(savedAddress, sent);
    });

/** Analytics counts a saved address as a step of the checkout. */
async function trackSavedAddress<Profile>(request: Promise<ResultRecord<Profile>>) {
  const result = await request;
  if (result.success) addShippingInfoEvent({ cartData: store.getState().cart.cartData });
  return result;
}

const DELETE_ADDRESS_DATA = customerGraphql(`
  mutation DELETE_ADDRESS_DATA($input: getAddressInput!) {
    deleteAddressData(input: $input) { message }
  }
`);

/** The stored profile contains the address until it’s refetched. */
export const deleteAddress = (_id: string) =>
  toResult(
    async () =>
      (await BrivoGraphqlClient.request(DELETE_ADDRESS_DATA, { input: { _id } })).deleteAddressData,
    logErrorAs('DELETE_ADDRESS', { addressId: _id }),
  );

const SET_DEFAULT_ADDRESS = customerGraphql(`
  mutation SET_DEFAULT_ADDRESS($input: getAddressUpdateInput!) {
    setDefaultAddress(input: $input) { message }
  }
`);

/** The stored profile contains the previous default until it’s refetched. */
export const setDefaultAddress = (_id: string) =>
  toResult(
    async () =>
      (await BrivoGraphqlClient.request(SET_DEFAULT_ADDRESS, { input: { _id } })).setDefaultAddress,
    logError,
  );

/**
 * Applies a change that the refetched profile lacks, as the service may return the previous version
 * for some seconds.
 */
export function changeStoredAddresses(change: (addresses: CustomerAddress[]) => CustomerAddress[]) {
  const { userProfile } = store.getState().auth;
  if (userProfile)
    saveChangedProfile({ ...userProfile, address: change(userProfile.address ?? []) });
}
