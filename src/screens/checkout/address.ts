import { getDefaultAddress } from '#/core/format';
import type { GuestShippingAddress } from '#/core/records/customer';
import { type RootState, useAppSelector } from '#/core/store';

/** Where the order goes: the customer's default address, or what the guest typed last. */
export const useShippingAddress = () => useAppSelector(shippingAddress);

function shippingAddress({ auth, general }: RootState): GuestShippingAddress | undefined {
  if (auth.authToken) return getDefaultAddress(auth.userProfile) ?? undefined;
  // A place that was only picked on the map has no telephone yet.
  return general.currentGuestAddress.telephone ? general.currentGuestAddress : undefined;
}
