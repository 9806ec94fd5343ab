import type { Address, Place, Receiver } from './records/address';
import type { UserProfile } from './records/customer';
import type { RootState } from './store';

/** Where the customer usually has things delivered; the first address where none was marked. */
export const getDefaultAddress = (profile: Partial<UserProfile> | null | undefined) =>
  profile?.address?.find((address) => address.isDefault) ?? profile?.address?.[0];

/** Where the shopper's things go: empty while no place was chosen, undefined until it is known. */
export function selectDeliveryAddress({ auth, general }: RootState): Address | undefined {
  if (!auth.authToken) return general.currentGuestAddress;
  return auth.userProfile && (getDefaultAddress(auth.userProfile) ?? nowhere);
}

const nowhere: Address = {};

/** What has to be asked before anything can be delivered there. */
export function getMissingAddressPart(address: Address): 'place' | 'receiver' | undefined {
  if (!address.latitude || !address.longitude) return 'place';
  const isWhole = [...placeFields, ...receiverFields].every((field) => address[field]);
  return isWhole ? undefined : 'receiver';
}

/** No shop delivers to another country. */
export const isAbroad = ({ countryCode }: Address, country: string) =>
  !!countryCode && countryCode.toLowerCase() !== country;

/** The address without who lives there. */
export const pickPlaceFields = (address: Address): Place =>
  Object.fromEntries(
    placeFields.flatMap((field) => (field in address ? [[field, address[field]]] : [])),
  );

export const placeFields = [
  'latitude',
  'longitude',
  'address1',
  'address2',
  'city',
  'region',
  'country',
  'countryCode',
  'mapData',
  'plusCode',
] as const satisfies (keyof Place)[];

/** The address at another place. In another building there is another door. */
export function moveAddress(place: Place, address: Address): Address {
  if (isSameBuilding(place, address)) return { ...address, ...place };
  const kept = Object.entries(address).filter(([field]) => goesAlong[field as keyof Receiver]);
  return { ...Object.fromEntries(kept), ...place };
}

export const isSameBuilding = (one: Place, other: Place) => one.address1 === other.address1;

const goesAlong = {
  _id: true,
  isDefault: true,
  isVerifiedAddress: false,
  firstName: true,
  lastName: true,
  email: true,
  telephone: true,
  alternateTelephone: true,
  flatNo: false,
  addressType: true,
  companyName: true,
  trnNo: true,
  companyInfoForBilling: true,
} satisfies Record<keyof Receiver, boolean>;

const receiverFields = ['firstName', 'lastName', 'telephone', 'flatNo', 'addressType'] as const;
