import { type CountryCode, countryPhoneCode } from '#/core/constants/countries';
import type { UserProfile } from '#/core/records/customer';

/** The customer's mobile number in one store country. */
export function findMobileByCountry(
  profile: Partial<UserProfile> | null | undefined,
  country: string | undefined,
): string | undefined {
  const entry = profile?.country?.find(({ code }) => code === country);
  return entry?.data?.basicInfo?.mobile ?? undefined;
}

/** By which the shop knows the customer: of the store country if there is one, or of another. */
export const findAnyMobile = (profile: Partial<UserProfile> | undefined, country: string) =>
  findMobileByCountry(profile, country) ??
  profile?.country?.map(({ data }) => data?.basicInfo?.mobile).find((mobile) => mobile);

/** What stands between the digits of a number for the eye, or came along when it was copied. */
const gaps = /[\s().\-\u2010-\u2015\u200e\u200f\u202a-\u202e\u2066-\u2069]/g;

export const stripPhoneSeparators = (input: string) => input.replace(gaps, '');

/**
 * A mobile number as it is kept, however it was typed: what is dialled after the calling code. A
 * number of its own may begin with the same digits as the code.
 */
export function toNationalNumber(input: string, callingCode: string) {
  const typedCode = new RegExp(`^(\\+|00)?${callingCode}(?=0?\\d{8,9}$)`);
  return stripPhoneSeparators(input).replace(typedCode, '').replace(/^0+/, '');
}

/** As outside services want it. */
export function toInternationalNumber(mobile: string, country: CountryCode) {
  const code = countryPhoneCode[country];
  return code + toNationalNumber(mobile, code);
}
