/*
 * Describes the sign-in and registration components: labels, error messages, legal links and the
 * rules for checking input. The password and mobile patterns and their messages come from
 * accountRules, so they are not written out here. Values that depend on the country are computed
 * through inEachCountry.
 */
import { countryPhoneCode } from '#/core/constants/countries';

import { mobileMessages, mobilePatterns, passwordMessage, passwordPattern } from '../accountRules';
import { inEachCountry } from '../prices';
import { text } from '../text';
import { webPageUrl } from './screen';
import type { Screen } from './screen';

/**
 * Entries under "english" reach English requests only, while the text() pairs under "texts" serve
 * both languages. Config passes through JSON, so patterns must be strings; a RegExp object would
 * turn into an empty object. The plus sign of the country code is added here, in front of the
 * value from countryPhoneCode. Registration has no settings of its own but must stay listed to
 * appear among the components.
 */
export const signIn: Screen = {
  Login: {
    english: {
      mobileErrorRequired: 'Please enter your mobile number',
      apartmentNumberErrorEmpty: 'Please enter your apartment, villa or office',
      enterYourMobileAndEmail: 'Enter your mobile number or email',
      otpVerification: 'Verify your mobile number',
      otpSendToYourNumber: 'Enter the code we sent to {maskedText}',
    },
    texts: {
      termsAndConditionLink: webPageUrl('terms-and-conditions'),
      privacyLink: webPageUrl('privacy-policy'),
      quickAccessWithLabel: text('Quick access with', 'دخول سريع باستخدام'),
      viewMoreLabel: text('More', 'المزيد'),
      signInTabLabel: text('Sign In', 'تسجيل الدخول'),
      optionsLabel: text('options', 'خيارات'),

      firstNameErrorBase: text('Please enter your first name', 'يرجى إدخال الاسم الأول'),
      firstNameErrorRequired: text('Please enter your first name', 'يرجى إدخال الاسم الأول'),
      lastNameErrorBase: text('Please enter your last name', 'يرجى إدخال اسم العائلة'),
      lastNameErrorRequired: text('Please enter your last name', 'يرجى إدخال اسم العائلة'),
      emailErrorBase: text('Please enter your email address', 'يرجى إدخال بريدك الإلكتروني'),
      emailErrorRequired: text('Please enter your email address', 'يرجى إدخال بريدك الإلكتروني'),
      mobileErrorBase: text('Please enter your mobile number', 'يرجى إدخال رقم جوالك'),
      mobileValidationErrorMsg: mobileMessages,
      passwordErrorBase: text('Please enter a password', 'يرجى إدخال كلمة المرور'),
      passwordErrorRequired: text('Please enter a password', 'يرجى إدخال كلمة المرور'),
      passwordValidationErrorMsg: passwordMessage,
    },
    config: {
      passwordRegex: passwordPattern,
      mobileValidation: inEachCountry((country) => ({ regex: mobilePatterns[country] })),
      countryCode: inEachCountry((country) => `+${countryPhoneCode[country]}`),
    },
  },
  Registration: {},
};
