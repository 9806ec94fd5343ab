import { COMPONENT_NAME_LOGIN } from '#/core/constants/componentKeys';
import { SCREEN_NAME_LOGIN_AND_REGISTRATION } from '#/core/constants/screens';
import { countryPhoneCode } from '#/core/constants/countries';
import { emailPattern, normalizeEmail, toNationalNumber } from '#/core/format';
import { type ByCountry, useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import type { ValidationRule } from './validation';

const defaultTexts = {
  firstNameErrorEmpty: 'Please enter your first name',
  lastNameErrorEmpty: 'Please enter your last name',
  emailErrorEmpty: 'Please enter your email address',
  emailValidationErrorMsg: 'Please enter a valid email address',
  mobileErrorEmpty: 'Please enter your mobile number',
  mobileValidationErrorMsg: {} as ByCountry<string>,
  passwordErrorEmpty: 'Please enter a password',
  passwordValidationErrorMsg: 'Please choose a stronger password',
};

const defaultConfig = {
  mobileValidation: {} as ByCountry<{ regex?: string }>,
  countryCode: {} as ByCountry<string>,
  passwordRegex: '',
};

/**
 * Validation rules for personal details and passwords. All forms share the settings of the sign-in
 * form. Mobile numbers are national ones of the store’s country.
 */
export function useValidationRules() {
  const login = [SCREEN_NAME_LOGIN_AND_REGISTRATION, COMPONENT_NAME_LOGIN] as const;
  const texts = useTexts(...login, defaultTexts);
  const { mobileValidation, countryCode, passwordRegex } = useConfig(...login, defaultConfig);
  const country = useAppSelector((state) => state.auth.country);
  const callingCode = countryCode[country] ?? countryPhoneCode[country];
  return {
    firstName: { name: 'firstName', requiredMessage: texts.firstNameErrorEmpty },
    lastName: { name: 'lastName', requiredMessage: texts.lastNameErrorEmpty },
    email: {
      name: 'email',
      normalize: normalizeEmail,
      pattern: emailPattern,
      requiredMessage: texts.emailErrorEmpty,
      invalidMessage: texts.emailValidationErrorMsg,
    },
    mobile: {
      name: 'mobile',
      normalize: (input: string) => toNationalNumber(input, callingCode.replace(/\D/g, '')),
      pattern: mobileValidation[country]?.regex,
      requiredMessage: texts.mobileErrorEmpty,
      invalidMessage: texts.mobileValidationErrorMsg[country] ?? '',
    },
    /** Passwords are submitted as typed, and existing ones may not follow the rules for new ones. */
    password: { name: 'password', requiredMessage: texts.passwordErrorEmpty },
    newPassword: {
      name: 'password',
      pattern: passwordRegex,
      requiredMessage: texts.passwordErrorEmpty,
      invalidMessage: texts.passwordValidationErrorMsg,
    },
  } as const satisfies Record<string, ValidationRule>;
}
