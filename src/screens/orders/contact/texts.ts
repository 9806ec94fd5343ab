import {
  COMPONENT_NAME_COMMON,
  ENQUIRY_FORM,
  GENERAL_CONFIGS,
} from '#/core/constants/componentKeys';
import { SCREEN_NAME_SPLASH } from '#/core/constants/screens';
import { type ByCountry, fillEmptyWithDefaults, useTexts } from '#/core/settings';

const callBackDefaults = {
  requestCallbackHeading: 'Request a Callback',
  name: 'Name',
  phoneCode: {} as ByCountry<string>,
  mobileNumber: 'Mobile Number',
  requestType: 'Please select request type',
  requestCallBackOptions: [
    'Placing New Order',
    'Delivery Related Queries',
    'Product Enquiries',
    'Refund / Credit Note',
    'Order Cancellation',
    'Others',
  ],
  fieldRequired: 'This field is required!',
  submitLabel: 'SUBMIT',
  requestCallBackSuccessMessage: 'Thank you for contacting. We will get back to you shortly.',
};

export const useCallBackTexts = () =>
  fillEmptyWithDefaults(
    callBackDefaults,
    useTexts(SCREEN_NAME_SPLASH, COMPONENT_NAME_COMMON, callBackDefaults),
  );

/** The settings have one message for all fields, but the name’s default differs. */
export const useNameRequiredMessage = () =>
  useTexts(SCREEN_NAME_SPLASH, COMPONENT_NAME_COMMON, { fieldRequired: 'Name is required!' })
    .fieldRequired;

const enquiryDefaults = {
  header: 'Speak to us',
  subHeader: 'Leave your details below and we will call back right away',
  phFirstName: 'First Name',
  phLastName: 'Last Name',
  phEmail: 'Email',
  phMobile: 'Mobile',
  phComments: 'Comments',
  selectYourNearestStore: 'Select Your Nearest Store',
  Submit: 'Submit',
  writeYourCommentsHere: 'Write your comments here',
  pleaseChooseAStore: 'Please choose a store',
  submitSuccess: 'Submitted successfully',
  submitError: 'Something went wrong',
};

export const useEnquiryTexts = () => useTexts(GENERAL_CONFIGS, ENQUIRY_FORM, enquiryDefaults);
