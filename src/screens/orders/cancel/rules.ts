import type { IconName } from '#/components';
import { PAYMENT_TYPE_CASHONDELIVERY, splitTenderRefunds } from '#/core/constants/payments';
import { checkIsBackToBack } from '#/core/orders';
import type { CancellableItem } from '#/core/records/orders';

import type { SelectionOption } from '../claims/SelectionSheet';
import { statusChecker } from '../shipment/status';
import type { CancelTexts } from './texts';

export function getCancellationState(
  item: CancellableItem,
  shipmentNo: string,
  cancelStatuses: string[],
) {
  const status = (item.Status ?? '').replaceAll(' ', '').toLowerCase();
  const isBackToBack = checkIsBackToBack(shipmentNo);
  const isBeingCancelled =
    cancelStatuses.includes(status) ||
    ['canceled', 'cancelpending'].includes(statusChecker(item.Status).status);
  const isInApp = item.isFlowLs === '1' || isBackToBack;
  return {
    status,
    isBackToBack,
    isBeingCancelled,
    isInApp,
    canBeCancelled: !isBeingCancelled && item.isCancelEligible === true && isInApp,
    /** Unpaid, so there’s nothing to refund. */
    isCashOnDelivery: item.PaymentMode === PAYMENT_TYPE_CASHONDELIVERY,
  };
}

type State = ReturnType<typeof getCancellationState>;

interface Note {
  applies: (item: CancellableItem, state: State) => boolean;
  icon: IconName;
  text: keyof CancelTexts;
}

/** The first matching note is shown. */
const notes: Note[] = [
  {
    applies: (_, { status }) => status === 'cancelrejected',
    icon: 'alert',
    text: 'cancelationRejectedNote',
  },
  {
    applies: ({ isCancelEligible }, { isBeingCancelled, isInApp }) =>
      isCancelEligible === false && !isBeingCancelled && isInApp,
    icon: 'info',
    text: 'eligibleForCancellation',
  },
  {
    applies: (_, { status, isBackToBack }) => status === 'cancelpending' && !isBackToBack,
    icon: 'info',
    text: 'cancelationIsRequested',
  },
  {
    applies: ({ isCancelEligible, isFlowLs }, { isBackToBack, isBeingCancelled }) =>
      isCancelEligible === false && isFlowLs === '0' && !isBackToBack && !isBeingCancelled,
    icon: 'alert',
    text: 'cantProcessCancelation',
  },
];

export const getCancellationNote = (item: CancellableItem, state: State) =>
  notes.find(({ applies }) => applies(item, state));

/**
 * Orders paid with several payment methods can only be refunded to the wallet, unless the methods
 * are refunded separately.
 */
export function getCancellationResolutions(
  item: CancellableItem,
  modes: SelectionOption[],
  restrictedMethods: string[],
): SelectionOption[] {
  const { PaymentMode = '', walletAmount, tovraAmount, giftCardAmount } = item;
  if (!restrictedMethods.includes(PaymentMode)) return modes;
  const isSplit = [walletAmount, tovraAmount, giftCardAmount].some((amount) => Number(amount) > 0);
  const isRefundedSeparately =
    splitTenderRefunds[PaymentMode as keyof typeof splitTenderRefunds] === 'apart';
  const allowed = isSplit && !isRefundedSeparately ? ['wallet'] : ['refund', 'wallet'];
  return modes.filter(({ value = '' }) => allowed.includes(value));
}

/** Explains how long the refund takes. */
export function getRefundNote(resolution: string | undefined, texts: CancelTexts) {
  if (resolution === 'refund') return texts.refundProcessConfirmationNote;
  return resolution === 'wallet' ? texts.reflectedWalletNote : '';
}
