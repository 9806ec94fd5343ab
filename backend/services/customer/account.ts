import type { introspection_types as Types } from '#/core/graphql/generated/customer';

import { text } from '../../data/text';
import type { RequestContext } from '../../http/requestContext';
import type { Resolvers, SchemaType } from '../../http/graphql';
import { deleteCarts } from '../../shop/cart';
import {
  normalizeContact,
  deleteCustomer,
  endSessions,
  normalizeMobile,
  requireCustomer,
  requireUniqueContact,
  touch,
} from '../../shop/customers';
import { verifyCode } from '../../shop/customers/codes';
import { checkPassword, hashPassword, requireStrong } from '../../shop/customers/passwords';
import type { Customer } from '../../shop/types';
import { profileOf } from './records';

type Input<Name extends keyof Types> = { input: SchemaType<Types, Name> };

/** What signed-in customers read and change about themselves. */
export const account = {
  getCustomerData: (_: unknown, call: RequestContext) => profileOf(requireCustomer(call)),

  updateCustomerProfile({ input }: Input<'updateCustomerProfileInput'>, call: RequestContext) {
    const customer = requireCustomer(call);
    if (input.mobile) changeMobile(call, customer, 'update', input.mobile, input.otp);
    customer.firstName = input.firstName?.trim() || customer.firstName;
    customer.lastName = input.lastName?.trim() || customer.lastName;
    return profileOf(touch(call.shop, customer));
  },

  updateMobileSocialAccount(
    { input }: Input<'updateMobileSocialAccountInput'>,
    call: RequestContext,
  ) {
    const customer = requireCustomer(call);
    changeMobile(call, customer, 'updateSocialMobileNo', input.mobile ?? '', input.otp);
    touch(call.shop, customer);
    return { status: true, message: mobileIsNew[call.language] };
  },

  changePassword({ input }: Input<'ChangePasswordInput'>, call: RequestContext) {
    const customer = requireCustomer(call);
    const { oldPassword, newPassword } = input;
    const { _id, passwordHash } = customer;
    checkPassword(call.shop, _id, oldPassword ?? '', passwordHash, wrongPassword);
    requireStrong(newPassword ?? '');
    customer.passwordHash = hashPassword(newPassword ?? '');
    endSessions(call.shop, customer, call.bearer);
    return { message: 'Your password has been changed.' };
  },

  /** The app takes the account for deleted only on exactly this message. */
  deleteCustomer(_: unknown, call: RequestContext) {
    const customer = requireCustomer(call);
    deleteCarts(call.shop, customer._id);
    deleteCustomer(call.shop, customer);
    return { message: 'success' };
  },
} satisfies Resolvers<Types>['Mutation'];

const wrongPassword = text(
  'Your current password is not correct.',
  'كلمة المرور الحالية غير صحيحة.',
);
const mobileIsNew = text('Your mobile number has been updated.', 'تم تحديث رقم جوالك.');

function changeMobile(
  { shop, country }: RequestContext,
  customer: Customer,
  purpose: string,
  typed: string,
  code?: string | null,
) {
  const contact = normalizeContact(typed, country);
  requireUniqueContact(shop, contact, customer);
  verifyCode(shop, purpose, contact, code ?? '');
  customer.mobiles[country] = normalizeMobile(typed);
}
