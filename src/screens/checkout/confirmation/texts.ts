import { SCREEN_NAME_ORDER_CONFIRMATION } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

export interface OrderSummaryRow {
  /** Dot-separated path to the amount in the order. */
  id: string;
  label: string;
  /** Shown instead of zero. Without it, the row is hidden. */
  showEvenZero?: string;
  type?: 'redeem';
}

const orderSummaryItems: OrderSummaryRow[] = [
  { id: 'codCharges', label: 'COD charge' },
  { id: 'shippingCharge', label: 'Shipping fee', showEvenZero: 'Free' },
  { id: 'expressShippingCharge', label: 'Express Shipping fee' },
  { id: 'discountTotal', label: 'Discount', type: 'redeem' },
  { id: 'assemblyCharge', label: 'Assembly charge' },
  { id: 'giftCardInfo.redeemInfo.redeemedAmount', label: 'Gift Card', type: 'redeem' },
  { id: 'tovraRedeemInfo.redeemedAmount', label: 'Tovra Rewards', type: 'redeem' },
  { id: 'walletRedeemInfo.redeemedAmount', label: 'Velmora wallet', type: 'redeem' },
];

const defaults = {
  yourOrderHasBeenPlace: 'Your order has been placed',
  youWillReceiveAnEmailAt: 'We’ll email',
  onceYourOrderIsConfirmed: 'as soon as it’s confirmed.',
  shippingAddress: 'Delivery address',
  addressMobile: 'Address',
  telephoneMobile: 'Telephone',
  alternateTelephoneMobile: 'Alternate Telephone',
  paymentMethod: 'Payment',
  walletLabel: 'Wallet Redeemed',
  companyInfo: 'Company Info',
  companyName: 'Name',
  trnNo: 'TRN No',
  pickupAddress: 'Pickup address',
  receiverInformation: 'Pickup contact',
  name: 'Name',
  mobile: 'Mobile',
  contactDetails: 'Contact details',
  shipOrderSoon: 'We willl ship your order in multiple deliveries',
  shipmentNumberlabel: 'Shipment {current} of {total}',
  furnitureAndlargeItemDelivery: 'Furniture and Large Items',
  sanitaryAndLargeItemsDelivery: 'Sanitary & Large Items',
  deliveredBy: 'Delivered By',
  smallItemDelivery: 'Small Items Delivery',
  arrivedBy: 'Arrived by',
  qty: 'Qty',
  sku: 'SKU',
  to: 'To',
  email: 'Email',
  setInstallmentLabel: 'Set Installment date',
  orderno: 'Order number',
  orderSummery: 'Order summary',
  subtotal: 'Subtotal',
  orderSummaryItems,
  youPayed: 'Total',
  inclusiveOfAllTaxes: 'Including VAT',
  orderFailedMessage:
    'Your order is pending. You will receive an EMAIL and SMS once we process the request',
  continueShopping: 'CONTINUE SHOPPING',
};

export const useConfirmationTexts = () =>
  useTexts(SCREEN_NAME_ORDER_CONFIRMATION, 'Order Confirmation Data', defaults);
export type ConfirmationTexts = ReturnType<typeof useConfirmationTexts>;
