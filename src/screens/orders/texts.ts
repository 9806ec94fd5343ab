import { MY_ORDERS } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { type ByCountry, useConfig, useTexts } from '#/core/settings';

const defaults = {
  orders: 'Orders',
  orderDesc: 'View your order history and check the delivery status for items',
  onlineLabel: 'Online',
  storeLabel: 'Store',
  placedOnMobile: 'Placed on {created_at}',
  qty: 'QTY',
  status: 'status',
  orderDetails: 'Order Details',
  reviewDelivery: 'Review delivery',
  reviewHowTheDeliveryWent: 'Review how the delivery went',
  reviewProduct: 'Review Product',
  helpOthersKnowWhatToBuy: 'Help others know what to buy',
  reviewSeller: 'Review Seller',
  itemBoughtFromSeller: 'Items bought from this seller:',

  orderId: 'Order ID',
  somethingWrong: 'Something went wrong',
  returnInstructionHeader: 'Return T&C',
  returnDec:
    'Some item is not eligible for exchange or return. Please ensure your purchase decision is final, as all  sales are considered final for this product.',

  shipmentHeaderLabelMobile: 'Shipment {current} of {total} {shipmentNo}',
  deliveryScheduledOnMobile: '{date} {timeSlot}',
  deliveryRescheduledOnMobile: '{date} {timeSlot}',
  partiallyDeliveredOnMobile: '{date} {timeSlot}',
  outForDeliveryOnMobile: '{date} {timeSlot}',
  deliveredOnMobileV2: 'on {date} {timeSlot}',
  expectDeliveryDateMobile: 'Expect Delivery on {date}',
  didYouReceived: 'Did you received this shipment?',
  didYouReceivedDescription:
    'Please confirm if you have received your products. Contact us if there are any issues.',
  yesReceived: 'Yes, Received',
  warningLabel: 'Warning',
  areYouSure: 'Are you sure you want to confirm this shipment as delivered?',
  cancelLabel: 'Cancel',
  okLabel: 'OK',
  deliveryConfirmedLabel: 'Delivery confirmed successfully',
  deliveryConfirmationFailed: 'Delivery confirmation failed',
  rescheduleDelivery: 'Reschedule Delivery',
  downloadInvoiceLabel: 'Download Invoice',
  fileDownloadedSuccess: 'File downloaded successfully..',

  name: 'Name:',
  t_itemCode: 'Item code:',
  recipientDetails: 'Recipient Details',
  to: 'To',
  email: 'E-mail',
  mobileNo: 'Mobile No',
  message: 'Message',
  template: 'Template',
  scheduledOn: 'Scheduled on',
  installationFeelabel: 'Installation Fee',
  itemcancelledLabel: 'This item cancelled',
  requestedForCancellationLabel: 'This item requested for cancellation',
  cancelrejectedLabel: 'Cancel Rejected',
  viewDetails: 'View Details',
  returnRequestLabel: 'Return Request',
};

const defaultConfig = {
  orderFilterValue: '-12',
  hideDeliveryReview: false,
  hideProductReview: false,
  enableReturnInstructions: false,
  hideVerificationButtonNew: false,
  enableEncryption: false,
  disableInvoicButtonV3: false,
  enableInsallation: { ae: true } as ByCountry<boolean>,
  cancelStatuses: ['canceled', 'cancelpending', 'cancelrejected'],
};

export const useOrderTexts = () => useTexts(SCREEN_NAME_MY_ACCOUNT, MY_ORDERS, defaults);
export const useOrderConfig = () => useConfig(SCREEN_NAME_MY_ACCOUNT, MY_ORDERS, defaultConfig);
