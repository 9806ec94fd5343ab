import type { useForm } from '#/components';
import type { Address } from '#/core/records/address';

import {
  getCity,
  getCountryId,
  getPlusCode,
  getRegion,
  type Place,
  getCoordinates,
} from '../map/place';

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

/** The address fields that come from the map. */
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
    plusCode: getPlusCode(geocode) ?? storeCountry,
  };
}

export type LocationFields = ReturnType<typeof getLocationFields>;

/** The fields that the customer filled in, without hidden or empty ones. */
export const getEnteredFields = (values: AddressFormValues) => ({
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

export type AddressFields = Partial<LocationFields> & ReturnType<typeof getEnteredFields>;

/** Undefined for an address without coordinates: its location has yet to be selected. */
export function getSavedLocationFields(
  address: Address,
  storeCountry: string,
): LocationFields | undefined {
  if (!getCoordinates(address)) return undefined;
  const fallback = getLocationFields({ latitude: 0, longitude: 0, geocode: {} }, storeCountry);
  const savedFields = Object.keys(fallback).flatMap((key) => {
    const value = address[key as keyof LocationFields];
    return value ? [[key, String(value)]] : [];
  });
  return { ...fallback, ...Object.fromEntries(savedFields) };
}

export const getAddressFormValues = (email: string, address: Address = {}): AddressFormValues => ({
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
