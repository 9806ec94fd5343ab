import { selectDeliveryAddress, getMissingAddressPart } from '#/core/address';
import type { Address } from '#/core/records/address';
import { type RootState, useAppSelector } from '#/core/store';

/** Where the order is brought: the customer's default address, or what the guest typed last. */
export const useShippingAddress = () => useAppSelector(shippingAddress);

export function shippingAddress(state: RootState): Address | undefined {
  const address = selectDeliveryAddress(state);
  // Customers have ordered to their saved addresses before; a guest's may be no more than a place.
  const isWhole = state.auth.authToken ? address?._id : address && !getMissingAddressPart(address);
  return isWhole ? address : undefined;
}
