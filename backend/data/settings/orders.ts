import { getRefundMessages } from '#/core/orders/refundMessages';

import type { ComponentSettings } from './screen';

/** Order history, order details, shipments, questions, rescheduling and returns share their texts. */
export const myOrders: ComponentSettings = {
  english: {
    returnDec:
      'Some items cannot be exchanged or returned. Please be sure of your choice: the sale of such items is final.',
    expectDeliveryDateMobile: 'Expected on {date}',
    askForHelp: 'Need help?',
    askAHelp: 'Need help?',
    askYourQuestionsMobileLabel: 'Questions about the delivery?',
    doYouneedHelpMobileLabel:
      'Do you need help with your shipment? Write your question here, and we are happy to help.',
    alreadyGeneratedRequest:
      'You have already made a request. Please wait for a reply from our customer care team.',
    commentError: 'Required field*',
    replySuccess: 'Your reply was sent',
    t_ohsorry: 'We are sorry',
    t_doyouWantCancel: 'Do you want to cancel your items?',
    t_walletresolutionAlert:
      'The refund is added to your wallet as soon as your return is confirmed. From there it cannot be transferred to a card or paid out in cash ',
    didYouReceived: 'Did you receive this shipment?',
    itemcancelledLabel: 'This item was cancelled',
    requestedForCancellationLabel: 'Cancellation of this item was requested',
  },
  config: { enableReturnInstructions: true, enableEncryption: true },
};

export const itemCancellation: ComponentSettings = {
  english: {
    cantProcessCancelation:
      'We can’t process the cancellation at the moment. Please try again later.',
    cancelationIsRequested: 'Cancellation of this item was requested',
    cancelationRejectedNote: 'The cancellation was rejected. Please contact our customer support',
  },
  config: { mobilaAppCancellationFlags: { ae: true, bh: true, qa: true, om: true } },
};

export const returns: ComponentSettings = {
  english: {
    t_subHeader: 'Return date - {date}',
    returnedOn: 'Return date',
    walletModeMessages: getRefundMessages({
      requested:
        'We refund you once we have picked up your return. The amount then goes to your wallet.',
      underWay: 'Your refund is under way, and goes to your wallet.',
      issued: 'Your refund was issued and goes to your wallet.',
      credited: 'Your refund is complete: {currency} {amount} went to your wallet.',
    }),
    originalPaymentModeMessages: getRefundMessages({
      requested:
        'We refund you once we have picked up your return. It may take up to 7 days until your bank shows it, and longer in some cases.',
      underWay:
        'Your refund is under way. Once issued, it may take up to 7 days until your bank shows it, and longer in some cases.',
      issued:
        'Your refund was issued. It may take up to 7 days until your bank shows it, and longer in some cases.',
      credited:
        'Your refund of {currency} {amount} is complete. It may take up to 7 days until your bank shows it, and longer in some cases.',
    }),
  },
};

const toImprove = {
  question: 'ما هي ملاحظاتك؟',
  options: ['التغليف', 'موعد التوصيل', 'تتبّع الطلب', 'سلوك سائق التوصيل', 'طلب مفقود', 'أخرى'],
};
const praise = {
  question: 'ما هي ملاحظاتك الإيجابية؟',
  options: ['التغليف', 'موعد التوصيل', 'تتبّع الطلب', 'سلوك سائق التوصيل', 'أخرى'],
};

export const reviewPopup: ComponentSettings = {
  english: {
    rateYourExperiance: 'Rate your experience',
    forHelpingUsLabel: 'Your opinion helps us and other shoppers.',
    maxLabel: 'Maximum 250 characters allowed',
    individualProductQuestion: 'Do you want to rate products individually?',
    yourShipmentIdLabel: 'Your shipment',
  },
  arabic: { reviewOptions: { 1: toImprove, 2: toImprove, 3: toImprove, 4: praise, 5: praise } },
};
