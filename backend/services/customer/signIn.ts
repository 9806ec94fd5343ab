/*
 * Holds the resolvers that bring a customer from an email or mobile number to a session token.
 * getCustomerScreen picks the step, then signInAuth or verifyOtp completes it; new customers go
 * through generateOtp and then one of the two registrations. A code is stored under a purpose and
 * a recipient, so the call that sends it and the call that checks it must agree on both. Sessions
 * are opened only after a password, code or token has been checked.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/customer';

import { text } from '../../data/text';
import type { RequestContext } from '../../http/requestContext';
import type { Resolvers, SchemaType } from '../../http/graphql';
import {
  customerOf,
  findCustomer,
  openSession,
  register,
  requireCustomer,
  requireUnused,
} from '../../shop/customers';
import { verifyCode, sendCode } from '../../shop/customers/codes';
import { verifyIdToken } from '../../shop/customers/idTokens';
import { isPassword, sendPasswordResetLink } from '../../shop/customers/passwords';
import { ApiError } from '../../shop/state';

type Input<Name extends keyof Types> = { input: SchemaType<Types, Name> };

export const signIn = {
  /** Returns the next sign-in step, and sends a code to customers without a password. */
  getCustomerScreen(
    { emailOrMobile }: { emailOrMobile: string },
    { shop, country, language }: RequestContext,
  ) {
    const customer = findCustomer(shop, emailOrMobile, country);
    if (!customer) return { email: '', mobile: '', screenType: 'RegisterScreen' };
    const { email, passwordHash } = customer;
    // The password screen needs both an email and a stored password. A mobile number leads to a
    // code even if the customer has a password, and so does an email without one.
    if (emailOrMobile.includes('@') && passwordHash) {
      return { email, mobile: '', screenType: 'PasswordLoginScreen' };
    }
    // The code belongs to exactly what was typed. verifyOtp gets that value back in its mobile
    // field, even when it is an email address.
    sendCode(shop, 'signIn', emailOrMobile, language);
    return { email, mobile: emailOrMobile, screenType: 'MobileOtpLoginScreen' };
  },

  signInAuth({ input }: Input<'LoginCustomerInput'>, { shop, country }: RequestContext) {
    const customer = findCustomer(shop, input.username ?? '', country);
    // An unknown customer and a wrong password share one message, so the answer doesn't tell which
    // of them was at fault.
    if (!customer || !isPassword(input.password ?? '', customer.passwordHash)) {
      throw new ApiError(signInFailed);
    }
    return { token: openSession(shop, customer) };
  },

  verifyOtp({ input }: Input<'verifyOtpInput'>, { shop, country }: RequestContext) {
    const mobile = input.mobile ?? '';
    // A wrong code throws here, before a customer is looked up or a session opened.
    verifyCode(shop, 'signIn', mobile, input.otp ?? '');
    const customer = findCustomer(shop, mobile, country);
    return { token: customer && openSession(shop, customer) };
  },

  /** For new customers and new mobile numbers. */
  generateOtp({ input }: Input<'OtpInput'>, context: RequestContext) {
    const { shop, country, language } = context;
    const { otpType, email, mobile } = input;
    const self = customerOf(context);
    if (email) requireUnused(shop, email, country, self);
    // Both checks come before sendCode, so a number or email that is already taken gets an error
    // and no message goes out.
    requireUnused(shop, mobile ?? '', country, self);
    // The app's otpType is used as the code's purpose. Registration later checks for "register" or
    // "verifySocialMob", so a code requested for one doesn't work for the other.
    sendCode(shop, otpType ?? '', mobile ?? '', language);
    return { mobile };
  },

  /** The first sign-in with a social account also requires a mobile number. */
  getSocialAuthV2({ input }: Input<'SocialLoginInput'>, { shop }: RequestContext) {
    const identity = verifyIdToken(shop, input.token ?? '');
    const customer = findCustomer(shop, identity.email);
    // The identity is spread first so that the fields below can override it. The names use || and
    // not ??, because an empty name in the token should also fall back to the one the app sent.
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
    // The email and provider come from the verified token and not from the input, so the new
    // account belongs to whoever the token was issued to.
    const { email, provider } = verifyIdToken(context.shop, input.accessToken ?? '');
    return registerCustomer(context, 'verifySocialMob', input, { email, provider });
  },

  /** Exchanges a token of an earlier app version for a new one. */
  getOldCustomerAuth({ input }: Input<'AuthCustomerDataInput'>, { shop }: RequestContext) {
    // Passes the old token as the bearer of a minimal context, so it is checked the way a
    // signed-in request would be before a new session is opened.
    return { token: openSession(shop, requireCustomer({ shop, bearer: input.token ?? '' })) };
  },

  forgotPassword({ input }: Input<'ForgotPasswordInput'>, { shop, language }: RequestContext) {
    const customer = findCustomer(shop, input.email ?? '');
    // The answer is the same whether or not the email is known; only the sending of the link
    // differs.
    if (customer) sendPasswordResetLink(shop, customer, language);
    return { message: 'success' };
  },
} satisfies Resolvers<Types>['Mutation'];

const signInFailed = text(
  'Incorrect email, mobile number or password.',
  'البريد الإلكتروني أو رقم الجوال أو كلمة المرور غير صحيحة.',
);

/**
 * Kept outside signIn because the app sends it as a query, so the service lists it under Query.
 */
export function createCustomer({ input }: Input<'CreateCustomerInput'>, context: RequestContext) {
  const { email, password } = input;
  return registerCustomer(context, 'register', input, {
    email: email ?? '',
    password: password ?? '',
  });
}

function registerCustomer(
  { shop, country }: RequestContext,
  codePurpose: string,
  {
    firstName,
    lastName,
    mobile,
    otp,
  }: Pick<SchemaType<Types, 'CreateCustomerInput'>, 'firstName' | 'lastName' | 'mobile' | 'otp'>,
  credentials: Pick<Parameters<typeof register>[1], 'email' | 'password' | 'provider'>,
) {
  // Must stay ahead of register: a wrong code throws, and no customer is created. The two callers
  // differ only in the code's purpose and in whether they pass a password or a provider.
  verifyCode(shop, codePurpose, mobile ?? '', otp ?? '');
  const customer = register(shop, {
    ...credentials,
    firstName: firstName ?? '',
    lastName: lastName ?? '',
    mobile: mobile ?? '',
    country,
  });
  return { token: openSession(shop, customer) };
}
