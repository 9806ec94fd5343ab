import { RETURN_LIST_COMPONENT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

import { originalPaymentModeMessages, walletModeMessages } from './details/refundMessages';

const defaults = {
  t_header: '#Return ID: {returnId}',
  returnedOn: 'Return on',
  statusLabel: 'Status',
  t_completed: 'Completed',
  t_canceled: 'Cancelled',
  t_confirmed: 'Confirmed',
  t_rejected: 'Rejected',
  t_processing: 'Processing',
  t_pending: 'Pending',
  t_approved: 'Approved',

  t_subHeader: 'Return on - {date}',
  returnStatus: 'Return status',
  trackReturn: 'Track Return Request',
  t_formattedDate: 'by {formattedDate}',
  t_no_tracking_info: 'Something went wrong',
  walletModeMessages,
  originalPaymentModeMessages,
  t_returnPickup: 'Return pickup',
  pickAddressLabel: 'Pickup Address',
  t_resolution: 'Resolution mode',
  t_itemCondition: 'Item Condition',
  t_reason: 'Reason for return',
  t_timeSlot: 'Time Slot',
  t_comments: 'Comments',
  t_uploadedImages: 'Uploaded images',
  t_refundToOriginalMode: 'Refund to original mode',
  t_refundToWallet: 'Refund to wallet balance',
  t_exchange: 'Exchange',
};

export const useReturnTexts = () =>
  useTexts(SCREEN_NAME_MY_ACCOUNT, RETURN_LIST_COMPONENT, defaults, 'mobileAppSpecific');
