import { sumOf } from '../../shop/bill';
import type { BillEntry } from '../../shop/bill';
import { fromMinorUnits } from '../../shop/money';
import type { Order, OrderedLine } from '../../shop/orders/order';

type SummaryRow =
  | 'subTotal'
  | 'discount'
  | 'shipping'
  | 'assembly'
  | 'express'
  | 'paymentCharge'
  | 'giftCard'
  | 'points'
  | 'wallet';

const rowOf: Record<BillEntry['kind'], SummaryRow> = {
  goods: 'subTotal',
  promotion: 'discount',
  coupon: 'discount',
  shipping: 'shipping',
  assembly: 'assembly',
  installation: 'assembly',
  express: 'express',
  payment: 'paymentCharge',
  giftCard: 'giftCard',
  points: 'points',
  wallet: 'wallet',
};

/** Returns the amount of a summary row in major units. Discounts are positive too. */
export const summaryAmountsOf =
  ({ bill, country }: Pick<Order, 'bill' | 'country'>) =>
  (row: SummaryRow): number =>
    Math.abs(fromMinorUnits(sumOf(bill.filter(({ kind }) => rowOf[kind] === row)), country));

export const totalOf = ({ bill, country }: Order): number => fromMinorUnits(sumOf(bill), country);

export const installationOf = ({ bill, country }: Order, { id }: OrderedLine): number =>
  summaryAmountsOf({ country, bill: bill.filter(({ line }) => line === id) })('assembly');
