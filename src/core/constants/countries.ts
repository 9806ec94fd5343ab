import { flags, type FlagDrawing } from './flags';

export type CountryCode = 'ae' | 'bh' | 'qa' | 'om';

export interface CountryRecord {
  isoCode: CountryCode;
  name: string;
  /** Where the country's part of the web site begins. */
  code: string;
  icon: FlagDrawing;
  store: string;
  /** The country's home page in the content service. */
  pageId: string;
  categoryPageID: string;
  currency: 'AED' | 'BHD' | 'QAR' | 'OMR';
}

/** The countries with a store, in the order in which shoppers choose among them. */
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

/** The same for every country with a store, also for those to come. */
export const forEveryCountry = <Value>(value: Value) =>
  Object.fromEntries(codes.map((code) => [code, value])) as Record<CountryCode, Value>;

/** The country's record; codes are lower case, and no code means the UAE. */
export function getCountryData({ country = 'ae' }: { country?: string }) {
  return countryList.find(({ isoCode }) => isoCode === country);
}

/** How a shopper reads the country's name. */
export const getCountryName = ({ isoCode, name }: CountryRecord, language: string) =>
  language === 'ar' ? arabicNames[isoCode] : name;

const arabicNames: Record<CountryCode, string> = {
  ae: 'الإمارات',
  bh: 'البحرين',
  qa: 'قطر',
  om: 'عُمان',
};

/** Kuwait has no store of its own, but its numbers and amounts are known. */
export type KnownCountry = CountryCode | 'kw';

export const countryPhoneCode: Record<KnownCountry, string> = {
  ae: '971',
  qa: '974',
  om: '968',
  kw: '965',
  bh: '973',
};
