import { selectDeliveryAddress, getMissingAddressPart } from '#/core/address';
import type { Address } from '#/core/records/address';
import { type RootState, useAppSelector } from '#/core/store';

/** The customer’s default address, or a guest’s address once it’s complete. */
export const useShippingAddress = () => useAppSelector(selectShippingAddress);

export function selectShippingAddress(state: RootState): Address | undefined {
  const address = selectDeliveryAddress(state);
  // A guest may have selected only a location. Saved addresses are accepted as they are.
  const isComplete = state.auth.authToken
    ? address?._id
    : address && !getMissingAddressPart(address);
  return isComplete ? address : undefined;
}
