import type { Rule } from '#/components/forms/validate';
import { COMPONENT_NAME_LOGIN } from '#/core/constants/components';
import { SCREEN_NAME_LOGIN_AND_REGISTRATION } from '#/core/constants/screens';
import { type ByCountry, useSwitches, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import type { AddressValues } from './record';

const defaults = {
  firstNameErrorEmpty: 'First name is required',
  lastNameErrorEmpty: 'Last name is required',
  emailErrorEmpty: 'Email is required',
  emailValidationErrorMsg: 'Please enter a valid email',
  mobileErrorEmpty: 'Mobile number is required',
  mobileValidationErrorMsg: {} as ByCountry<string>,
  apartmentNumberErrorEmpty: 'Apartment number is required',
  companyNameEmptyError: 'Company Name is required',
  trnNoEmptyError: 'TRN Number is required',
};

const switches = {
  mobileValidation: {} as ByCountry<{ regex?: string }>,
  countryCode: {} as ByCountry<string>,
};

export type FieldName = Exclude<
  keyof AddressValues,
  'addressType' | 'hasCompany' | 'companyInfoForBilling'
>;

/** What the fields must hold, in the order in which mistakes are told. */
export function useAddressRules() {
  const texts = useTexts(SCREEN_NAME_LOGIN_AND_REGISTRATION, COMPONENT_NAME_LOGIN, defaults);
  const { mobileValidation, countryCode } = useSwitches(
    SCREEN_NAME_LOGIN_AND_REGISTRATION,
    COMPONENT_NAME_LOGIN,
    switches,
  );
  const country = useAppSelector((state) => state.auth.country);
  const isGuest = useAppSelector((state) => !state.auth.authToken);

  const mobile = {
    pattern: mobileValidation[country]?.regex,
    empty: texts.mobileErrorEmpty,
    invalid: texts.mobileValidationErrorMsg[country],
  };
  const email: Rule<FieldName> = {
    name: 'email',
    kind: 'email',
    empty: texts.emailErrorEmpty,
    invalid: texts.emailValidationErrorMsg,
  };

  return {
    callingCode: countryCode[country] ?? '',
    rulesFor: ({ alternateTelephone, hasCompany }: AddressValues): Rule<FieldName>[] => [
      { name: 'firstName', empty: texts.firstNameErrorEmpty },
      { name: 'lastName', empty: texts.lastNameErrorEmpty },
      ...(isGuest ? [email] : []),
      { name: 'telephone', ...mobile },
      { name: 'flatNo', empty: texts.apartmentNumberErrorEmpty },
      ...(alternateTelephone ? [{ name: 'alternateTelephone' as const, ...mobile }] : []),
      ...(hasCompany
        ? [
            { name: 'companyName' as const, empty: texts.companyNameEmptyError },
            { name: 'trnNo' as const, empty: texts.trnNoEmptyError },
          ]
        : []),
    ],
  };
}

/** As it is dialled after the country's calling code. */
export function localNumber(typed: string, callingCode: string) {
  const number = typed.replace(/\s/g, '');
  const local =
    callingCode && number.startsWith(callingCode) ? number.slice(callingCode.length) : number;
  return local.replace(/^0+/, '');
}
