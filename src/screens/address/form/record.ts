import type { useForm } from '#/components';
import { placeFields } from '#/core/address';
import { editedRecord } from '#/core/edit';
import type { Address } from '#/core/records/address';
import { store } from '#/core/store';

import { getCity, getCountryId, getRegion, type Place, pointOf } from '../map/place';

/** What is typed and chosen in the form. */
export interface AddressValues {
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

export type AddressForm = ReturnType<typeof useForm<AddressValues>>;

/** The part of an address that the map tells. */
export function placeRecord({ latitude, longitude, answer }: Place, storeCountry: string) {
  const country = getCountryId(answer) ?? storeCountry.toUpperCase();
  const region = getRegion(answer) ?? storeCountry;
  const text = answer.results?.[0]?.formatted_address ?? storeCountry;
  return {
    latitude: String(latitude),
    longitude: String(longitude),
    city: getCity(answer) ?? region,
    region,
    country,
    countryCode: country.toLowerCase(),
    address1: text,
    address2: text,
    mapData: text,
    plusCode: answer.plus_code?.compound_code ?? answer.plus_code?.global_code ?? text,
  };
}

export type PlaceRecord = ReturnType<typeof placeRecord>;

/** The part that is typed. What is hidden or left empty is not sent. */
export const typedRecord = (values: AddressValues) => ({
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

export type AddressRecord = Partial<PlaceRecord> & ReturnType<typeof typedRecord>;

/** Nothing for an address without a point: its place is yet to be chosen. */
export function placeOf(address: Address, storeCountry: string): PlaceRecord | undefined {
  if (!pointOf(address)) return undefined;
  const unknown = placeRecord({ latitude: 0, longitude: 0, answer: {} }, storeCountry);
  const known = Object.keys(unknown).flatMap((key) => {
    const value = address[key as keyof PlaceRecord];
    return value ? [[key, String(value)]] : [];
  });
  return { ...unknown, ...Object.fromEntries(known) };
}

export const valuesOf = (email: string, address: Address = {}): AddressValues => ({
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
export const untouched = (address: Address): AddressRecord => ({
  ...placeOf(address, store.getState().auth.country),
  ...typedRecord(valuesOf('', address)),
});

/** What was typed and chosen, on top of what the address is by `now`. */
export const editedAddress = (wanted: AddressRecord, seen?: Address, now?: Address) =>
  seen && now
    ? editedRecord({ now: untouched(now), seen: untouched(seen), wanted }, together)
    : wanted;

/** In another building there is another door, and a company has its own tax number. */
const together: (keyof AddressRecord)[][] = [
  [...placeFields, 'flatNo'],
  ['companyName', 'trnNo', 'companyInfoForBilling'],
];
