import type { useForm } from '#/components';
import { placeFields } from '#/core/address';
import { threeWayMergeRecord } from '#/core/threeWayMerge';
import type { Address } from '#/core/records/address';
import { store } from '#/core/store';

import { getCity, getCountryId, getRegion, type Place, getCoordinates } from '../map/place';

/** What is typed and chosen in the form. */
export interface AddressFormValues {
  firstName: string;
  lastName: string;
  email: string;
  telephone: string;
  alternateTelephone: string;
  flatNo: string;
  addressType: 'home' | 'work';
  hasCompany: boolean;
  companyName: string;
  trnNo: string;
  companyInfoForBilling: boolean;
}

export type AddressForm = ReturnType<typeof useForm<AddressFormValues>>;

/** The part of an address that the map tells. */
export function getLocationFields({ latitude, longitude, geocode }: Place, storeCountry: string) {
  const country = getCountryId(geocode) ?? storeCountry.toUpperCase();
  const region = getRegion(geocode) ?? storeCountry;
  const text = geocode.results?.[0]?.formatted_address ?? storeCountry;
  return {
    latitude: String(latitude),
    longitude: String(longitude),
    city: getCity(geocode) ?? region,
    region,
    country,
    countryCode: country.toLowerCase(),
    address1: text,
    address2: text,
    mapData: text,
    plusCode: geocode.plus_code?.compound_code ?? geocode.plus_code?.global_code ?? text,
  };
}

export type LocationFields = ReturnType<typeof getLocationFields>;

/** The part that is typed. What is hidden or left empty is not sent. */
export const enteredFields = (values: AddressFormValues) => ({
  firstName: values.firstName,
  lastName: values.lastName,
  telephone: values.telephone,
  flatNo: values.flatNo,
  addressType: values.addressType,
  ...(values.alternateTelephone && { alternateTelephone: values.alternateTelephone }),
  ...(values.hasCompany && {
    companyName: values.companyName,
    trnNo: values.trnNo,
    ...(values.companyInfoForBilling && { companyInfoForBilling: true }),
  }),
});

export type AddressFields = Partial<LocationFields> & ReturnType<typeof enteredFields>;

/** Nothing for an address without a point: its place is yet to be chosen. */
export function savedLocationFields(
  address: Address,
  storeCountry: string,
): LocationFields | undefined {
  if (!getCoordinates(address)) return undefined;
  const unknown = getLocationFields({ latitude: 0, longitude: 0, geocode: {} }, storeCountry);
  const known = Object.keys(unknown).flatMap((key) => {
    const value = address[key as keyof LocationFields];
    return value ? [[key, String(value)]] : [];
  });
  return { ...unknown, ...Object.fromEntries(known) };
}

export const addressFormValues = (email: string, address: Address = {}): AddressFormValues => ({
  firstName: address.firstName ?? '',
  lastName: address.lastName ?? '',
  email,
  telephone: address.telephone ?? '',
  alternateTelephone: address.alternateTelephone ?? '',
  flatNo: address.flatNo ?? '',
  addressType: address.addressType === 'work' ? 'work' : 'home',
  hasCompany: !!address.companyName && !!address.trnNo,
  companyName: address.companyName ?? '',
  trnNo: address.trnNo ?? '',
  companyInfoForBilling: !!address.companyInfoForBilling,
});

/** What the form gives of an address in which nothing was changed. */
export const savedAddressFields = (address: Address): AddressFields => ({
  ...savedLocationFields(address, store.getState().auth.country),
  ...enteredFields(addressFormValues('', address)),
});

/** What was typed and chosen, on top of what the address is by `now`. */
export const mergeAddressEdits = (edits: AddressFields, original?: Address, now?: Address) =>
  original && now
    ? threeWayMergeRecord(
        { current: savedAddressFields(now), base: savedAddressFields(original), edited: edits },
        together,
      )
    : edits;

/** In another building there is another door, and a company has its own tax number. */
const together: (keyof AddressFields)[][] = [
  [...placeFields, 'flatNo'],
  ['companyName', 'trnNo', 'companyInfoForBilling'],
];
