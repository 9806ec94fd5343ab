import { sumOf } from '../../shop/bill';
import type { Entry } from '../../shop/bill';
import { toAmount } from '../../shop/money';
import type { Order, OrderedLine } from '../../shop/orders/order';

type Row =
  | 'subTotal'
  | 'discount'
  | 'shipping'
  | 'assembly'
  | 'express'
  | 'paymentCharge'
  | 'giftCard'
  | 'points'
  | 'wallet';

/** In which row of an order's summary each amount is told. */
const rowOf: Record<Entry['kind'], Row> = {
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

/** The sum of a row, in whole currency units. What is taken off is not below 0. */
export const rowsOf =
  ({ bill, country }: Pick<Order, 'bill' | 'country'>) =>
  (row: Row): number =>
    Math.abs(toAmount(sumOf(bill.filter(({ kind }) => rowOf[kind] === row)), country));

export const totalOf = ({ bill, country }: Order): number => toAmount(sumOf(bill), country);

export const installationOf = ({ bill, country }: Order, { id }: OrderedLine): number =>
  rowsOf({ country, bill: bill.filter(({ line }) => line === id) })('assembly');
