import type { Rule } from '#/components/forms/validate';
import { useAppSelector } from '#/core/store';

import { useSignInSwitches, useSignInTexts } from './texts';

/** What the fields of the steps must hold. Mobile numbers are those of the store country. */
export function useSignInRules() {
  const texts = useSignInTexts();
  const { passwordRegex, mobileValidation } = useSignInSwitches();
  const country = useAppSelector((state) => state.auth.country);
  return {
    email: {
      name: 'email',
      kind: 'email',
      empty: texts.emailErrorEmpty,
      invalid: texts.emailValidationErrorMsg,
    },
    mobile: {
      name: 'mobile',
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
