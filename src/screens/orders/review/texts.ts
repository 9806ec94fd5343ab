import { COMPONENT_NAME_REVIEW_QUICKPOPUP } from '#/core/constants/componentKeys';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

const defaults = {
  more: 'More',
  deliveredOn: 'Delivered On',
  submitLabel: 'Submit',
  thankyouLabel: 'Thank you',
  forHelpingUsLabel: "For helping us. You're amazing",

  rateYourExperiance: 'Rate Your Experiance',
  weValueYourFeedback: 'We value your Feedback',
  yourShipmentIdLabel: 'Your Shipment Id',
  howWasYourOverallDeliveryExperience: 'How was your overall delivery experience?',
  pleaseRateTheDelivery: 'Please rate the delivery',
  pleaseChooseOneoption: 'Please choose one option',

  productExperience: 'Product Experience',
  rateThisProduct: 'Rate this Product',
  youReceivedThisItem: 'You received this item',
  skuLabel: 'Sku',
  howWastheOverallexperience: 'How was your overall experience?',
  howWasYourExperience: 'How was your experience?',
  writeProductFeedback: 'Write a product Feedback',
  titleLabel: 'Title',
  writeYourFeedbackHere: 'Write your feedback here',
  maxLabel: 'Maximum 250 charecters allowed',
  uploadImage: 'Upload your images',
  takePhoto: 'Take Photo',
  choosePhoto: 'Choose Photo',
  individualProductQuestion: 'Do you want to rate products individualy?',
  bulkProductQuestion: 'Do you want to rate all products together?',
  clickHere: 'Click Here',
  pleaseRateTheProduct: 'Please rate the product',
  pleaseEnterATitle: 'Please enter a title',
  pleaseWriteAReview: 'Please write a review',
};

export const useReviewTexts = () =>
  useTexts(SCREEN_NAME_HOME, COMPONENT_NAME_REVIEW_QUICKPOPUP, defaults);

export const formatFullName = (customer?: {
  firstName?: string | null;
  lastName?: string | null;
}) => [customer?.firstName, customer?.lastName].filter(Boolean).join(' ');
