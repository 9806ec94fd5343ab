import { addShippingInfoEvent } from '#/core/analytics';
import { customerGraphql, type VariablesOf } from '#/core/graphql';
import { changedProfile } from '#/core/records/customer';
import { logError } from '#/core/report';
import { store } from '#/core/store';

import { BrivoGraphqlClient } from '../clients/customer';
import { logErrorAs, toResult, type ResultRecord } from '../clients/result';
import { requestProfile } from './profile';

const CREATE_ADDRESS = customerGraphql(
  `mutation CREATE_ADDRESS($input: CustomerAddressInput!) {
    createAddress(input: $input) { ...changedProfile }
  }`,
  [changedProfile],
);

/** An address as entered in the form. Coordinates are strings. */
type AddressData = NonNullable<VariablesOf<typeof CREATE_ADDRESS>['input']['addressData']>;

export const createCustomerAddress = (addressData: AddressData) =>
  trackSavedAddress(
    requestProfile(
      async () =>
        (await BrivoGraphqlClient.request(CREATE_ADDRESS, { input: { addressData } }))
          .createAddress,
      logErrorAs('CREATE_CUSTOMER_NEW_ADDRESS', { customer_address_data: addressData }),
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
    requestProfile(
      async () =>
        (await BrivoGraphqlClient.request(UPDATE_ADDRESS, { input: { addressData, _id } }))
          .updateAddress,
      logErrorAs('UPDATE_CUSTOMER_ADDRESS', { customer_address_data: addressData }),
    ),
  );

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

/** The stored profile contains the address until it’s reloaded. */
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

/** The stored profile contains the previous default until it’s reloaded. */
export const setDefaultAddress = (_id: string) =>
  toResult(
    async () =>
      (await BrivoGraphqlClient.request(SET_DEFAULT_ADDRESS, { input: { _id } })).setDefaultAddress,
    logError,
  );
