import { Analytics_Events } from '#/core/analytics';
import {
  EVENT_NAME_LOGIN,
  EVENT_NAME_SIGNUP,
  EVENT_NAME_SIGNUP_FAILED,
} from '#/core/constants/events';
import { LAST_APPLE_LOGIN } from '#/core/constants/storageKeys';
import { toInternationalNumber } from '#/core/format';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { device } from '#/platform/device';
import type { SignInWith } from '#/platform/socialSignIn';
import {
  checkCustomerExist,
  createNewCustomer,
  forgotCustomerPassword,
  generateOTP,
  onSuccessSocialLogin,
  signInCustomer,
  updateCustomerAction,
  verifyOTP,
} from '#/services/customer';

import { getCredentialError } from '../credentialError';
import type { Registration, SocialProfile, SignInStep } from './steps';

/** The result of a flow: the next step, an error, or a signed-in customer. */
export type SignInResult =
  | { step: SignInStep }
  | { error: string }
  | { token: string; reportSignIn: () => void }
  | undefined;

const createLoginReport = (method: string) => () =>
  Analytics_Events({ eventName: EVENT_NAME_LOGIN, params: { method } });

const stepAfterLookup: Partial<Record<string, SignInStep>> = {
  RegisterScreen: { name: 'registration' },
  PasswordLoginScreen: { name: 'password' },
  MobileOtpLoginScreen: { name: 'code' },
};

/** The customer service determines the next step. */
export async function lookUpCustomer(identifier: string): Promise<SignInResult> {
  const { data, success, error } = await checkCustomerExist(identifier);
  if (!success) return { error: error.message };
  const step = stepAfterLookup[data.screenType ?? ''];
  return step && { step };
}

export async function enterPassword(username: string, password: string): Promise<SignInResult> {
  const { data, success, error } = await signInCustomer({ username, password });
  return success
    ? { token: data.token, reportSignIn: createLoginReport('email') }
    : { error: getCredentialError('password', error) };
}

export async function enterOtpCode(mobile: string, otp: string): Promise<SignInResult> {
  const { data, success, error } = await verifyOTP({ mobile, otp });
  return success
    ? { token: data.token, reportSignIn: createLoginReport('phonenumber') }
    : { error: getCredentialError('code', error) };
}

/** Returns an error, or undefined if the request was accepted. */
export async function requestPasswordReset(email: string): Promise<{ error: string } | undefined> {
  const { success, error } = await forgotCustomerPassword({ email });
  return success ? undefined : { error: error.message };
}

export async function register(customer: Registration): Promise<SignInResult> {
  const { mobile, email } = customer;
  const { success, error } = await generateOTP({ otpType: 'register', mobile, email });
  return success ? { step: { name: 'registrationCode', customer } } : { error: error.message };
}

export async function confirmRegistration(
  customer: Registration,
  otp: string,
): Promise<SignInResult> {
  return toSignUpResult(customer, await createNewCustomer({ ...customer, otp }));
}

export async function verifyMobile(
  person: SocialProfile,
  { firstName, lastName, email, mobile }: Omit<Registration, 'password'>,
): Promise<SignInResult> {
  const { success, error } = await generateOTP({ otpType: 'verifySocialMob', mobile, email });
  return success
    ? {
        step: {
          name: 'socialMobileCode',
          customer: { ...person, firstName, lastName, email, mobile },
        },
      }
    : { error: error.message };
}

export async function confirmMobile(
  customer: SocialProfile & { mobile: string },
  otp: string,
): Promise<SignInResult> {
  return toSignUpResult(customer, await updateCustomerAction({ ...customer, otp }));
}

function toSignUpResult(
  customer: Omit<Registration, 'password'>,
  { data, success, error }: Awaited<ReturnType<typeof createNewCustomer>>,
): SignInResult {
  if (!success) {
    void Analytics_Events({ eventName: EVENT_NAME_SIGNUP_FAILED, params: { method: 'email' } });
    return { error: error.message };
  }
  const { country, language } = store.getState().auth;
  const params = {
    method: 'email',
    COUNTRY: country.toUpperCase(),
    EMAIL: customer.email,
    FIRSTNAME: customer.firstName,
    LASTNAME: customer.lastName,
    ISSOCIALLOGIN: 0,
    LANGUAGE: language.toUpperCase(),
    MOBILE: toInternationalNumber(customer.mobile, country),
    PLATFORM: device.os,
    SOCIALPLATFORM: 'NA',
  };
  return {
    token: data.token,
    reportSignIn: () => Analytics_Events({ eventName: EVENT_NAME_SIGNUP, params }),
  };
}

/** Returns undefined if the customer cancelled. */
export async function continueWith(authorisation: ReturnType<SignInWith>): Promise<SignInResult> {
  const identity = await (await authorisation)();
  if (!identity) return undefined;
  const { rawResponse, ...person } = identity;
  // Needed to revoke the access of the app if the account is deleted.
  if (rawResponse) LAST_APPLE_LOGIN.set(rawResponse).catch(logError);

  const { data, success, error } = await onSuccessSocialLogin(person);
  if (!success) return { error: error.message };
  if (data.token) return { token: data.token, reportSignIn: createLoginReport(person.provider) };
  if (data.screenType !== 'EnterSocialMobile') return undefined;
  return {
    step: {
      name: 'socialMobile',
      person: {
        firstName: data.firstName ?? '',
        lastName: data.lastName ?? '',
        email: data.email ?? '',
        provider: data.provider ?? person.provider,
        source: data.source ?? '',
        accessToken: data.accessToken ?? '',
      },
    },
  };
}
