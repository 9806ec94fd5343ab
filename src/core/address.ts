import type { Address, Place, Receiver } from './records/address';
import type { UserProfile } from './records/customer';
import type { RootState } from './store';

/** The default address, or the first one if none is marked as default. */
export const getDefaultAddress = (profile: Partial<UserProfile> | null | undefined) =>
  profile?.address?.find((address) => address.isDefault) ?? profile?.address?.[0];

/** Empty until a guest chooses a location; undefined while a customer’s profile is loading. */
export function selectDeliveryAddress({ auth, general }: RootState): Address | undefined {
  if (!auth.authToken) return general.currentGuestAddress;
  return auth.userProfile && (getDefaultAddress(auth.userProfile) ?? emptyAddress);
}

const emptyAddress: Address = {};

/** The part of an address that has to be completed before checkout. */
export function getMissingAddressPart(address: Address): 'place' | 'receiver' | undefined {
  if (!address.latitude || !address.longitude) return 'place';
  const isComplete = [...placeFields, ...receiverFields].every((field) => address[field]);
  return isComplete ? undefined : 'receiver';
}

/** Joins the parts of an address with the comma of its script, whatever the app’s language. */
export function joinAddress(...parts: (string | null | undefined)[]): string {
  const line = parts.filter(Boolean);
  const isArabic = line.some((part) => /[\u0600-\u06ff]/.test(part ?? ''));
  return line.join(isArabic ? '، ' : ', ');
}

/** True outside the store’s country: orders are only delivered domestically. */
export const isAbroad = ({ countryCode }: Address, country: string) =>
  !!countryCode && countryCode.toLowerCase() !== country;

export const pickPlaceFields = (address: Address): Place =>
  Object.fromEntries(
    placeFields.flatMap((field) => (field in address ? [[field, address[field]]] : [])),
  );

const placeFields = [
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

/** Moves an address to another location. In a different building, the flat number is cleared. */
export function moveAddress(place: Place, address: Address): Address {
  if (isSameBuilding(place, address)) return { ...address, ...place };
  const receiver = Object.entries(address).filter(
    ([field]) => isKeptOnMove[field as keyof Receiver],
  );
  return { ...Object.fromEntries(receiver), ...place };
}

export const isSameBuilding = (one: Place, other: Place) => one.address1 === other.address1;

const isKeptOnMove = {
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
