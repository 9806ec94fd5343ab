import type { useForm } from '#/components';

import { getCity, getCountryId, getRegion, type Place } from '../map/place';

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
