import { stripPhoneSeparators } from '#/core/format';

import type { useSignInTexts } from './texts';

export interface Registration {
  firstName: string;
  lastName: string;
  email: string;
  mobile: string;
  password: string;
}

/** What Google or Apple told of a customer whose number the shop still has to verify. */
export interface SocialProfile {
  firstName: string;
  lastName: string;
  email: string;
  provider: string;
  source: string;
  accessToken: string;
}

/** Where the shopper is in the sheet, with what the step needs. */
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

/** What the form of a step that asks for one text is given. */
export interface FormProps {
  /** Resolves with what the customer service has against the text, if anything. */
  onSubmit: (text: string) => Promise<string | undefined>;
}

type TextKey = keyof ReturnType<typeof useSignInTexts>;

/** The title of each step. Under it stands the promise of discounts, but not on a plain step. */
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

/** Digits are a mobile number, anything else an e-mail address. */
export const isMobileNumber = (identifier: string) =>
  !Number.isNaN(Number(stripPhoneSeparators(identifier)));
