import { isEmail } from '#/components/forms/validate';
import { countryPhoneCode } from '#/core/constants/countries';

export interface Contact {
  mobile: string;
  email?: string;
}

/** The sign-in settings hold what makes a valid number, and the words for one that is not. */
export const contactRules = { mobileValidation: {} as ByCountry<{ regex?: string }> };
export const contactMessages = {
  mobileErrorRequired: 'Mobile or email required',
  mobileValidationErrorMsg: {} as ByCountry<string>,
  emailErrorEmpty: 'Please enter your email',
  emailValidationErrorMsg: 'Please enter a valid email',
};
type ByCountry<Value> = Record<string, Value | undefined>;

/** What is wrong with the first field that is not right. */
export function checkContact(
  { mobile, email }: Contact,
  country: string,
  { mobileValidation }: typeof contactRules,
  messages: typeof contactMessages,
): Partial<Contact> | undefined {
  if (!mobile) return { mobile: messages.mobileErrorRequired };
  if (!new RegExp(mobileValidation[country]?.regex ?? '').test(mobile)) {
    return {
      mobile: messages.mobileValidationErrorMsg[country] ?? 'Please enter a valid mobile number',
    };
  }
  if (email === '') return { email: messages.emailErrorEmpty };
  if (email !== undefined && !isEmail(email)) {
    return { email: messages.emailValidationErrorMsg };
  }
  return undefined;
}

/** As the marketing service wants it, however much of it the shopper typed. */
export function withDiallingCode(mobile: string, country: string) {
  const code = countryPhoneCode[country] ?? '';
  return code + mobile.replace(new RegExp(`^(\\+|00)?${code}`), '').replace(/^0/, '');
}
