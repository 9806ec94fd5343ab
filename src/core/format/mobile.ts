import { type CountryCode, countryPhoneCode } from '#/core/constants/countries';
import type { UserProfile } from '#/core/records/customer';

import { normalizeInput } from './input';

export function findMobileByCountry(
  profile: Partial<UserProfile> | null | undefined,
  country: string | undefined,
): string | undefined {
  const entry = profile?.country?.find(({ code }) => code === country);
  return entry?.data?.basicInfo?.mobile ?? undefined;
}

/** The customer’s mobile number in the store’s country, or else in any other. */
export const findAnyMobile = (profile: Partial<UserProfile> | undefined, country: string) =>
  findMobileByCountry(profile, country) ??
  profile?.country?.map(({ data }) => data?.basicInfo?.mobile).find((mobile) => mobile);

export const stripPhoneSeparators = (input: string) =>
  normalizeInput(input).replace(/[\s().\-\u2010-\u2015]/g, '');

/**
 * Removes separators, the calling code and leading zeros. The code is only removed from full-length
 * input, because a national number can start with the same digits.
 */
export function toNationalNumber(input: string, callingCode: string) {
  const codePrefix = new RegExp(`^(\\+|00)?${callingCode}(?=0?\\d{8,9}$)`);
  return stripPhoneSeparators(input).replace(codePrefix, '').replace(/^0+/, '');
}

export function toInternationalNumber(mobile: string, country: CountryCode) {
  const code = countryPhoneCode[country];
  return code + toNationalNumber(mobile, code);
}
