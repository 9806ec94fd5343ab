import type { introspection_types as Types } from '#/core/graphql/generated/customer';

import { text } from '../../data/text';
import type { Call } from '../../frame/call';
import type { Resolvers, Wire } from '../../frame/graphql';
import { deleteCarts } from '../../shop/cart';
import { couponsIn } from '../../shop/cart/coupons';
import {
  contactOf,
  deleteCustomer,
  endSessions,
  newId,
  plainMobile,
  requireCustomer,
  requireFree,
} from '../../shop/customers';
import { redeemCode } from '../../shop/customers/codes';
import { checkPassword, hashPassword, requireStrong } from '../../shop/customers/passwords';
import { DAY } from '../../shop/days';
import { Refusal } from '../../shop/state';
import type { Address, Card, Customer, Text } from '../../shop/types';
import { cardsOf, profileOf, readAddress } from './records';

type Input<Name extends keyof Types> = { input: Wire<Types, Name> };

/** What signed-in customers read and change of their own account. */
export const account = {
  getCustomerData: (_: unknown, call: Call) => profileOf(requireCustomer(call)),

  updateCustomerProfile({ input }: Input<'updateCustomerProfileInput'>, call: Call) {
    const customer = requireCustomer(call);
    if (input.mobile) changeMobile(call, customer, 'update', input.mobile, input.otp);
    customer.firstName = input.firstName?.trim() || customer.firstName;
    customer.lastName = input.lastName?.trim() || customer.lastName;
    return profileOf(touched(call, customer));
  },

  updateMobileSocialAccount({ input }: Input<'updateMobileSocialAccountInput'>, call: Call) {
    const customer = requireCustomer(call);
    changeMobile(call, customer, 'updateSocialMobileNo', input.mobile ?? '', input.otp);
    touched(call, customer);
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

  createAddress({ input }: Input<'CustomerAddressInput'>, call: Call) {
    const customer = requireCustomer(call);
    const address = { ...readAddress(input.addressData ?? {}), _id: newId() } as Address;
    customer.addresses.push(address);
    keepOneDefault(customer, address);
    return profileOf(touched(call, customer));
  },

  updateAddress({ input }: Input<'CustomerAddressInput'>, call: Call) {
    const customer = requireCustomer(call);
    const known = findAddress(customer, input._id);
    const { _id, isVerifiedAddress } = known;
    // The app sends the whole address: fields that it leaves out are gone.
    const address = { ...readAddress(input.addressData ?? {}), _id, isVerifiedAddress } as Address;
    customer.addresses = customer.addresses.map((each) => (each === known ? address : each));
    address.isDefault ||= known.isDefault;
    keepOneDefault(customer, address);
    return profileOf(touched(call, customer));
  },

  deleteAddressData({ input }: Input<'getAddressInput'>, call: Call) {
    const customer = requireCustomer(call);
    const address = findAddress(customer, input._id);
    if (address.isDefault)
      throw new Refusal(
        text('The default address cannot be deleted.', 'لا يمكن حذف العنوان الافتراضي.'),
      );
    customer.addresses = customer.addresses.filter((each) => each !== address);
    touched(call, customer);
    return { message: 'The address has been deleted.' };
  },

  setDefaultAddress({ input }: Input<'getAddressUpdateInput'>, call: Call) {
    const customer = requireCustomer(call);
    const address = findAddress(customer, input._id);
    address.isDefault = true;
    keepOneDefault(customer, address);
    touched(call, customer);
    return { message: 'The default address has been changed.' };
  },

  getCustomerCards: (_: unknown, call: Call) => cardsOf(requireCustomer(call), call.country),

  updateCustomerCards({ input }: Input<'CustomerCardInfoInput'>, call: Call) {
    const customer = requireCustomer(call);
    const { cardToken, cardNo, cardHolderName, cardExpiry } = input;
    if (!cardToken || !cardNo)
      throw new Refusal(text('This card cannot be saved.', 'لا يمكن حفظ هذه البطاقة.'));
    const card: Card = {
      _id: newId(),
      country: call.country,
      holder: cardHolderName ?? '',
      maskedNumber: cardNo.replace(/^(\d{6}).*(\d{4})$/, '$1******$2'),
      expiry: cardExpiry ?? '',
      token: cardToken,
    };
    customer.cards = [card, ...customer.cards.filter(({ token }) => token !== cardToken)];
    return cardsOf(customer, call.country);
  },

  deleteCustomerCards({ input }: Input<'deleteCustomerCardInput'>, call: Call) {
    const customer = requireCustomer(call);
    const left = customer.cards.filter(({ _id }) => _id !== input.cardId);
    const success = left.length < customer.cards.length;
    customer.cards = left;
    return { success, message: success ? 'The card has been deleted.' : 'There is no such card.' };
  },

  getAvailableCoupons(_: unknown, call: Call) {
    requireCustomer(call);
    const expiryDate = new Date(call.shop.now().getTime() + 30 * DAY);
    return {
      couponsList: couponsIn(call.country)
        .filter(({ code }) => code)
        .map(({ code, title, description, terms }) => ({
          title: title[call.language],
          description: description[call.language],
          expiryDate: expiryDate.toISOString().slice(0, 10),
          couponCode: code,
          howToUse: terms.length ? stepsIn(call.language) : [],
          termsAndConditions: terms.map((term) => term[call.language]),
        })),
    };
  },
} satisfies Resolvers<Types>['Mutation'];

const stepsIn = (language: keyof Text) =>
  howToUse.map((step, place) => ({ step: `${place + 1}`, description: step[language] }));

const howToUse: Text[] = [
  { en: 'Copy the code.', ar: 'انسخ الرمز.' },
  { en: 'Put what you like into your cart.', ar: 'أضف ما يعجبك إلى سلتك.' },
  {
    en: 'Paste the code into the coupon box of the cart and press Confirm.',
    ar: 'الصق الرمز في خانة القسيمة في السلة ثم اضغط على تأكيد.',
  },
];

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

function findAddress({ addresses }: Customer, id?: string | null): Address {
  const address = addresses.find(({ _id }) => _id === id);
  if (!address) throw new Refusal(text('This address does not exist.', 'هذا العنوان غير موجود.'));
  return address;
}

/** A changed address is the default if it says so. Else the default stays, or is the first there is. */
function keepOneDefault({ addresses }: Customer, changed: Address) {
  const chosen = changed.isDefault
    ? changed
    : (addresses.find(({ isDefault }) => isDefault) ?? addresses[0]);
  for (const address of addresses) address.isDefault = address === chosen;
}

function touched({ shop }: Call, customer: Customer): Customer {
  customer.updatedAt = shop.now().toISOString();
  return customer;
}
