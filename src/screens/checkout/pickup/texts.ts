import { SCREEN_NAME_CLICK_AND_COLLECT } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

const CLICK_AND_COLLECT_DATA = 'Click And Collect Data';

const defaults = {
  pageTitle: '',
  selectStoreLabel: '',
  continueBtnLabel: '',
  collectMsg: '',
  changeBtnLabel: '',
  contactInformation: '',
  contactInfoInstruction: '',
  firstNamePlaceholderTitle: '',
  lastNamePlaceholderTitle: '',
  emailPlaceholderTitle: '',
  mobilePlaceholderTitle: '',
};
export const usePickupTexts = () =>
  useTexts(SCREEN_NAME_CLICK_AND_COLLECT, CLICK_AND_COLLECT_DATA, defaults);
