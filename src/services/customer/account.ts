import { customerGraphql } from '#/core/graphql';
import { logError } from '#/core/report';

import { BrivoGraphqlClient } from '../clients/customer';
import { logInfoAs, RejectedError, logErrorAs, toResult } from '../clients/result';

const UPDATE_MOBILE_SOCIAL_ACCOUNT = customerGraphql(`
  mutation UPDATE_MOBILE_SOCIAL_ACCOUNT($input: updateMobileSocialAccountInput!) {
    updateMobileSocialAccount(input: $input) { message status }
  }
`);

/**
 * Adds a mobile number to an account without one. The code has to be sent for
 * "updateSocialMobileNo".
 */
export const updateCustomerMobile = ({ mobile, otp }: { mobile: string; otp: string }) =>
  toResult(
    async () => {
      const input = { otpType: 'updateSocialMobileNo', mobile, otp };
      const { updateMobileSocialAccount: response } = await BrivoGraphqlClient.request(
        UPDATE_MOBILE_SOCIAL_ACCOUNT,
        { input },
      );
      if (response?.status === false) throw new RejectedError(response.message ?? '');
      return response;
    },
    logErrorAs('UPDATE_MOBILE_SOCIAL_ACCOUNT', { update_mobile_data: { mobile } }),
  );

const CHANGE_PASSWORD = customerGraphql(`
  mutation CHANGE_PASSWORD($input: ChangePasswordInput!) {
    changePassword(input: $input) { message }
  }
`);

export const changePassword = (input: { oldPassword: string; newPassword: string }) =>
  toResult(
    async () => (await BrivoGraphqlClient.request(CHANGE_PASSWORD, { input })).changePassword,
    logError,
  );

const SET_SELECTED_STORE_CODE = customerGraphql(`
  query SET_SELECTED_STORE_CODE($input: StoreCodeInput!) {
    updateStoreCode(input: $input) { status message }
  }
`);

/** Saves the customer’s preferred store for pickup. */
export const setCustomerSelectedStore = (input: { country: string; storeCode: string }) =>
  toResult(
    async () =>
      (await BrivoGraphqlClient.request(SET_SELECTED_STORE_CODE, { input })).updateStoreCode,
    logError,
  );

const DELETE_CUSTOMER = customerGraphql(`
  mutation Mutation {
    deleteCustomer { message }
  }
`);

/** The customer stays signed in on this device. */
export const deleteCustomer = () =>
  toResult(async () => {
    const { deleteCustomer: response } = await BrivoGraphqlClient.request(DELETE_CUSTOMER, {});
    if (response?.message !== 'success') throw new RejectedError(response?.message ?? '');
    return response;
  }, logInfoAs('DELETE_CUSTOMER_ERROR'));
