import { MY_CART_ORDER_SUMMARY } from '#/core/constants/componentKeys/cart';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

/** A row of the summary that is defined in the settings. */
export interface OrderSummarySection {
  id: string;
  /** The path of the row’s value in the cart, separated by full stops. */
  idV2?: string;
  label?: string;
  conditions?: { hideIfZeroAmount?: boolean };
  hideInCartV2?: boolean;
}

/** Rows for all amounts, if there are no settings. */
const createSections = (
  shipping: string,
  cash: string,
  payment: string,
  promotions: string,
): OrderSummarySection[] => [
  { id: 'shipping_amount', idV2: 'cartMeta.shipping', label: shipping },
  { id: 'cod_charge', idV2: 'paymentMethod.charge', label: cash, hideInCartV2: true },
  { id: 'payment_charges', idV2: 'paymentMethod.charge', label: payment, hideInCartV2: true },
  {
    id: 'promotions',
    idV2: 'discountApplied',
    label: promotions,
    conditions: { hideIfZeroAmount: true },
  },
];

const defaults = {
  header: 'Order summary',
  subHeader: 'Subtotal',
  sections: createSections('Shipping', 'Cash on delivery charge', 'Payment charge', 'Promotions'),
  footerLabel: 'Total',
  subFooterLabel: 'Including VAT',
  assemblyCharges: 'Assembly charges',
  giftCardLabel: 'Gift Card',
  expressLabel: 'Express Delivery Charge',
  tovraRewards: 'Tovra Rewards',
  installationChargesLabel: 'Installation Charges',
  onlineWalletLabel: 'Online wallet',

  freeLabel: 'Free',
  detailsLabel: 'Details',
  clickHereFor: 'Click here for',
  shipiingtAndC: 'Shipping T&C',
  shippingHeader: 'Shipping Fees',
  shippedAndDelivered: 'Shipped and delivered by ${sellerName}',
  howMuchAwayLabel: 'You are {currency} {howMuchAway} away from free Shipping',
  congratsLabel: 'Congratulations! You have got Free Shipping',
  howShippingApplies: 'How Shipping Fee Applies',
  largeItemHeaderLabel: 'Furniture, Sanitary & Large Items Shipping',
  largeItemFooterLabel:
    'This fee applies to furniture and large items which are shipped and assembled by Velmora Home',
  smallItemsHeader: 'Household & Small Items Shipping',
  smallItemFooterInfo:
    'This fee applies to items which are small and easy to assemble. Assembly not provided.',
  shippingInfoDescription:
    '{currency} {shippingFee} on Orders Below {currency} {freeShippinhValueAbove}',
  totalLabel: 'Total',
};

export const useSummaryTexts = () =>
  useTexts(SCREEN_NAME_MY_CART, MY_CART_ORDER_SUMMARY, defaults, 'mobilaAppSpecific');
