import { MY_ORDERS, PAGE } from '#/core/constants/componentKeys';
import { SCREEN_NAME_HOME, SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { useConfig, useTexts } from '#/core/settings';

const defaults = {
  t_returnRequestLabel: 'Return request',
  t_createReturnRequest: 'Create your return request',
  t_reasonForReturn: 'Reason for return',
  t_selectReason: 'Select Reason',
  reason: 'Reason',
  itemCondition: 'Item Condition',
  t_selectItemCondition: 'Select Item Condition',
  t_pickupTimeSlot: 'Pickup time slot',
  t_selectTimeSlot: 'Select time slot',
  timeSlotTitle: 'Time slots',
  t_transactionResolutionMode: 'Resolution mode',
  t_selectResolutionMode: 'Select Resolution mode',
  resolutionModeLabel: 'Resolution mode',
  t_refundResolutionAlert:
    'The refund will be processed immediately after confirming your return, it may take 7-14 working days to appear in your bank account',
  t_walletresolutionAlert:
    'The refund will be added to your wallet immediately after your return is confirmed. once added, It cannot be transferred to a card or converted to cash ',
  comments: 'Comments',
  t_maxChar: 'Maximum 250 characters allowed',
  submitLabel: 'Submit',
  t_pleaseChooseReason: 'Please choose reason',
  t_pleaseChooseItemCondition: 'Please choose item condition',
  t_chooseASlot: 'Choose a slot',
  t_pleasChooseResolution: 'Please choose resolution mode',
  t_uploadProductImages: 'Upload product images',
  t_writeAComment: 'Write a comment',
};

const defaultConfig = { switchResolutionAlert: true };

export const useReturnRequestTexts = () =>
  useTexts(SCREEN_NAME_MY_ACCOUNT, MY_ORDERS, defaults, 'mobileAppSpecific');

/** Explains how long the selected refund takes. */
export function useResolutionNote(resolution?: string) {
  const { t_refundResolutionAlert, t_walletresolutionAlert } = useReturnRequestTexts();
  const { switchResolutionAlert } = useConfig(SCREEN_NAME_HOME, PAGE, defaultConfig);
  if (!switchResolutionAlert) return '';
  if (resolution === 'refund') return t_refundResolutionAlert;
  return resolution === 'wallet' ? t_walletresolutionAlert.trim() : '';
}
