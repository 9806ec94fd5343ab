import { customerGraphql } from '#/core/graphql';
import { socialAuthResult } from '#/core/records/customer';
import { logError } from '#/core/report';
import { device } from '#/platform/device';
import type { SocialIdentity } from '#/platform/socialSignIn';

import { BrivoGraphqlClient } from '../clients/customer';
import { logInfoAs, RejectedError, logErrorAs, toResult } from '../clients/result';

const CHECK_CUSTOMER_EXIST = customerGraphql(`
  mutation Mutatation($emailOrMobile: String!) {
    getCustomerScreen(emailOrMobile: $emailOrMobile) { email screenType mobile }
  }
`);

/**
 * `screenType` is the next step: "RegisterScreen", "PasswordLoginScreen" or "MobileOtpLoginScreen".
 */
export const checkCustomerExist = (emailOrMobile: string) =>
  toResult(async () => {
    const response = await BrivoGraphqlClient.request(CHECK_CUSTOMER_EXIST, { emailOrMobile });
    if (!response.getCustomerScreen) throw new RejectedError();
    return response.getCustomerScreen;
  }, logErrorAs('CHECK_CUSTOMER_EXIST'));

const SIGNIN_CUSTOMER = customerGraphql(`
  mutation Mutation($input: LoginCustomerInput!) {
    signInAuth(input: $input) { token }
  }
`);

export const signInCustomer = ({ username, password }: { username: string; password: string }) =>
  toResult(async () => {
    const input = { username, password, loginMode: 'password' };
    return requireToken((await BrivoGraphqlClient.request(SIGNIN_CUSTOMER, { input })).signInAuth);
  }, logInfoAs('SIGNIN_CUSTOMER'));

const VERIFY_OTP = customerGraphql(`
  mutation Mutation($input: verifyOtpInput!) {
    verifyOtp(input: $input) { token }
  }
`);

/** `mobile` is the number or email address that the code was sent to. */
export const verifyOTP = ({ otp, mobile }: { otp: string; mobile: string }) =>
  toResult(async () => {
    const input = { otp, mobile, otpType: 'signIn' };
    return requireToken((await BrivoGraphqlClient.request(VERIFY_OTP, { input })).verifyOtp);
  }, logInfoAs('VERIFY_OTP'));

const GENERATE_OTP = customerGraphql(`
  mutation Mutation($input: OtpInput!) {
    generateOtp(input: $input) { mobile expiry }
  }
`);

/** A code is only accepted for the purpose it was sent for. */
type CodePurpose = 'register' | 'verifySocialMob' | 'updateSocialMobileNo' | 'update';

export const generateOTP = (input: { otpType: CodePurpose; mobile: string; email?: string }) =>
  toResult(
    async () => (await BrivoGraphqlClient.request(GENERATE_OTP, { input })).generateOtp,
    logInfoAs('GENERATE_OTP'),
  );

const CREATE_NEW_CUSTOMER = customerGraphql(`
  query Query($input: CreateCustomerInput!) {
    createCustomer(input: $input) { token }
  }
`);

interface NewCustomer {
  firstName: string;
  lastName: string;
  email: string;
  mobile: string;
  otp: string;
}

export const createNewCustomer = (customer: NewCustomer & { password: string }) =>
  toResult(async () => {
    const input = { ...customer, isSocial: false };
    return requireToken(
      (await BrivoGraphqlClient.request(CREATE_NEW_CUSTOMER, { input })).createCustomer,
    );
  }, logError);

const GET_SOCIAL_AUTH = customerGraphql(
  `mutation GET_SOCIAL_AUTH($input: SocialLoginInput!) {
    getSocialAuthV2(input: $input) { ...socialAuthResult }
  }`,
  [socialAuthResult],
);

/** If the result has no `token`, the customer has to be registered with `updateCustomerAction`. */
export const onSuccessSocialLogin = ({
  firstName,
  lastName,
  ...identity
}: Omit<SocialIdentity, 'rawResponse'>) =>
  toResult(async () => {
    const names = { firstName: firstName ?? '', lastName: lastName ?? '' };
    const input = { ...identity, ...names, source: device.os };
    const { getSocialAuthV2 } = await BrivoGraphqlClient.request(GET_SOCIAL_AUTH, { input });
    if (!getSocialAuthV2) throw new RejectedError();
    return getSocialAuthV2;
  }, logError);

const UPDATE_CUSTOMER_DATA = customerGraphql(`
  mutation Mutation($input: registerSocialAccountWebInput!) {
    verifyAndregisterSocialAccountV2(input: $input) { token }
  }
`);

/** Registers a Google or Apple customer, using the result of `onSuccessSocialLogin`. */
export const updateCustomerAction = (
  customer: NewCustomer & { provider: string; source: string; accessToken: string },
) =>
  toResult(async () => {
    const input = { ...customer, otpType: 'verifySocialMob' };
    const response = await BrivoGraphqlClient.request(UPDATE_CUSTOMER_DATA, { input });
    return requireToken(response.verifyAndregisterSocialAccountV2);
  }, logError);

const GET_NEW_TOKEN_FROM_BRIVOS = customerGraphql(`
  mutation Mutatation($input: AuthCustomerDataInput!) {
    getOldCustomerAuth(input: $input) { token }
  }
`);

/** Exchanges the token of an earlier version of the app. */
export const getNewTokenFromBrivos = (token: string) =>
  toResult(async () => {
    const response = await BrivoGraphqlClient.request(GET_NEW_TOKEN_FROM_BRIVOS, {
      input: { token },
    });
    return requireToken(response.getOldCustomerAuth);
  }, logInfoAs('GET_NEW_TOKEN_FOR_MIGRATION'));

const FORGOT_CUSTOMER_PASSWORD = customerGraphql(`
  mutation Mutation($input: ForgotPasswordInput!) {
    forgotPassword(input: $input) { message }
  }
`);

export const forgotCustomerPassword = (input: { email: string }) =>
  toResult(
    async () =>
      (await BrivoGraphqlClient.request(FORGOT_CUSTOMER_PASSWORD, { input })).forgotPassword,
    logInfoAs('FORGOT_CUSTOMER_PASSWORD'),
  );

function requireToken(response: { token: string | null } | null) {
  if (!response?.token) throw new RejectedError();
  return { token: response.token };
}
