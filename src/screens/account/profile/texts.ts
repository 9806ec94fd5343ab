import { PROFILE_SCREEN_COMPONENT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { useConfig, useTexts } from '#/core/settings';

const defaultTexts = {
  header: 'Profile',
  welcome: 'Hello {customerName}!',
  personalInfo: 'PERSONAL INFORMATION',
  edit: 'Edit',
  firstName: 'First name',
  lastName: 'Last name',
  mobileNo: 'Mobile no',
  securityInfo: 'SECURITY INFORMATION',
  changePassword: 'Change password',
  accountDeletion: 'ACCOUNT DELETION',
  deleteAccount: 'Delete Your Account',

  editHeader: 'Edit Profile',
  manageProfile: 'Manage Your Profile',
  editProfilePersonalInfo: 'PERSONAL INFORMATION',
  mobilePlaceHolder: 'Mobile',
  updateButtonLabel: 'UPDATE PROFILE',
  successToastLabel: 'Profile updated successfully',

  editPassword: 'Edit Password',
  passwordHeader: 'Manage Your Password',
  change_password: 'CHANGE PASSWORD',
  cancel: 'Cancel',
  current_password: 'Current password',
  new_password: 'New Password',
  confirm_password: 'Confirm Password',
  update_password: 'Update Password',
  cannotBeEmpty: 'This field cannot be empty',
  notMatching: 'Passwords not matching',
  successToastLabelPasswordReset: 'Profile updated successfully',
};

const defaultConfig = { showDeleteSection: false };

/** All profile screens share these texts. */
export const useProfileTexts = () =>
  useTexts(SCREEN_NAME_MY_ACCOUNT, PROFILE_SCREEN_COMPONENT, defaultTexts);

export const useProfileConfig = () =>
  useConfig(SCREEN_NAME_MY_ACCOUNT, PROFILE_SCREEN_COMPONENT, defaultConfig);
