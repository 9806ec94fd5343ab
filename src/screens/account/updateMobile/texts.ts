import { COMPONENT_UPDATE_MOBILE_NUMBER_COMPONENT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

const defaultTexts = {
  title: 'Hey, you missed adding your mobile number',
  subTitle: 'To access the following features, please ensure your mobile number is up to date!',
  features: [
    'Track Store & Online Orders',
    'Easily reschedule deliveries',
    'Download Invoices',
    'Tovra Reward Points',
  ],
  addMobileNumber: 'ADD MOBILE NUMBER',
  enterYourOneTimeOTP: 'Enter your one time OTP',
  otpDescription: 'Sent an OTP (One-Time Password) to your registered mobile number and E-mail',
  verify: 'VERIFY',
  skip: 'Skip',
};

export const useUpdateMobileTexts = () =>
  useTexts(SCREEN_NAME_HOME, COMPONENT_UPDATE_MOBILE_NUMBER_COMPONENT, defaultTexts);
