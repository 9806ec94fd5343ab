import { formatDeduction, formatMoney } from '#/core/format';
import type { OrderRecord } from '#/core/records/orders';
import { getByPath } from '#/core/settings';

/** A configurable row of the order summary. */
export interface OrderSummaryItem {
  /** Dot-separated path to the amount in the order. */
  id: string;
  title: string;
  /** For discounts without a coupon. */
  minimalTitle?: string;
  uniqueId?: 'discount';
  /** Path to the object with the coupon’s `title` and `couponCode`. */
  couponCodeDetails?: string;
  /** Paid by gift card, points or wallet. */
  type?: 'redeem';
}

export const orderSummaryItems: OrderSummaryItem[] = [
  { id: 'shippingInfo.shippingFeeDetails.shippingAmt', title: 'Shipping and Handling Fee' },
  { id: 'paymentInfo.codFee', title: 'Cash on delivery charge' },
  {
    id: 'promotionInfo.discountAmt',
    title: 'Discount({title}:{couponCode})',
    minimalTitle: 'Discount',
    uniqueId: 'discount',
    couponCodeDetails: 'promotionInfo',
  },
  { id: 'shippingInfo.assemblyCharge', title: 'Assembly charge' },
  { id: 'giftCardInfo.redeemInfo.redeemedAmount', title: 'Gift Card', type: 'redeem' },
  { id: 'shippingInfo.expressShippingCharge', title: 'Express Shipping fee' },
  { id: 'tovraRedeemInfo.redeemedAmount', title: 'Tovra Rewards', type: 'redeem' },
  { id: 'walletRedeemInfo.redeemedAmount', title: 'Online wallet', type: 'redeem' },
];

/** Undefined if the order doesn’t have this amount. */
export function getSummaryRow(order: OrderRecord, item: OrderSummaryItem) {
  const amount = Number(getByPath(order, item.id));
  if (!(amount > 0)) return undefined;
  const isDeduction = item.uniqueId === 'discount' || !!item.type;
  const value = formatMoney(order.currency, amount);
  return {
    label: getLabel(order, item),
    value: isDeduction ? formatDeduction(value) : value,
    isRedeemed: item.type === 'redeem',
  };
}

function getLabel(order: OrderRecord, item: OrderSummaryItem): string {
  if (item.uniqueId !== 'discount') return item.title;
  const coupon = getByPath(order, item.couponCodeDetails) as OrderRecord['promotionInfo'];
  if (!coupon?.title || !coupon.couponCode) return item.minimalTitle ?? item.title;
  const { title, couponCode } = coupon;
  return item.title.replace('{title}', () => title).replace('{couponCode}', () => couponCode);
}

export function getPaymentText(
  { paymentInfo, walletRedeemInfo }: OrderRecord,
  wallet: string,
): string {
  const { paymentMode, title = '' } = paymentInfo ?? {};
  if (!(Number(walletRedeemInfo?.redeemedAmount) > 0)) return title;
  return paymentMode === 'free' ? wallet : `${title} & ${wallet}`;
}
