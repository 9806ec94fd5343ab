import { MY_ORDERS } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

const defaults = {
  askForHelp: 'Ask for Help?',
  askAHelp: 'Ask a Help?',
  askYourQuestionsMobileLabel: 'Ask your delivery related questions?',
  shippingRefIdLabelMobile: 'Shipping Ref ID {shippingRefId}',
  queriesLabel: 'Delivery related queries',
  itemCancellation: 'Item Cancellation',
  doYouneedHelpMobileLabel:
    'Do you need any help with your shipment? please share your inquiries here, we are happy to help',
  alreadyGeneratedRequest:
    'You have already made a request. please wait for a reply from our customer care team',
  writeYourQuestionsMobileLabel: 'Write your questions',
  maximumChar: 'Maximum 250 characters allowed',
  sendMobileLabel: 'Send',
  commentError: 'required field*',
  submitSuccess: 'Question submitted successfully',
  replySuccess: 'You reply recoreded',
  submitError: 'Question submission failed',
  t_ohsorry: 'Oh!! Sorry',
  t_doyouWantCancel: 'Do you want to cancel your items',
  yesProceed: ' YES PROCEED',
  noThanks: 'NO, THANKS',

  viewYourQueries: 'View your shipment queries',
  q: 'Q:',
  ans: 'Ans:',
  reply: 'Reply',
  you: 'You',
  seller: 'Seller',
  admin: 'Admin',
  waiting: 'Waiting for reply',
  showMoreLabel: 'Show more',
  showLess: ' Show less',
};

export const useHelpTexts = () => useTexts(SCREEN_NAME_MY_ACCOUNT, MY_ORDERS, defaults);
