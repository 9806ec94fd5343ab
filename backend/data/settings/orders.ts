/*
 * Holds the wording for orders, cancellations, returns and reviews as separate component settings,
 * which account.ts and home.ts place into their screens. Refund texts pass through
 * getRefundMessages, once for each way of refunding, while the module loads. The review choices
 * are two shared objects assigned to star ratings. Placeholders such as {date} stay in the strings
 * untouched.
 */
import { getRefundMessages } from '#/core/orders/refundMessages';

import { enabledInAllCountries } from './screen';
import type { ComponentSettings } from './screen';

/** Shared by the order history, order details, questions, rescheduling and returns. */
export const myOrders: ComponentSettings = {
  english: {
    returnDec: 'Some items are final sale and can’t be exchanged or returned.',
    expectDeliveryDateMobile: 'Expected on {date}',
    outForDeliveryOnMobile: 'Out for delivery: {date} {timeSlot}',
    askForHelp: 'Need help?',
    askAHelp: 'Need help?',
    askYourQuestionsMobileLabel: 'Questions about your delivery?',
    doYouneedHelpMobileLabel:
      'Need help with your shipment? Send us your question and we’ll be happy to help.',
    alreadyGeneratedRequest:
      'We’ve already received your request. Our customer care team will get back to you.',
    commentError: 'Required field*',
    replySuccess: 'Your reply was sent',
    t_ohsorry: 'We’re sorry',
    t_doyouWantCancel: 'Do you want to cancel your items?',
    t_walletresolutionAlert:
      'We’ll refund your wallet as soon as your return is confirmed. Wallet credit can’t be transferred to a card or withdrawn as cash ',
    didYouReceived: 'Did you receive this shipment?',
    itemcancelledLabel: 'This item was cancelled',
    requestedForCancellationLabel: 'Cancellation requested',
    email: 'Email',
  },
  config: { enableReturnInstructions: true, enableEncryption: true },
};

export const itemCancellation: ComponentSettings = {
  english: {
    cantProcessCancelation:
      'We can’t process the cancellation at the moment. Please try again later.',
    cancelationIsRequested: 'Cancellation requested',
    cancelationRejectedNote: 'We couldn’t cancel this item. Please contact customer care.',
  },
  config: { mobilaAppCancellationFlags: enabledInAllCountries },
};

/**
 * Wallet refunds and refunds to the original payment method each supply the same four stages:
 * requested, underWay, issued and credited. Only the credited texts contain {currency} and
 * {amount}. The 7-day bank delay is repeated in all four texts of the second group and is absent
 * from the wallet group, so a change to that period means editing four sentences.
 */
export const returns: ComponentSettings = {
  english: {
    t_subHeader: 'Return date - {date}',
    returnedOn: 'Return date',
    walletModeMessages: getRefundMessages({
      requested: 'We’ll refund your wallet once we’ve picked up your return.',
      underWay: 'We’re processing your refund to your wallet.',
      issued: 'We’ve issued your refund to your wallet.',
      credited: 'Refund complete: we’ve added {currency} {amount} to your wallet.',
    }),
    originalPaymentModeMessages: getRefundMessages({
      requested:
        'We’ll refund you once we’ve picked up your return. It may take up to 7 days to appear in your bank account, sometimes longer.',
      underWay:
        'We’re processing your refund. Once issued, it may take up to 7 days to appear in your bank account, sometimes longer.',
      issued:
        'We’ve issued your refund. It may take up to 7 days to appear in your bank account, sometimes longer.',
      credited:
        'Your refund of {currency} {amount} is complete. It may take up to 7 days to appear in your bank account, sometimes longer.',
    }),
  },
};

/**
 * Has one option more than praise, the one for a missing order, which would make no sense as a
 * compliment. The remaining options are worded alike and in the same order, so edit both lists
 * together.
 */
const criticism = {
  question: 'ما هي ملاحظاتك؟',
  options: ['التغليف', 'موعد التوصيل', 'تتبّع الطلب', 'سلوك سائق التوصيل', 'طلب مفقود', 'أخرى'],
};
const praise = {
  question: 'ما هي ملاحظاتك الإيجابية؟',
  options: ['التغليف', 'موعد التوصيل', 'تتبّع الطلب', 'سلوك سائق التوصيل', 'أخرى'],
};

/**
 * Keys 1 to 5 are the ratings: 1, 2 and 3 ask for criticism, while 4 and 5 ask what went well. A
 * rating of 3 thus counts as a complaint. The ratings in a group point to the same object, so
 * giving one of them its own options means giving it a separate object first. The limit of 250
 * characters is only wording here; nothing in these settings enforces it.
 */
export const reviewPopup: ComponentSettings = {
  english: {
    rateYourExperiance: 'Rate your experience',
    forHelpingUsLabel: 'Your feedback helps us and other shoppers.',
    maxLabel: 'Maximum 250 characters allowed',
    individualProductQuestion: 'Do you want to rate products individually?',
    yourShipmentIdLabel: 'Your shipment',
  },
  arabic: { reviewOptions: { 1: criticism, 2: criticism, 3: criticism, 4: praise, 5: praise } },
};
