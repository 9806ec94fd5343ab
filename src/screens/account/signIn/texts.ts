import { useLanguage } from '#/components';
import { COMPONENT_NAME_LOGIN } from '#/core/constants/componentKeys';
import { SCREEN_NAME_LOGIN_AND_REGISTRATION } from '#/core/constants/screens';
import { useConfig, useTexts } from '#/core/settings';

const defaultTexts = {
  loginSuccessMessage: "You've Successfully Signed In...",
  loginFailedMessage: 'Something went wrong, please try again',

  signInOrSignup: 'Sign In or Sign up',
  enterYourPassword: 'Enter Your Password',
  forgotPasswordLinkLabel: 'Forgot Your password?',
  signInWithOtpBtnLabel: 'Sign In with OTP',
  signUpHere: 'Sign up Here',
  verifyDetailsLabel: 'Verify your details',
  verifyWithOtpLabel: 'Verify with OTP',
  getExclusiveDiscount: 'Get exclusive discounts, newsletters and more',
  checkoutGuestLabel: 'CHECKOUT AS A GUEST? CLICK HERE',

  enterYourMobileAndEmail: 'Enter your mobile number or e-mail',
  emailOrMobileLabel: 'Email or Mobile',
  continueBtnLabel: 'CONTINUE',
  emailOrMobileErrorMsg: 'Please enter a valid email or mobile number',
  mobileOrEmailRequired: 'Mobile or email required',
  optMobileEntered: 'Enter the code we sent to',
  otpValidationErrorMsg: 'Please enter all 5 digits',
  otpErrorEmpty: 'Please enter the code',
  otpVerification: 'OTP verification',
  otpSendToYourNumber: 'An OTP Send to your Registered Mobile Number {maskedText}',

  orContinueLabel: 'OR Continue With',
  signInWithAppleBtnLabel: 'Apple',
  signInWithGoogleBtnLabel: 'Google',
  byClickingThisButtonYouAgreeToOurLabel: 'By continuing, you agree to our',
  termsOfUserLabel: 'Terms of Use',
  andLabel: 'and',
  privacyPolicyLabel: 'Privacy Policy',
  termsAndConditionLink: '',
  privacyLink: '',

  passwordPlaceholderTitle: 'Password',
  resetPasswordTitleLabel: 'We’ll email you a link to reset your password.',
  emailPlaceholderTitle: 'Email',
  continueAsGuest: 'Continue as Guest',
  mobilePlaceholderTitle: 'Mobile No',
};

const defaultConfig = { enableCloseButton: true };

export const useSignInTexts = () =>
  useTexts(SCREEN_NAME_LOGIN_AND_REGISTRATION, COMPONENT_NAME_LOGIN, defaultTexts);

export const useSignInConfig = () =>
  useConfig(SCREEN_NAME_LOGIN_AND_REGISTRATION, COMPONENT_NAME_LOGIN, defaultConfig);

/** Texts that the settings lack. */
const strings = {
  en: {
    firstName: 'First Name',
    lastName: 'Last Name',
    email: 'Email Id',
    verify: 'VERIFY',
    resetSent:
      'If there is an account associated with the provided address, you will receive an email with a link to reset your password.',
  },
  ar: {
    firstName: 'الاسم الأول',
    lastName: 'اسم العائلة',
    email: 'البريد الإلكتروني',
    verify: 'تحقق',
    resetSent:
      'إذا كان هناك حساب مرتبط بهذا العنوان، فستصلك رسالة تتضمن رابطاً لإعادة تعيين كلمة المرور.',
  },
};
export const useSignInStrings = () => strings[useLanguage()];
