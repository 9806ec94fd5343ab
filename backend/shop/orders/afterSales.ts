/*
 * Handles cancellations and returns of ordered items, from the request to the refund. `cancelLine`
 * and `createReturn` check what the shipment allows, work out the refunds and record the first
 * step. Nothing moves on by itself: each call of `advanceOrder` takes the claims and shipments one
 * step further, and refunds are credited when a claim reaches that step. Cancellations are kept on
 * the order line, returns in a list per shop.
 */
import { text } from '../../data/text';
import { lineTotalOf } from '../bill';
import { deductStock } from '../catalogue';
import { ApiError, defineState } from '../state';
import type { Shop } from '../state';
import { findOrder } from '.';
import type { ShipmentWithOrder } from '.';
import { stepsOf } from './claims';
import type { Claim, Return, ReturnRequest } from './claims';
import { linesOf } from './order';
import type { Order, OrderedLine, OrderedShipment } from './order';
import { pastReturns } from './pastReturns';
import { creditRefunds, refund, refundCancelled } from './refunds';
import {
  advanceShipment,
  closeCancelledShipments,
  isInReturnPeriod,
  statusDetailsOf,
} from './shipmentStatus';

const returns = defineState(pastReturns);

export const returnsOf = (shop: Shop, customerId: string): Return[] =>
  returns(shop).filter(({ order }) => order.customerId === customerId);

export const findReturn = (shop: Shop, number: string): Return | undefined =>
  returns(shop).find((claim) => claim.number === number);

/**
 * A line can be cancelled only once.
 */
export const canCancel = (shipment: OrderedShipment, { cancellation }: OrderedLine): boolean =>
  Boolean(statusDetailsOf(shipment).allowsCancellation) && !cancellation;

export function cancelLine(
  shop: Shop,
  { order, shipment }: ShipmentWithOrder,
  line: OrderedLine | undefined,
  request: Pick<Claim, 'reason' | 'resolution'>,
) {
  if (!line || !canCancel(shipment, line)) {
    throw new ApiError(text('This item cannot be cancelled', 'لا يمكن إلغاء هذا المنتج'));
  }
  // The last item is refunded with the order’s charges.
  const isLast = linesOf(order).every((each) => each === line || each.cancellation);
  // The refunds are worked out here but credited later, by `advanceClaim`.
  line.cancellation = {
    ...request,
    kind: 'cancel',
    refunds: refundCancelled(order, isLast ? undefined : lineTotalOf(order.bill, line)),
    reached: [shop.now().toISOString()],
  };
  // A negative quantity puts the items back in stock.
  deductStock(shop, line.sku, order.country, -line.qty);
  // Comes after the line is marked as cancelled, so that this cancellation counts too.
  closeCancelledShipments(shop, order);
}

export const canReturn = (shop: Shop, shipment: OrderedShipment, line: OrderedLine): boolean =>
  returnableQtyOf(shop, shipment, line) > 0;

/**
 * With 3 pieces bought and 2 returned, 1 is left. The result is 0 if the item, its shipment's
 * status or the return period rules out a return.
 */
export const returnableQtyOf = (
  shop: Shop,
  shipment: OrderedShipment,
  line: OrderedLine,
): number =>
  line.isReturnable &&
  !line.cancellation &&
  statusDetailsOf(shipment).allowsReturn &&
  isInReturnPeriod(shop, shipment)
    ? line.qty - line.returned
    : 0;

export function createReturn(
  shop: Shop,
  { order, shipment }: ShipmentWithOrder,
  line: OrderedLine,
  request: ReturnRequest,
): Return {
  const { qty, resolution } = request;
  // `isInteger` also rejects NaN and fractions.
  if (!Number.isInteger(qty) || qty < 1 || qty > returnableQtyOf(shop, shipment, line)) {
    throw new ApiError(
      text('The requested quantity cannot be returned', 'لا يمكن إرجاع الكمية المطلوبة'),
    );
  }
  // Counted on request and not on pickup, so that the same piece can't be returned twice.
  line.returned += qty;
  // Rounded down, so that separate returns don't add up to more than the line's total. For 3
  // pieces at 1,000 in all, each return gives 333.
  const price = Math.floor((lineTotalOf(order.bill, line) * qty) / line.qty);
  const newReturn: Return = {
    ...request,
    kind: 'return',
    number: `RT${300_000 + returns(shop).length}`,
    order,
    shipment,
    line,
    refunds: resolution === 'exchange' ? [] : refund(order, price),
    reached: [shop.now().toISOString()],
  };
  // Added in front, so that the newest return comes first. Its number is based on the length of
  // the list and stays unique as long as no return is removed.
  returns(shop).unshift(newReturn);
  return newReturn;
}

/** Moves an order’s shipments, cancellations and returns to their next step. */
export function advanceOrder(shop: Shop, reference: string): Order {
  const order = findOrder(shop, (each) => each.reference === reference);
  // `findOrder` sees only placed orders, so an unpaid one ends here too.
  if (!order) throw new ApiError('There is no such order', 404);

  const cancellations = linesOf(order).flatMap(({ cancellation }) => cancellation ?? []);
  const orderReturns = returns(shop).filter((claim) => claim.order === order);
  for (const claim of [...cancellations, ...orderReturns]) advanceClaim(shop, order, claim);
  for (const shipment of order.shipments) advanceShipment(shop, { order, shipment });
  return order;
}

function advanceClaim(shop: Shop, order: Order, claim: Claim) {
  // The number of steps reached is also the index of the next one. Past the last step there is
  // none, and the claim stays as it is.
  const step = stepsOf(claim)[claim.reached.length];
  if (!step) return;
  claim.reached.push(shop.now().toISOString());
  if (step.key === 'refundcredited') creditRefunds(shop, order, claim);
}
