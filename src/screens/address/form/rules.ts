import { type ValidationRule, useValidationRules } from '#/components';
import { COMPONENT_NAME_LOGIN } from '#/core/constants/componentKeys';
import { SCREEN_NAME_LOGIN_AND_REGISTRATION } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import type { AddressFormValues } from './addressFields';

const defaults = {
  apartmentNumberErrorEmpty: 'Apartment, villa or office is required',
  companyNameEmptyError: 'Company Name is required',
  trnNoEmptyError: 'TRN Number is required',
};

/**
 * Validation rules, in the order in which errors are shown. The mobile number has to be from the
 * country of the address, which isn’t always the store’s.
 */
export function useAddressRules(addressCountry?: string) {
  const texts = useTexts(SCREEN_NAME_LOGIN_AND_REGISTRATION, COMPONENT_NAME_LOGIN, defaults);
  const { firstName, lastName, email, mobile } = useValidationRules(addressCountry);
  const isGuest = useAppSelector((state) => !state.auth.authToken);

  return ({ hasCompany }: AddressFormValues): ValidationRule<AddressFormValues>[] => [
    firstName,
    lastName,
    ...(isGuest ? [email] : []),
    { ...mobile, name: 'telephone' },
    { name: 'flatNo', requiredMessage: texts.apartmentNumberErrorEmpty },
    { ...mobile, name: 'alternateTelephone', requiredMessage: undefined },
    ...(hasCompany
      ? [
          { name: 'companyName' as const, requiredMessage: texts.companyNameEmptyError },
          { name: 'trnNo' as const, requiredMessage: texts.trnNoEmptyError },
        ]
      : []),
  ];
}
