import { COMPONENT_NAME_LOGIN } from '#/core/constants/componentKeys';
import { SCREEN_NAME_LOGIN_AND_REGISTRATION } from '#/core/constants/screens';
import { countryPhoneCode } from '#/core/constants/countries';
import { localMobile } from '#/core/format';
import { type ByCountry, useSwitches, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import type { Rule } from './rules';

const messages = {
  firstNameErrorEmpty: 'Please enter your first name',
  lastNameErrorEmpty: 'Please enter your last name',
  emailErrorEmpty: 'Please enter your e-mail',
  emailValidationErrorMsg: 'Please check the e-mail',
  mobileErrorEmpty: 'Please enter your mobile number',
  mobileValidationErrorMsg: {} as ByCountry<string>,
  passwordErrorEmpty: 'Please enter a password',
  passwordValidationErrorMsg: 'Please choose a stronger password',
};

const patterns = {
  mobileValidation: {} as ByCountry<{ regex?: string }>,
  countryCode: {} as ByCountry<string>,
  passwordRegex: '',
};

/**
 * What a name, an e-mail address, a mobile number of the store country and a password must be. The
 * settings of signing in tell it for every form.
 */
export function usePersonRules() {
  const login = [SCREEN_NAME_LOGIN_AND_REGISTRATION, COMPONENT_NAME_LOGIN] as const;
  const texts = useTexts(...login, messages);
  const { mobileValidation, countryCode, passwordRegex } = useSwitches(...login, patterns);
  const country = useAppSelector((state) => state.auth.country);
  const callingCode = (countryCode[country] ?? countryPhoneCode[country]).replace(/\D/g, '');
  return {
    firstName: { name: 'firstName', empty: texts.firstNameErrorEmpty },
    lastName: { name: 'lastName', empty: texts.lastNameErrorEmpty },
    email: {
      name: 'email',
      kind: 'email',
      empty: texts.emailErrorEmpty,
      invalid: texts.emailValidationErrorMsg,
    },
    mobile: {
      name: 'mobile',
      clean: (typed: string) => localMobile(typed, callingCode),
      pattern: mobileValidation[country]?.regex,
      empty: texts.mobileErrorEmpty,
      invalid: texts.mobileValidationErrorMsg[country] ?? '',
    },
    password: {
      name: 'password',
      pattern: passwordRegex,
      empty: texts.passwordErrorEmpty,
      invalid: texts.passwordValidationErrorMsg,
    },
  } as const satisfies Record<string, Rule>;
}
