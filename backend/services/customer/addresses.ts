import type { introspection_types as Types } from '#/core/graphql/generated/customer';

import { text } from '../../data/text';
import type { RequestContext } from '../../http/requestContext';
import type { Resolvers, SchemaType } from '../../http/graphql';
import { newId, requireCustomer, touch } from '../../shop/customers';
import { ApiError } from '../../shop/state';
import type { Address, Customer } from '../../shop/types';
import { profileOf, readAddress } from './records';

type Input<Name extends keyof Types> = { input: SchemaType<Types, Name> };

/** Where customers have things delivered. */
export const addresses = {
  createAddress({ input }: Input<'CustomerAddressInput'>, call: RequestContext) {
    const customer = requireCustomer(call);
    const address = { ...readAddress(input.addressData ?? {}), _id: newId() } as Address;
    customer.addresses.push(address);
    keepOneDefault(customer, address);
    return profileOf(touch(call.shop, customer));
  },

  updateAddress({ input }: Input<'CustomerAddressInput'>, call: RequestContext) {
    const customer = requireCustomer(call);
    const known = findAddress(customer, input._id);
    const { _id } = known;
    // The app sends the whole address: fields that it leaves out are gone.
    const address = { ...readAddress(input.addressData ?? {}), _id } as Address;
    const isSameDoor = address.address1 === known.address1 && address.flatNo === known.flatNo;
    address.isVerifiedAddress = known.isVerifiedAddress && isSameDoor;
    customer.addresses = customer.addresses.map((each) => (each === known ? address : each));
    address.isDefault ||= known.isDefault;
    keepOneDefault(customer, address);
    return profileOf(touch(call.shop, customer));
  },

  deleteAddressData({ input }: Input<'getAddressInput'>, call: RequestContext) {
    const customer = requireCustomer(call);
    const address = findAddress(customer, input._id);
    if (address.isDefault)
      throw new ApiError(
        text('You can’t delete your default address.', 'لا يمكن حذف العنوان الافتراضي.'),
      );
    customer.addresses = customer.addresses.filter((each) => each !== address);
    touch(call.shop, customer);
    return { message: 'The address has been deleted.' };
  },

  setDefaultAddress({ input }: Input<'getAddressUpdateInput'>, call: RequestContext) {
    const customer = requireCustomer(call);
    const address = findAddress(customer, input._id);
    address.isDefault = true;
    keepOneDefault(customer, address);
    touch(call.shop, customer);
    return { message: 'The default address has been changed.' };
  },
} satisfies Resolvers<Types>['Mutation'];

function findAddress({ addresses }: Customer, id?: string | null): Address {
  const address = addresses.find(({ _id }) => _id === id);
  if (!address)
    throw new ApiError(text('We couldn’t find this address.', 'هذا العنوان غير موجود.'));
  return address;
}

/** A changed address is the default if it says so. Else the default stays, or is the first there is. */
function keepOneDefault({ addresses }: Customer, changed: Address) {
  const chosen = changed.isDefault
    ? changed
    : (addresses.find(({ isDefault }) => isDefault) ?? addresses[0]);
  for (const address of addresses) address.isDefault = address === chosen;
}
