import type { introspection_types as Types } from '#/core/graphql/generated/customer';

import { text } from '../../data/text';
import type { Call } from '../../frame/call';
import type { Resolvers, Wire } from '../../frame/graphql';
import { deleteCarts } from '../../shop/cart';
import {
  contactOf,
  deleteCustomer,
  endSessions,
  plainMobile,
  requireCustomer,
  requireFree,
  touch,
} from '../../shop/customers';
import { redeemCode } from '../../shop/customers/codes';
import { checkPassword, hashPassword, requireStrong } from '../../shop/customers/passwords';
import type { Customer } from '../../shop/types';
import { profileOf } from './records';

type Input<Name extends keyof Types> = { input: Wire<Types, Name> };

/** What signed-in customers read and change about themselves. */
export const account = {
  getCustomerData: (_: unknown, call: Call) => profileOf(requireCustomer(call)),

  updateCustomerProfile({ input }: Input<'updateCustomerProfileInput'>, call: Call) {
    const customer = requireCustomer(call);
    if (input.mobile) changeMobile(call, customer, 'update', input.mobile, input.otp);
    customer.firstName = input.firstName?.trim() || customer.firstName;
    customer.lastName = input.lastName?.trim() || customer.lastName;
    return profileOf(touch(call.shop, customer));
  },

  updateMobileSocialAccount({ input }: Input<'updateMobileSocialAccountInput'>, call: Call) {
    const customer = requireCustomer(call);
    changeMobile(call, customer, 'updateSocialMobileNo', input.mobile ?? '', input.otp);
    touch(call.shop, customer);
    return { status: true, message: mobileIsNew[call.language] };
  },

  changePassword({ input }: Input<'ChangePasswordInput'>, call: Call) {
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
  deleteCustomer(_: unknown, call: Call) {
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
  { shop, country }: Call,
  customer: Customer,
  purpose: string,
  typed: string,
  code?: string | null,
) {
  const contact = contactOf(typed, country);
  requireFree(shop, contact, customer);
  redeemCode(shop, purpose, contact, code ?? '');
  customer.mobiles[country] = plainMobile(typed);
}
