import { findError, type Rule } from '#/components/forms/validate';
import { countryPhoneCode } from '#/core/constants/countries';
import type { ByCountry } from '#/core/settings';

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

/** What is wrong with the first field that is not right. */
export function checkContact(
  contact: Contact,
  country: string,
  { mobileValidation }: typeof contactRules,
  messages: typeof contactMessages,
): Partial<Contact> | undefined {
  const mobile: Rule<'mobile'> = {
    name: 'mobile',
    pattern: mobileValidation[country]?.regex,
    empty: messages.mobileErrorRequired,
    invalid: messages.mobileValidationErrorMsg[country] ?? 'Please enter a valid mobile number',
  };
  const email: Rule<'email'> = {
    name: 'email',
    kind: 'email',
    empty: messages.emailErrorEmpty,
    invalid: messages.emailValidationErrorMsg,
  };
  const found = findError(contact, contact.email === undefined ? [mobile] : [mobile, email]);
  return found && { [found.name]: found.message };
}

/** As the marketing service wants it, however much of it the shopper typed. */
export function withDiallingCode(mobile: string, country: string) {
  const code = countryPhoneCode[country] ?? '';
  return code + mobile.replace(new RegExp(`^(\\+|00)?${code}`), '').replace(/^0/, '');
}
