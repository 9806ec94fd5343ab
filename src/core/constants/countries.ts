import { flags, type FlagDrawing } from './flags';

export type CountryCode = 'ae' | 'bh' | 'qa' | 'om';

export interface CountryRecord {
  isoCode: CountryCode;
  name: string;
  /** Path of the country’s English website. */
  code: string;
  icon: FlagDrawing;
  store: string;
  /** Id of the home page in the content service. */
  pageId: string;
  categoryPageID: string;
  currency: 'AED' | 'BHD' | 'QAR' | 'OMR';
}

/** Countries with an online store, in the order of the country picker. */
const stores: Record<CountryCode, Omit<CountryRecord, 'isoCode'>> = {
  ae: {
    name: 'UAE',
    code: 'ae/en/',
    icon: flags.ae,
    store: 'ae_en',
    pageId: 'UAE Home Page',
    categoryPageID: 'UAE Category Page',
    currency: 'AED',
  },
  bh: {
    name: 'Bahrain',
    code: 'bh/en/',
    icon: flags.bh,
    store: 'bh_en',
    pageId: 'BH Home Page',
    categoryPageID: 'BH Category Page',
    currency: 'BHD',
  },
  qa: {
    name: 'Qatar',
    code: 'qa/en/',
    icon: flags.qa,
    store: 'qa_en',
    pageId: 'QA Home Page',
    categoryPageID: 'QA Category Page',
    currency: 'QAR',
  },
  om: {
    name: 'Oman',
    code: 'om/en/',
    icon: flags.om,
    store: 'om_en',
    pageId: 'OM Home Page',
    categoryPageID: 'OM Category Page',
    currency: 'OMR',
  },
};

const codes = Object.keys(stores) as CountryCode[];

export const countryList: CountryRecord[] = codes.map((isoCode) => ({
  isoCode,
  ...stores[isoCode],
}));

/** Maps each store country to the same value. */
export const forEveryCountry = <Value>(value: Value) =>
  Object.fromEntries(codes.map((code) => [code, value])) as Record<CountryCode, Value>;

/** Country codes are lower case. Defaults to the UAE. */
export function getCountryData({ country = 'ae' }: { country?: string }) {
  return countryList.find(({ isoCode }) => isoCode === country);
}

export const getCountryName = ({ isoCode, name }: CountryRecord, language: string) =>
  language === 'ar' ? arabicNames[isoCode] : name;

const arabicNames: Record<CountryCode, string> = {
  ae: 'الإمارات',
  bh: 'البحرين',
  qa: 'قطر',
  om: 'عُمان',
};

/** Includes Kuwait, which has no online store but can appear in phone numbers and prices. */
export type KnownCountry = CountryCode | 'kw';

export const countryPhoneCode: Record<KnownCountry, string> = {
  ae: '971',
  qa: '974',
  om: '968',
  kw: '965',
  bh: '973',
};

/** National numbers, without a leading zero. */
export const landlinePattern: Record<CountryCode, string> = {
  ae: '^[2-4679][0-9]{7}$',
  bh: '^1[0-9]{7}$',
  qa: '^4[0-9]{7}$',
  om: '^2[0-9]{7}$',
};
