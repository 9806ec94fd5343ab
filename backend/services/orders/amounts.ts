import { sumOf } from '../../shop/bill';
import type { Entry } from '../../shop/bill';
import { toAmount } from '../../shop/money';
import type { Order, OrderedLine } from '../../shop/orders/order';

/** What an order cost, in the rows in which the order services tell it. Nothing is below 0. */
export function amountsOf({ bill, country }: Pick<Order, 'bill' | 'country'>) {
  const sum = (...kinds: Entry['kind'][]) => Math.abs(toAmount(sumOf(bill, ...kinds), country));
  return {
    subTotal: sum('goods'),
    discount: sum('promotion', 'coupon'),
    shipping: sum('shipping'),
    assembly: sum('assembly', 'installation'),
    express: sum('express'),
    paymentCharge: sum('payment'),
    giftCard: sum('giftCard'),
    points: sum('points'),
    wallet: sum('wallet'),
    total: sum(),
  };
}

export const installationOf = ({ bill, country }: Order, { id }: OrderedLine): number =>
  amountsOf({ country, bill: bill.filter(({ line }) => line === id) }).assembly;
