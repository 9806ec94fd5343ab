import { normalizeEmail } from '#/core/format/input';
import type { introspection_types as Types } from '#/core/graphql/generated/customer';

import type { RequestContext } from '../../http/requestContext';
import type { Resolvers, SchemaType } from '../../http/graphql';
import {
  normalizeContact,
  customerOf,
  endSessions,
  findCustomer,
  secureUnverifiedAccount,
  openSession,
  register,
  requireCustomer,
  requireUniqueContact,
} from '../../shop/customers';
import type { NewCustomer } from '../../shop/customers';
import { verifyCode, sendCode } from '../../shop/customers/codes';
import { verifyIdToken } from '../../shop/customers/idTokens';
import { sendPasswordResetLink } from '../../shop/customers/passwordLinks';
import { checkPassword, requireStrong } from '../../shop/customers/passwords';
import { ApiError } from '../../shop/state';

type Input<Name extends keyof Types> = { input: SchemaType<Types, Name> };

/** Purposes for which the app can request a code. */
const purposes = ['register', 'verifySocialMob', 'updateSocialMobileNo', 'update'];

export const signIn = {
  /** Returns the next sign-in step, and sends the code if that step needs one. */
  getCustomerScreen(
    { emailOrMobile }: { emailOrMobile: string },
    { shop, country, language }: RequestContext,
  ) {
    const contact = normalizeContact(emailOrMobile, country);
    const customer = findCustomer(shop, contact);
    if (!customer) return { email: '', mobile: '', screenType: 'RegisterScreen' };

    const { email, passwordHash } = customer;
    if (contact === email && passwordHash) {
      return { email, mobile: '', screenType: 'PasswordLoginScreen' };
    }
    sendCode(shop, 'signIn', contact, language);
    return { email, mobile: emailOrMobile, screenType: 'MobileOtpLoginScreen' };
  },

  signInAuth({ input }: Input<'LoginCustomerInput'>, { shop, country }: RequestContext) {
    const contact = normalizeContact(input.username ?? '', country);
    const customer = findCustomer(shop, contact);
    checkPassword(shop, customer?._id ?? contact, input.password ?? '', customer?.passwordHash);
    return { token: customer && openSession(shop, customer) };
  },

  verifyOtp({ input }: Input<'verifyOtpInput'>, { shop, country }: RequestContext) {
    const contact = normalizeContact(input.mobile ?? '', country);
    verifyCode(shop, 'signIn', contact, input.otp ?? '');
    const customer = findCustomer(shop, contact);
    return { token: customer && openSession(shop, customer) };
  },

  generateOtp({ input }: Input<'OtpInput'>, context: RequestContext) {
    const { otpType, email } = input;
    const purpose = purposes.find((each) => each === otpType);
    if (!purpose) throw new ApiError('Unknown code type.');
    const contact = normalizeContact(input.mobile ?? '', context.country);
    requireUniqueContact(context.shop, contact, customerOf(context));
    if (purpose === 'register' && email) {
      requireUniqueContact(context.shop, normalizeContact(email, context.country));
    }
    const { expiresAt } = sendCode(context.shop, purpose, contact, context.language);
    return { mobile: input.mobile, expiry: expiresAt.toISOString() };
  },

  /** The first sign-in with a social account also requires a mobile number. */
  getSocialAuthV2({ input }: Input<'SocialLoginInput'>, { shop }: RequestContext) {
    const identity = verifyIdToken(shop, input.token ?? '');
    const customer = findCustomer(shop, identity.email);
    if (customer) secureUnverifiedAccount(shop, customer, identity.provider);
    return {
      ...identity,
      firstName: identity.firstName || input.firstName,
      lastName: identity.lastName || input.lastName,
      source: input.source,
      accessToken: input.token,
      screenType: customer ? '' : 'EnterSocialMobile',
      token: customer ? openSession(shop, customer) : '',
    };
  },

  verifyAndregisterSocialAccountV2(
    { input }: Input<'registerSocialAccountWebInput'>,
    context: RequestContext,
  ) {
    const { email, provider } = verifyIdToken(context.shop, input.accessToken ?? '');
    return registerCustomer(context, 'verifySocialMob', input, { email, provider });
  },

  /** Exchanges a token of an earlier app version for a new one. */
  getOldCustomerAuth({ input }: Input<'AuthCustomerDataInput'>, { shop }: RequestContext) {
    const customer = requireCustomer({ shop, bearer: input.token ?? '' });
    endSessions(shop, customer);
    return { token: openSession(shop, customer) };
  },

  forgotPassword({ input }: Input<'ForgotPasswordInput'>, { shop, language }: RequestContext) {
    const customer = findCustomer(shop, normalizeEmail(input.email ?? ''));
    const page = `${shop.address}/web/reset-password?language=${language}`;
    if (customer) sendPasswordResetLink(shop, customer, page, language);
    return { message: 'success' };
  },
} satisfies Resolvers<Types>['Mutation'];

export function createCustomer({ input }: Input<'CreateCustomerInput'>, context: RequestContext) {
  const { email, password } = input;
  requireStrong(password ?? '');
  return registerCustomer(context, 'register', input, {
    email: email ?? '',
    password: password ?? '',
  });
}

type RegistrationForm = Pick<
  SchemaType<Types, 'CreateCustomerInput'>,
  'firstName' | 'lastName' | 'mobile' | 'otp'
>;
type Credentials = Pick<NewCustomer, 'email' | 'password' | 'provider'>;

/** Checks the code last, because a valid code can only be used once. */
function registerCustomer(
  context: RequestContext,
  purpose: string,
  { firstName, lastName, mobile, otp }: RegistrationForm,
  credentials: Credentials,
) {
  const { shop, country, request } = context;
  const contact = normalizeContact(mobile ?? '', country);
  requireUniqueContact(shop, normalizeContact(credentials.email, country));
  requireUniqueContact(shop, contact);
  verifyCode(shop, purpose, contact, otp ?? '');
  const customer = register(shop, {
    ...credentials,
    firstName: firstName ?? '',
    lastName: lastName ?? '',
    mobile: mobile ?? '',
    country,
    referralCode: request.headers.get('referralCode') || undefined,
  });
  return { token: openSession(shop, customer) };
}
