/*
 * Manages the address book of the current customer. Input passes through toAddress, which converts
 * it to the stored form, and findAddress turns an ID into the stored object. makeDefault then
 * compares by identity, so it needs the very object that's in the customer's list, not a copy.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/customer';

import { text } from '../../data/text';
import type { RequestContext } from '../../http/requestContext';
import type { Resolvers, SchemaType } from '../../http/graphql';
import { newId, requireCustomer } from '../../shop/customers';
import { ApiError } from '../../shop/state';
import type { Address, Customer } from '../../shop/types';
import { profileOf } from './records';

type Input<Name extends keyof Types> = { input: SchemaType<Types, Name> };

export const addresses = {
  createAddress({ input }: Input<'CustomerAddressInput'>, context: RequestContext) {
    const customer = requireCustomer(context);
    const address = toAddress(newId(), input);
    customer.addresses.push(address);
    // Runs after the address was added, so the loop in makeDefault reaches it and clears the flag
    // of the previous default.
    if (address.isDefault) makeDefault(customer, address);
    return profileOf(customer);
  },

  /** The app sends the complete address. */
  updateAddress({ input }: Input<'CustomerAddressInput'>, context: RequestContext) {
    const customer = requireCustomer(context);
    const previous = findAddress(customer, input._id);
    // Keeps the ID but takes everything else from the input, so a field that isn't sent is lost.
    const address = toAddress(previous._id, input);
    // Replaces the address in its place, which preserves the order of the list.
    customer.addresses = customer.addresses.map((each) => (each === previous ? address : each));
    // Has to follow the replacement: before it, the new object isn't in the list, and makeDefault
    // would leave no default at all.
    if (address.isDefault) makeDefault(customer, address);
    return profileOf(customer);
  },

  deleteAddressData({ input }: Input<'getAddressInput'>, context: RequestContext) {
    const customer = requireCustomer(context);
    const address = findAddress(customer, input._id);
    // Another address has to become the default first, so deleting can't leave the remaining
    // addresses without one.
    if (address.isDefault)
      throw new ApiError(
        text('You can’t delete your default address.', 'لا يمكن حذف العنوان الافتراضي.'),
      );
    customer.addresses = customer.addresses.filter((each) => each !== address);
    return { message: 'The address has been deleted.' };
  },

  setDefaultAddress({ input }: Input<'getAddressUpdateInput'>, context: RequestContext) {
    const customer = requireCustomer(context);
    // The address is looked up before any flag changes, so an unknown ID leaves the current
    // default alone.
    makeDefault(customer, findAddress(customer, input._id));
    return { message: 'The default address has been changed.' };
  },
} satisfies Resolvers<Types>['Mutation'];

/**
 * Renames two fields of the app to those of the shop and copies the rest. The ID comes last, so it
 * wins over an ID within the data.
 */
function toAddress(_id: string, { addressData }: SchemaType<Types, 'CustomerAddressInput'>) {
  const { trnNo, companyInfoForBilling, ...data } = addressData ?? {};
  return { ...data, taxNumber: trnNo, billCompany: companyInfoForBilling, _id } as Address;
}

/**
 * Throws instead of returning undefined, so callers can use the result without a check.
 */
function findAddress({ addresses }: Customer, id?: string | null): Address {
  const address = addresses.find(({ _id }) => _id === id);
  if (!address)
    throw new ApiError(text('We couldn’t find this address.', 'هذا العنوان غير موجود.'));
  return address;
}

/**
 * Sets every flag, not just the new one: choosing the second of three addresses gives false, true,
 * false.
 */
function makeDefault({ addresses }: Customer, address: Address) {
  for (const each of addresses) each.isDefault = each === address;
}
