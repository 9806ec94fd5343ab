import { countryPhoneCode, forEveryCountry } from '#/core/constants/countries';

import type { Country } from '../../shop/types';
import { inEachCountry } from '../prices';
import { text } from '../text';
import { webPageUrl } from './screen';
import type { Screen } from './screen';

const mobileMessage = text('Please enter a valid mobile number', 'يرجى إدخال رقم جوال صحيح');

export const signIn: Screen = {
  Login: {
    english: {
      mobileErrorRequired: 'Please enter your mobile number',
      apartmentNumberErrorEmpty: 'Please enter your apartment, villa or office',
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
      mobileValidationErrorMsg: forEveryCountry(mobileMessage),
      passwordErrorBase: text('Please enter a password', 'يرجى إدخال كلمة المرور'),
      passwordErrorRequired: text('Please enter a password', 'يرجى إدخال كلمة المرور'),
      passwordValidationErrorMsg: text(
        'Use at least 8 characters, including a letter and a number',
        '8 خانات على الأقل تتضمن حرفاً ورقماً',
      ),
    },
    config: {
      passwordRegex: '^(?=.*[A-Za-z])(?=.*\\d).{8,}$',
      mobileValidation: {
        ae: { regex: '^(?:\\+?971)?0?5[0-9]{8}$' },
        bh: { regex: '^(?:\\+?973)?[36][0-9]{7}$' },
        qa: { regex: '^(?:\\+?974)?[3567][0-9]{7}$' },
        om: { regex: '^(?:\\+?968)?[79][0-9]{7}$' },
      } satisfies Record<Country, unknown>,
      countryCode: inEachCountry((country) => `+${countryPhoneCode[country]}`),
    },
  },
  Registration: {},
};
