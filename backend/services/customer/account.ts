/*
 * Resolves the queries and changes that concern a customer's own profile, password and mobile
 * number. Each resolver gets the customer from the request context through requireCustomer,
 * directly or in changeMobile, and modifies that object in place. Both ways of changing a mobile
 * number share changeMobile and differ in the purpose of the code they accept.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/customer';

import { text } from '../../data/text';
import type { RequestContext } from '../../http/requestContext';
import type { Resolvers, SchemaType } from '../../http/graphql';
import { customers, normalizeMobile, requireCustomer } from '../../shop/customers';
import { verifyCode } from '../../shop/customers/codes';
import { hashPassword, isPassword } from '../../shop/customers/passwords';
import { ApiError } from '../../shop/state';
import { profileOf } from './records';

type Input<Name extends keyof Types> = { input: SchemaType<Types, Name> };

export const account = {
  getCustomerData: (_: unknown, context: RequestContext) => profileOf(requireCustomer(context)),

  updateCustomerProfile({ input }: Input<'updateCustomerProfileInput'>, context: RequestContext) {
    const customer = requireCustomer(context);
    // Comes before the names are assigned, so an error while checking the code leaves the whole
    // profile as it was.
    if (input.mobile) changeMobile(context, 'update', input.mobile, input.otp);
    // Null or a missing name keeps the current one, but an empty string replaces it.
    customer.firstName = input.firstName ?? customer.firstName;
    customer.lastName = input.lastName ?? customer.lastName;
    return profileOf(customer);
  },

  updateMobileSocialAccount(
    { input }: Input<'updateMobileSocialAccountInput'>,
    context: RequestContext,
  ) {
    // Uses another purpose than updateCustomerProfile, so the code is checked against this kind of
    // request.
    changeMobile(context, 'updateSocialMobileNo', input.mobile ?? '', input.otp);
    return { status: true, message: mobileUpdated[context.language] };
  },

  changePassword({ input }: Input<'ChangePasswordInput'>, context: RequestContext) {
    const customer = requireCustomer(context);
    // Has to precede the assignment below, which overwrites the hash that the old password is
    // compared with.
    if (!isPassword(input.oldPassword ?? '', customer.passwordHash)) {
      throw new ApiError(wrongPassword);
    }
    customer.passwordHash = hashPassword(input.newPassword ?? '');
    return { message: 'Your password has been changed.' };
  },

  /** The app expects exactly this message after a successful deletion. */
  deleteCustomer(_: unknown, context: RequestContext) {
    // The ID comes from the context, so a request can't name another customer to delete.
    customers(context.shop).delete(requireCustomer(context)._id);
    return { message: 'success' };
  },
} satisfies Resolvers<Types>['Mutation'];

const wrongPassword = text(
  'Your current password isn’t correct.',
  'كلمة المرور الحالية غير صحيحة.',
);
const mobileUpdated = text('Your mobile number has been updated.', 'تم تحديث رقم جوالك.');

/**
 * A customer has one number per country, and this replaces just the one for the country of the
 * request. The code is checked for the number as it was entered; the normalized form is what gets
 * stored.
 */
function changeMobile(
  context: RequestContext,
  codePurpose: string,
  mobile: string,
  code?: string | null,
) {
  const customer = requireCustomer(context);
  verifyCode(context.shop, codePurpose, mobile, code ?? '');
  customer.mobiles[context.country] = normalizeMobile(mobile, context.country);
}
