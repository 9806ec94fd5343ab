import { SCREEN_NAME_CLICK_AND_COLLECT } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

const CLICK_AND_COLLECT_DATA = 'Click And Collect Data';

const defaults = {
  pageTitle: 'Click & Collect',
  selectStoreLabel: 'SELECT STORE',
  continueBtnLabel: 'CONTINUE',
  collectMsg: '',
  changeBtnLabel: 'Change',
  contactInformation: 'Who’s picking up the order?',
  contactInfoInstruction: '',
  firstNamePlaceholderTitle: 'First name',
  lastNamePlaceholderTitle: 'Last name',
  emailPlaceholderTitle: 'Email',
  mobilePlaceholderTitle: 'Mobile number',
};
export const usePickupTexts = () =>
  useTexts(SCREEN_NAME_CLICK_AND_COLLECT, CLICK_AND_COLLECT_DATA, defaults);
