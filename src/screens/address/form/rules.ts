import { type ValidationRule, useValidationRules } from '#/components';
import { COMPONENT_NAME_LOGIN } from '#/core/constants/componentKeys';
import { type CountryCode, landlinePattern } from '#/core/constants/countries';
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

/**
 * Validation rules, in the order in which errors are shown. Phone numbers have to be from the
 * country of the address, which isn’t always the store’s.
 */
export function useAddressRules(addressCountry?: string) {
  const texts = useTexts(SCREEN_NAME_LOGIN_AND_REGISTRATION, COMPONENT_NAME_LOGIN, defaults);
  const storeCountry = useAppSelector((state) => state.auth.country);
  const country = addressCountry?.toLowerCase() || storeCountry;
  const { firstName, lastName, email, mobile } = useValidationRules(country);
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
      pattern: mobile.pattern && `${mobile.pattern}|${landlinePattern[country as CountryCode]}`,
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
