import { formatDeduction, formatMoney } from '#/core/format';
import type { OrderRecord } from '#/core/records/orders';
import { getByPath } from '#/core/settings';

/** A row of the order's summary, as the settings may give it. */
export interface OrderSummaryItem {
  /** Where the order keeps the amount: names joined by full stops. */
  id: string;
  title: string;
  /** For a discount without a coupon. */
  minimalTitle?: string;
  uniqueId?: 'discount';
  /** Where the order keeps the coupon's `title` and `couponCode`. */
  couponCodeDetails?: string;
  /** Paid already, by a gift card, points or the wallet; or no longer to be paid. */
  type?: 'redeem' | 'cancelled';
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
  { id: 'cancelledAmount', title: 'Cancelled or returned', type: 'cancelled' },
];

/** What a row shows of an order; nothing where there is no amount. */
export function getSummaryRow(order: OrderRecord, item: OrderSummaryItem) {
  const amount = Number(getByPath(order, item.id));
  if (!(amount > 0)) return undefined;
  const isDeduction = item.uniqueId === 'discount' || !!item.type;
  const value = formatMoney(order.currency, amount);
  return {
    label: labelOf(order, item),
    value: isDeduction ? formatDeduction(value) : value,
    isRedeemed: item.type === 'redeem',
  };
}

function labelOf(order: OrderRecord, item: OrderSummaryItem): string {
  if (item.uniqueId !== 'discount') return item.title;
  const coupon = getByPath(order, item.couponCodeDetails) as OrderRecord['promotionInfo'];
  if (!coupon?.title || !coupon.couponCode) return item.minimalTitle ?? item.title;
  const { title, couponCode } = coupon;
  return item.title.replace('{title}', () => title).replace('{couponCode}', () => couponCode);
}

/** How it was paid, with the wallet where that took part. */
export function getPaymentText(
  { paymentInfo, walletRedeemInfo }: OrderRecord,
  wallet: string,
): string {
  const { paymentMode, title = '' } = paymentInfo ?? {};
  if (!(Number(walletRedeemInfo?.redeemedAmount) > 0)) return title;
  return paymentMode === 'free' ? wallet : `${title} & ${wallet}`;
}
