import { COMPONENT_NAME_EMAIL_MOBILE_NUMBER_POPUP } from '#/core/constants/componentKeys';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

const defaults = {
  title: '',
  description: '',
  mobilePlaceholder: 'Please enter your mobile here',
  emailPlaceholder: 'Please enter your email here',
  submitBtnLabel: 'Submit',
  successMsg: 'Thankyou for sharing your details',
  topNonSvgImageUrl: '',
  topSvgImageUrl: '',
};

export const usePopupTexts = () =>
  useTexts(SCREEN_NAME_HOME, COMPONENT_NAME_EMAIL_MOBILE_NUMBER_POPUP, defaults);
