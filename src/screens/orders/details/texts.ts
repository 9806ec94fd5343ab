import { SCREEN_NAME_ORDER_CONFIRMATION } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

const defaults = {
  shippingAddress: 'Shipping Address',
  nameLabel: 'Name',
  addressMobile: 'Address',
  telephoneLabel: 'Telephone',
  alternatetelephoneMobile: 'Alternate Telephone',
  companyInfoMobile: 'Comapany Info',
  companyName: 'Comapny Name',
  trnNoLabel: 'TRN No',
  pickupAddress: 'Pickup address',
  locationMap: 'View on map',
  receiverInformation: 'Pickup contact',
  name: 'Name',
  mobile: 'Mobile',
  yourContact: 'Your Contact Details',
  giftCardLabelName: 'Name',
  giftCardLabelEmail: 'Email',
  giftCardLabelMobile: 'Mobile',
  paymentMethod: 'Payment Method',
  walletlabel: 'Wallet redeemed',
  orderSummery: 'Order summary',
  subtotal: 'Subtotal',
  youPayed: 'Total',
  inclusiveOfAllTaxes: 'Including VAT',
};

/** Order details share the texts of the order confirmation. */
export const useDetailTexts = () =>
  useTexts(SCREEN_NAME_ORDER_CONFIRMATION, 'Order Confirmation Data', defaults);
