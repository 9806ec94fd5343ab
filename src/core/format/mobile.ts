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

/**
 * As outside services want it, though it was typed with the dialling code or with the 0 that is dialled
 * at home. A number of its own may begin with the same digits as the code.
 */
export function withDiallingCode(mobile: string, country: CountryCode) {
  const code = countryPhoneCode[country];
  const typedCode = new RegExp(`^(\\+|00)?${code}(?=\\d{8,9}$)`);
  return code + mobile.replace(typedCode, '').replace(/^0/, '');
}
