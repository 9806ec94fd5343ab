/*
 * Works out what is still on its way to a customer or held back: wallet payments of unpaid orders,
 * points of undelivered orders, and wallet refunds. The results are computed from orders and
 * claims on every call and never stored. An entry therefore drops out by itself once its order or
 * claim moves on.
 */
import type { BalanceAccount, Transaction } from '../balanceAccounts';
import type { MinorUnits } from '../money';
import type { Shop } from '../state';
import type { Country, Customer } from '../types';
import { orders } from '.';
import { returnsOf } from './afterSales';
import { hasReached } from './claims';
import { linesOf } from './order';
import { pointsFor } from './points';
import { refundDestination } from './refunds';
import { isAwaitingDelivery } from './shipmentStatus';

/** Wallet payments of orders that aren’t fully paid yet. */
export function heldTransactionsOf(shop: Shop, { transactions }: BalanceAccount): Transaction[] {
  const unpaid = [...orders(shop).values()].filter(({ state }) => state === 'unpaid');
  // Transactions point to their order by reference only, so they are matched on that.
  return transactions.filter(({ order }) => unpaid.some(({ reference }) => reference === order));
}

/** Points that the customer will earn once their orders are delivered. */
export const pendingPoints = (shop: Shop, { _id, loyalty }: Customer): MinorUnits =>
  [...orders(shop).values()]
    .filter((order) => order.customerId === _id && isAwaitingDelivery(order))
    .reduce((sum, order) => sum + (loyalty ? pointsFor(order, loyalty) : 0), 0);

/** Refunds to the wallet that haven’t been credited yet. */
export function pendingRefunds(shop: Shop, { _id }: Customer, country: Country): Transaction[] {
  // Each cancelled line carries its own claim. It is paired with its order here so that
  // cancellations and returns can share the steps below.
  const cancelled = [...orders(shop).values()]
    .filter(({ customerId }) => customerId === _id)
    .flatMap((order) =>
      linesOf(order).flatMap(({ cancellation }) =>
        cancellation ? [{ order, claim: cancellation }] : [],
      ),
    );
  const returned = returnsOf(shop, _id).map((claim) => ({ order: claim.order, claim }));
  // Only shares bound for the wallet count. With 300 from the wallet and 700 from the payment
  // method, the resolution "refund" lists just the 300, as the rest goes back to the method; other
  // resolutions list both. The date is the claim's first reached step, or the order's creation if
  // there is none yet.
  return [...cancelled, ...returned]
    .filter(({ order, claim }) => order.country === country && !hasReached(claim, 'refundcredited'))
    .flatMap(({ order, claim }) =>
      claim.refunds
        .filter((refund) => refundDestination(claim, refund) === 'wallet')
        .map(({ amount }) => ({
          amount,
          type: 'refunded',
          order: order.reference,
          at: new Date(claim.reached[0] ?? order.createdAt),
        })),
    );
}
