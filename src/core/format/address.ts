import type { UserProfile } from '#/core/records/customer';

/** Where the customer usually has things delivered; the first address where none was marked. */
export const getDefaultAddress = (profile: Partial<UserProfile> | null | undefined) =>
  profile?.address?.find((address) => address?.isDefault) ?? profile?.address?.[0];
