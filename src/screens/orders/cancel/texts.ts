import { splitTenderRefunds } from '#/core/constants/payments';
import { CANCEL_ITEM_SCREEN, SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { useConfig, useTexts } from '#/core/settings';

import type { SelectionOption } from '../claims/SelectionSheet';

const defaults = {
  cancelItem: 'Cancel Items',
  eligibleItemsThatNotShipped:
    'Eligible items that have not yet been shipped can be cancelled here',
  reasonForCancellation: 'Reason for Cancellation',
  transactionResolution: 'Resolution Mode',
  cancelationStatus: 'Cancellation Status',
  eligibleForCancellation: 'This item cannot be cancelled',
  cantProcessCancelation:
    "We can't process the cancellation at the moment. Please try after some time.",
  cancelationIsRequested: 'This item is requested for cancelation',
  cancelationRejectedNote: 'Item cancellation is rejected. Please contact our customer support',
  cancelLabel2: 'CANCEL',
  cancelLabel: 'Cancel',
  confirmLabel: 'Confirm',
  areYouSureLabel:
    'Are you sure you want to cancel these items? Item cancellation cannot be undone.',
  itemCancelledSuccessFully: 'Item cancelled successfully',
  t_choose_resolution: 'Please choose resolution',
  t_choose_reason: 'Please choose reason',
  t_labelIfDate: 'by {formattedDate}',
  t_buttonLabel: 'Track Cancel Request',
  trackingFailed: 'No records found',
  reflectedWalletNote: 'Refund to wallet is issued immediately after confirming your cancellation.',
  refundProcessConfirmationNote:
    'The refund is processed immediately upon confirming your cancellation. Once issued, it may take up to 7-14 working days for the amount to be reflected in your bank account. Please note that in some cases, refunds may take longer to be reflected in your account.',
  cancelationReasonOptions: [
    { id: 1, label: 'I Changed my mind' },
    { id: 2, label: 'I forgot to use my coupon' },
    { id: 3, label: 'No reason' },
    { id: 4, label: 'Item no longer needed' },
    { id: 5, label: 'I believe this item is fake' },
  ] as SelectionOption[],
  cancelationResolutionModes: [
    { id: 1, value: 'refund', label: 'Refund to original mode of payment' },
    { id: 2, value: 'wallet', label: 'Refund to your wallet balance' },
  ] as SelectionOption[],
};

const defaultConfig = {
  /** In lower case and without spaces. */
  cancelStatuses: ['canceled', 'cancelpending', 'cancel'],
  /** Payment methods with restricted refund options. */
  resolutionModeConfigs: Object.entries(splitTenderRefunds).flatMap(([code, refundType]) =>
    refundType === 'anywhere' ? [] : code,
  ),
};

export const useCancelTexts = () =>
  useTexts(SCREEN_NAME_MY_ACCOUNT, CANCEL_ITEM_SCREEN, defaults, 'mobileAppSpecific');
export const useCancelConfig = () =>
  useConfig(SCREEN_NAME_MY_ACCOUNT, CANCEL_ITEM_SCREEN, defaultConfig);

export type CancelTexts = typeof defaults;
