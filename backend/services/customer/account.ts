import type { introspection_types as Types } from '#/core/graphql/generated/customer';

import { text } from '../../data/text';
import type { RequestContext } from '../../http/requestContext';
import type { Resolvers, SchemaType } from '../../http/graphql';
import { deleteOpenCart } from '../../shop/cart';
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

export const account = {
  getCustomerData: (_: unknown, context: RequestContext) => profileOf(requireCustomer(context)),

  updateCustomerProfile({ input }: Input<'updateCustomerProfileInput'>, context: RequestContext) {
    const customer = requireCustomer(context);
    if (input.mobile) changeMobile(context, customer, 'update', input.mobile, input.otp);
    customer.firstName = input.firstName?.trim() || customer.firstName;
    customer.lastName = input.lastName?.trim() || customer.lastName;
    return profileOf(touch(context.shop, customer));
  },

  updateMobileSocialAccount(
    { input }: Input<'updateMobileSocialAccountInput'>,
    context: RequestContext,
  ) {
    const customer = requireCustomer(context);
    changeMobile(context, customer, 'updateSocialMobileNo', input.mobile ?? '', input.otp);
    touch(context.shop, customer);
    return { status: true, message: mobileUpdated[context.language] };
  },

  changePassword({ input }: Input<'ChangePasswordInput'>, context: RequestContext) {
    const customer = requireCustomer(context);
    const { oldPassword, newPassword } = input;
    const { _id, passwordHash } = customer;
    checkPassword(context.shop, _id, oldPassword ?? '', passwordHash, wrongPassword);
    requireStrong(newPassword ?? '');
    customer.passwordHash = hashPassword(newPassword ?? '');
    endSessions(context.shop, customer, context.bearer);
    return { message: 'Your password has been changed.' };
  },

  /** The app expects exactly this message after a successful deletion. */
  deleteCustomer(_: unknown, context: RequestContext) {
    const customer = requireCustomer(context);
    deleteOpenCart(context.shop, customer._id);
    deleteCustomer(context.shop, customer);
    return { message: 'success' };
  },
} satisfies Resolvers<Types>['Mutation'];

const wrongPassword = text(
  'Your current password isn’t correct.',
  'كلمة المرور الحالية غير صحيحة.',
);
const mobileUpdated = text('Your mobile number has been updated.', 'تم تحديث رقم جوالك.');

function changeMobile(
  { shop, country }: RequestContext,
  customer: Customer,
  purpose: string,
  mobile: string,
  code?: string | null,
) {
  const contact = normalizeContact(mobile, country);
  requireUniqueContact(shop, contact, customer);
  verifyCode(shop, purpose, contact, code ?? '');
  customer.mobiles[country] = normalizeMobile(mobile, country);
}
