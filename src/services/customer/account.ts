import { customerGraphql } from '#/core/graphql';
import { logError } from '#/core/report';

import { BrivoGraphqlClient } from '../clients/customer';
import { logInfoAs, RejectedError, logErrorAs, toResult } from '../clients/result';

const UPDATE_MOBILE_SOCIAL_ACCOUNT = customerGraphql(`
  mutation UPDATE_MOBILE_SOCIAL_ACCOUNT($input: updateMobileSocialAccountInput!) {
    updateMobileSocialAccount(input: $input) { message status }
  }
`);

/** Gives a number to an account that has none; the code was sent for "updateSocialMobileNo". */
export const updateCustomerMobile = ({ mobile, otp }: { mobile: string; otp: string }) =>
  toResult(
    async () => {
      const input = { otpType: 'updateSocialMobileNo', mobile, otp };
      const answer = await BrivoGraphqlClient.request(UPDATE_MOBILE_SOCIAL_ACCOUNT, { input });
      return answer.updateMobileSocialAccount;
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

/** The store in which the customer likes to collect. */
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

/** On success nobody is signed out yet. */
export const deleteCustomer = () =>
  toResult(async () => {
    const { deleteCustomer: answer } = await BrivoGraphqlClient.request(DELETE_CUSTOMER, {});
    if (answer?.message !== 'success') throw new RejectedError(answer?.message ?? '');
    return answer;
  }, logInfoAs('DELETE_CUSTOMER_ERROR'));
