import { stripPhoneSeparators } from '#/core/format';

import type { useSignInTexts } from './texts';

export interface Registration {
  firstName: string;
  lastName: string;
  email: string;
  mobile: string;
  password: string;
}

/** The profile from Google or Apple of a customer whose mobile number has to be verified. */
export interface SocialProfile {
  firstName: string;
  lastName: string;
  email: string;
  provider: string;
  source: string;
  accessToken: string;
}

export type SignInStep =
  | { name: 'identifier' }
  | { name: 'guestEmail' }
  | { name: 'password' }
  | { name: 'forgotPassword' }
  | { name: 'code' }
  | { name: 'registration' }
  | { name: 'registrationCode'; customer: Registration }
  | { name: 'socialMobile'; person: SocialProfile }
  | { name: 'socialMobileCode'; customer: SocialProfile & { mobile: string } };

/** Props of the forms with a single field. */
export interface FormProps {
  /** Resolves with an error message for the field, if any. */
  onSubmit: (text: string) => Promise<string | undefined>;
}

type TextKey = keyof ReturnType<typeof useSignInTexts>;

/** The title of each step. Steps that are not plain also advertise discounts. */
export const stepTitles: Record<SignInStep['name'], { title?: TextKey; isPlain?: boolean }> = {
  identifier: { title: 'signInOrSignup', isPlain: true },
  guestEmail: { isPlain: true },
  password: { title: 'enterYourPassword' },
  forgotPassword: { title: 'forgotPasswordLinkLabel', isPlain: true },
  code: { title: 'signInWithOtpBtnLabel' },
  registration: { title: 'signUpHere' },
  registrationCode: { title: 'signInWithOtpBtnLabel' },
  socialMobile: { title: 'verifyDetailsLabel' },
  socialMobileCode: { title: 'verifyWithOtpLabel' },
};

/** Whether the input is a mobile number rather than an email address. */
export const isMobileNumber = (identifier: string) =>
  !Number.isNaN(Number(stripPhoneSeparators(identifier)));
