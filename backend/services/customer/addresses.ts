import type { introspection_types as Types } from '#/core/graphql/generated/customer';

import { text } from '../../data/text';
import type { RequestContext } from '../../http/requestContext';
import type { Resolvers, SchemaType } from '../../http/graphql';
import { newId, requireCustomer, touch } from '../../shop/customers';
import { ApiError } from '../../shop/state';
import type { Address, Customer } from '../../shop/types';
import { profileOf, readAddress } from './records';

type Input<Name extends keyof Types> = { input: SchemaType<Types, Name> };

export const addresses = {
  createAddress({ input }: Input<'CustomerAddressInput'>, context: RequestContext) {
    const customer = requireCustomer(context);
    const address = {
      ...readAddress(input.addressData ?? {}, context.country),
      _id: newId(),
    } as Address;
    customer.addresses.push(address);
    ensureSingleDefault(customer, address);
    return profileOf(touch(context.shop, customer));
  },

  updateAddress({ input }: Input<'CustomerAddressInput'>, context: RequestContext) {
    const customer = requireCustomer(context);
    const previous = findAddress(customer, input._id);
    const { _id } = previous;
    // The app sends the complete address, so missing fields are removed.
    const address = { ...readAddress(input.addressData ?? {}, context.country), _id } as Address;
    const isSameLocation =
      address.address1 === previous.address1 && address.flatNo === previous.flatNo;
    address.isVerifiedAddress = previous.isVerifiedAddress && isSameLocation;
    customer.addresses = customer.addresses.map((each) => (each === previous ? address : each));
    address.isDefault ||= previous.isDefault;
    ensureSingleDefault(customer, address);
    return profileOf(touch(context.shop, customer));
  },

  deleteAddressData({ input }: Input<'getAddressInput'>, context: RequestContext) {
    const customer = requireCustomer(context);
    const address = findAddress(customer, input._id);
    if (address.isDefault)
      throw new ApiError(
        text('You can’t delete your default address.', 'لا يمكن حذف العنوان الافتراضي.'),
      );
    customer.addresses = customer.addresses.filter((each) => each !== address);
    touch(context.shop, customer);
    return { message: 'The address has been deleted.' };
  },

  setDefaultAddress({ input }: Input<'getAddressUpdateInput'>, context: RequestContext) {
    const customer = requireCustomer(context);
    const address = findAddress(customer, input._id);
    address.isDefault = true;
    ensureSingleDefault(customer, address);
    touch(context.shop, customer);
    return { message: 'The default address has been changed.' };
  },
} satisfies Resolvers<Types>['Mutation'];

function findAddress({ addresses }: Customer, id?: string | null): Address {
  const address = addresses.find(({ _id }) => _id === id);
  if (!address)
    throw new ApiError(text('We couldn’t find this address.', 'هذا العنوان غير موجود.'));
  return address;
}

/** In order of precedence: the changed address if marked, the existing default, the first address. */
function ensureSingleDefault({ addresses }: Customer, changed: Address) {
  const defaultAddress = changed.isDefault
    ? changed
    : (addresses.find(({ isDefault }) => isDefault) ?? addresses[0]);
  for (const address of addresses) address.isDefault = address === defaultAddress;
}
