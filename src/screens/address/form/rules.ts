import { type ValidationRule, useValidationRules } from '#/components';
import { COMPONENT_NAME_LOGIN } from '#/core/constants/componentKeys';
import { landlinePattern } from '#/core/constants/countries';
import { SCREEN_NAME_LOGIN_AND_REGISTRATION } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import type { AddressFormValues } from './addressFields';

const defaults = {
  apartmentNumberErrorEmpty: 'Apartment, villa or office is required',
  companyNameEmptyError: 'Company Name is required',
  trnNoEmptyError: 'TRN Number is required',
  alternatePhoneNumberError: 'Please enter a valid phone number',
};

/** Validation rules, in the order in which errors are shown. */
export function useAddressRules() {
  const texts = useTexts(SCREEN_NAME_LOGIN_AND_REGISTRATION, COMPONENT_NAME_LOGIN, defaults);
  const country = useAppSelector((state) => state.auth.country);
  const { firstName, lastName, email, mobile } = useValidationRules();
  const isGuest = useAppSelector((state) => !state.auth.authToken);

  return ({ hasCompany }: AddressFormValues): ValidationRule<AddressFormValues>[] => [
    firstName,
    lastName,
    ...(isGuest ? [email] : []),
    { ...mobile, name: 'telephone' },
    { name: 'flatNo', requiredMessage: texts.apartmentNumberErrorEmpty },
    {
      name: 'alternateTelephone',
      normalize: mobile.normalize,
      pattern: mobile.pattern && `${mobile.pattern}|${landlinePattern[country]}`,
      invalidMessage: texts.alternatePhoneNumberError,
    },
    ...(hasCompany
      ? [
          { name: 'companyName' as const, requiredMessage: texts.companyNameEmptyError },
          { name: 'trnNo' as const, requiredMessage: texts.trnNoEmptyError },
        ]
      : []),
  ];
}
