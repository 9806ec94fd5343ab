/*
 * Signs customers in and registers them, with one-time codes, passwords or an outside account.
 * Codes are filed under a purpose and a recipient: sign-in codes carry the customer's id in the
 * purpose, while the others use a name from a fixed list. Sending and redeeming must therefore
 * build the same purpose and the same form of the number, which is why input is trimmed or passed
 * through plainMobile on both sides. The checks that can refuse a registration run before its code
 * is redeemed, and a session is opened last.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/customer';

import type { Call } from '../frame/call';
import type { Resolvers, Wire } from '../frame/graphql';
import { redeemCode, sendCode } from '../shop/codes';
import {
  customerOf,
  endSessions,
  findCustomer,
  openSession,
  plainMobile,
  register,
  requireCustomer,
  requireFree,
} from '../shop/customers';
import { readIdentity } from '../shop/identities';
import { checkPassword, requireStrong } from '../shop/passwords';
import { sendPasswordLink } from '../shop/passwordLinks';
import { Refusal } from '../shop/state';

type Input<Name extends keyof Types> = { input: Wire<Types, Name> };

/** What a code is for, by the name that the app gives it. */
const purposes = ['register', 'verifySocialMob', 'updateSocialMobileNo', 'update'];

export const signIn = {
  /** Tells which step follows. A customer who signs in by code has it sent at once. */
  getCustomerScreen({ emailOrMobile }: { emailOrMobile: string }, { shop }: Call) {
    // verifyOtp trims in the same way, so a stray space in either call doesn't separate the code
    // from its recipient.
    const typed = emailOrMobile.trim();
    const customer = findCustomer(shop, typed);
    if (!customer) return { email: '', mobile: '', screenType: 'RegisterScreen' };

    const { email, passwordHash } = customer;
    if (typed.includes('@') && passwordHash) {
      return { email, mobile: '', screenType: 'PasswordLoginScreen' };
    }
    // With the id in the purpose, a code works only for the customer it was sent for. An email
    // without a password also ends up here and receives a code.
    sendCode(shop, `signIn ${customer._id}`, typed);
    return { email, mobile: typed, screenType: 'MobileOtpLoginScreen' };
  },

  signInAuth({ input }: Input<'LoginCustomerInput'>, { shop }: Call) {
    const username = input.username ?? '';
    const customer = findCustomer(shop, username);
    // Runs for unknown usernames too, with the typed name in place of an id and no password hash.
    // The session below is opened only once this returns.
    checkPassword(shop, customer?._id ?? username, input.password ?? '', customer?.passwordHash);
    return { token: customer && openSession(shop, customer) };
  },

  verifyOtp({ input }: Input<'verifyOtpInput'>, { shop }: Call) {
    const typed = input.mobile?.trim() ?? '';
    const customer = findCustomer(shop, typed);
    // If nobody is found, the purpose becomes "signIn undefined". getCustomerScreen returns before
    // sending a code in that case, so there is none to redeem under it.
    redeemCode(shop, `signIn ${customer?._id}`, typed, input.otp ?? '');
    return { token: customer && openSession(shop, customer) };
  },

  generateOtp({ input }: Input<'OtpInput'>, call: Call) {
    const { otpType, email } = input;
    const mobile = plainMobile(input.mobile ?? '');
    // An unusable number comes back empty and is refused. Limiting the purpose to the list also
    // keeps this method from issuing sign-in codes, whose purposes contain a customer id.
    if (!mobile || !purposes.includes(otpType ?? '')) {
      throw new Refusal('Please enter a valid mobile number.');
    }
    // Has to precede sendCode, so that a refused number is sent nothing. The email is checked only
    // when registering.
    requireFree(call.shop, mobile, customerOf(call));
    if (otpType === 'register' && email) requireFree(call.shop, email);
    // The purpose is the bare otpType, which is what the registration methods redeem: "register"
    // or "verifySocialMob".
    const { expiresAt } = sendCode(call.shop, `${otpType}`, mobile);
    return { mobile: input.mobile, expiry: expiresAt.toISOString() };
  },

  /** The first time, an outside account still needs a mobile number. */
  getSocialAuthV2({ input }: Input<'SocialLoginInput'>, { shop }: Call) {
    const identity = readIdentity(shop, input.token ?? '');
    const customer = findCustomer(shop, identity.email);
    // Fields after the spread win over the identity. An empty name there falls back to the app's
    // input, and an empty session token goes together with the EnterSocialMobile screen.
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
    { shop, country }: Call,
  ) {
    const { email, provider } = readIdentity(shop, input.accessToken ?? '');
    const mobile = plainMobile(input.mobile ?? '');
    // Both checks stand before redeemCode, so a refusal leaves the code unspent and the customer
    // can try again.
    requireFree(shop, email);
    requireFree(shop, mobile);
    redeemCode(shop, 'verifySocialMob', mobile, input.otp ?? '');
    const { firstName, lastName } = input;
    const names = { firstName: firstName ?? '', lastName: lastName ?? '' };
    const customer = register(shop, { ...names, email, mobile, country, provider });
    return { token: openSession(shop, customer) };
  },

  /** Exchanges a token of an earlier app for a new one. */
  getOldCustomerAuth({ input }: Input<'AuthCustomerDataInput'>, { shop }: Call) {
    const customer = requireCustomer({ shop, bearer: input.token ?? '' });
    // The order matters: the old token must be accepted before sessions are ended, and the new
    // session is opened afterwards so that it isn't ended with the rest.
    endSessions(shop, customer);
    return { token: openSession(shop, customer) };
  },

  forgotPassword({ input }: Input<'ForgotPasswordInput'>, { shop, origin }: Call) {
    const customer = findCustomer(shop, input.email ?? '');
    // The link is built on the origin of the call, so it leads back to the site the customer came
    // from. The reply is the same for an unknown email.
    if (customer) sendPasswordLink(shop, customer, `${origin}/web/reset-password`);
    return { message: 'success' };
  },
} satisfies Resolvers<Types>['Mutation'];

export function createCustomer(
  { input }: Input<'CreateCustomerInput'>,
  { shop, country }: Call,
): Wire<Types, 'Token'> {
  const { firstName, lastName, email, password } = input;
  const mobile = plainMobile(input.mobile ?? '');
  // A weak password, a taken email and a taken number are all refused before the code is redeemed.
  // The customer can correct the form and send the same code again.
  requireStrong(password ?? '');
  requireFree(shop, email ?? '');
  requireFree(shop, mobile);
  redeemCode(shop, 'register', mobile, input.otp ?? '');
  const customer = register(shop, {
    firstName: firstName ?? '',
    lastName: lastName ?? '',
    email: email ?? '',
    mobile,
    country,
    password: password ?? '',
  });
  // A new customer is signed in at once and needs no separate sign-in call.
  return { token: openSession(shop, customer) };
}
