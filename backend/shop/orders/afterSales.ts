import { text } from '../../data/text';
import { lineTotalOf, sumOf } from '../bill';
import { stockOf, deductStock } from '../catalogue';
import { ApiError, defineState } from '../state';
import type { Shop } from '../state';
import { findOrder } from '.';
import type { ShipmentWithOrder } from '.';
import { hasReached, stepsOf } from './claims';
import type { Claim, Return } from './claims';
import { reducedPromotions, keptQuantitiesOf, unearnedGifts } from './offers';
import type { KeptQuantities } from './offers';
import { linesOf } from './order';
import type { Order, OrderedLine, OrderedShipment } from './order';
import { pastReturns } from './pastReturns';
import {
  remainingTotalOf,
  refundedTotalOf,
  isPaidOnDelivery,
  unrecoverablePoints,
  issueRefund,
  recordRefunds,
  calculateRefunds,
  remainingOrderOf,
  withoutUncollectedCash,
} from './refunds';
import type { Refund } from './refunds';
import {
  closeCancelledShipments,
  advanceShipment,
  isInReturnPeriod,
  qtyInReturnPeriod,
  statusDetailsOf,
} from './shipmentStatus';

const returns = defineState(pastReturns);

export const returnsOf = (shop: Shop, customerId: string): Return[] =>
  returns(shop).filter(({ order }) => order.customerId === customerId);

export const findReturn = (shop: Shop, number: string): Return | undefined =>
  returns(shop).find((claim) => claim.number === number);

export const canCancel = (shipment: OrderedShipment, { cancellation }: OrderedLine): boolean =>
  Boolean(statusDetailsOf(shipment).allowsCancellation) && !cancellation;

const errors = {
  notCancelled: text('This item cannot be cancelled', 'لا يمكن إلغاء هذا المنتج'),
  notReturned: text('This item can no longer be returned', 'لم يعد بالإمكان إرجاع هذا المنتج'),
  tooMany: text('The requested quantity cannot be returned', 'لا يمكن إرجاع الكمية المطلوبة'),
  noneLeft: text(
    'This item is out of stock, so we can’t exchange it. Please choose another option.',
    'لم يتبق لدينا بديل نرسله إليك. يرجى اختيار حل آخر.',
  ),
};

type ClaimRequest = Pick<Claim, 'reason' | 'resolution'>;

export function cancelLine(
  shop: Shop,
  { order, shipment }: ShipmentWithOrder,
  line: OrderedLine | undefined,
  request: ClaimRequest,
) {
  if (!line || !canCancel(shipment, line)) throw new ApiError(errors.notCancelled);
  const claim = cancel(shop, line, request);
  cancelUnearnedGifts(shop, order, request);
  claim.refunds = withoutUncollectedCash(order, recordRefunds(shop, order));
  closeCancelledShipments(shop, order);
}

function refundReturn(
  shop: Shop,
  order: Order,
  line: OrderedLine,
  { qty, ...request }: ClaimRequest & Pick<Return, 'qty'>,
): Refund[] {
  line.returned += qty;
  line.refunded += qty;
  cancelUnearnedGifts(shop, order, request);
  return recordRefunds(shop, order);
}

const cancel = (shop: Shop, line: OrderedLine, { reason, resolution }: ClaimRequest): Claim =>
  (line.cancellation = {
    reason,
    resolution,
    kind: 'cancel',
    refunds: [],
    reached: [shop.now().toISOString()],
  });

/** Cancels gifts that the order no longer qualifies for, unless they’ve been shipped. */
function cancelUnearnedGifts(shop: Shop, order: Order, request: ClaimRequest) {
  for (const line of findCancellableGifts(shop, order, keptQuantitiesOf(order)))
    cancel(shop, line, request);
}

const findCancellableGifts = (shop: Shop, order: Order, quantities: KeptQuantities) =>
  unearnedGifts(shop, order, quantities).filter((line) =>
    order.shipments.some((shipment) => shipment.lines.includes(line) && canCancel(shipment, line)),
  );

/** The order’s quantities without the given items and the gifts that are cancelled with them. */
function removeItems(shop: Shop, order: Order, line: OrderedLine, qty: number) {
  const quantities = keptQuantitiesOf(order);
  quantities.set(line, quantities.get(line)! - qty);
  const gifts = findCancellableGifts(shop, order, quantities);
  for (const gift of gifts) quantities.set(gift, 0);
  return { kept: quantities, gifts };
}

/**
 * The refund for items of a line, and how much less is due on delivery. Before shipping, a line can
 * only be cancelled as a whole.
 */
export function previewRefund(shop: Shop, order: Order, line: OrderedLine, qty: number) {
  const shipment = order.shipments.find(({ lines }) => lines.includes(line))!;
  const isCancellable = canCancel(shipment, line);
  const { kept, gifts } = removeItems(shop, order, line, isCancellable ? line.qty : qty);
  const cancelled = [
    ...remainingOrderOf(order).cancelled,
    ...gifts,
    ...(isCancellable ? [line] : []),
  ];
  const refunds = calculateRefunds(shop, order, { kept, cancelled });
  // Points that were spent before an earlier claim are deducted from that claim’s refund.
  const spentPoints =
    unrecoverablePoints(shop, { ...order, refunds: [...order.refunds, ...refunds] }) -
    unrecoverablePoints(shop, order);
  const total = refundedTotalOf({ refunds });
  const refunded = isCancellable
    ? refundedTotalOf({ refunds: withoutUncollectedCash(order, refunds) })
    : total;
  return { refund: Math.max(0, refunded - spentPoints), dueReduction: total - refunded };
}

/** What else changes if items of a line are cancelled or returned. */
export function consequencesOf(shop: Shop, order: Order, line: OrderedLine, qty: number) {
  const current = keptQuantitiesOf(order);
  const { kept: remaining, gifts } = removeItems(shop, order, line, qty);
  for (const gift of gifts) current.set(gift, 0);

  const itemsTotal = Math.round((lineTotalOf(order.bill, line) * qty) / line.qty);
  const { cancelled } = remainingOrderOf(order);
  const totalOf = (kept: KeptQuantities) => remainingTotalOf(shop, order, { kept, cancelled });
  return {
    /** Gifts that are cancelled as well. */
    gifts,
    /** How much more the remaining items cost, because of the offers that no longer apply. */
    priceIncrease: Math.max(0, totalOf(remaining) - (totalOf(current) - itemsTotal)),
    offers: reducedPromotions(shop, order, current, remaining),
  };
}

export const canReturn = (shop: Shop, shipment: OrderedShipment, line: OrderedLine): boolean =>
  returnableQtyOf(shop, shipment, line) > 0;

export const returnableQtyOf = (
  shop: Shop,
  shipment: OrderedShipment,
  line: OrderedLine,
): number =>
  line.isReturnable && !line.cancellation && statusDetailsOf(shipment).allowsReturn
    ? Math.min(line.qty - line.returned, qtyInReturnPeriod(shop, shipment, line))
    : 0;

type ReturnRequest = ClaimRequest &
  Pick<Return, 'qty' | 'condition' | 'comments' | 'time' | 'photos'>;

export function createReturn(
  shop: Shop,
  { order, shipment }: ShipmentWithOrder,
  line: OrderedLine,
  request: ReturnRequest,
): Return {
  const { qty } = request;
  if (!canReturn(shop, shipment, line)) throw new ApiError(errors.notReturned);
  if (!Number.isInteger(qty) || qty < 1 || qty > returnableQtyOf(shop, shipment, line)) {
    throw new ApiError(errors.tooMany);
  }
  // Cash payments are refunded to the wallet.
  const isCash = isPaidOnDelivery(order) && sumOf(order.bill) > 0;
  const resolution = request.resolution === 'refund' && isCash ? 'wallet' : request.resolution;
  const newReturn: Return = {
    ...request,
    resolution,
    kind: 'return',
    number: `RT${300_000 + returns(shop).length}`,
    order,
    shipment,
    line,
    refunds: [],
    reached: [shop.now().toISOString()],
  };
  if (resolution === 'exchange') {
    if (stockOf(shop, line.sku, order.country) < qty) throw new ApiError(errors.noneLeft);
    deductStock(shop, line.sku, order.country, qty);
    line.returned += qty;
  } else {
    newReturn.refunds = refundReturn(shop, order, line, request);
    closeCancelledShipments(shop, order);
  }
  if (!isInReturnPeriod(shop, shipment.deliveredAt)) line.replacedAt?.splice(0, qty);
  returns(shop).unshift(newReturn);
  return newReturn;
}

/** Moves an order’s shipments, cancellations and returns to their next step. */
export function advanceOrder(shop: Shop, reference: string) {
  const order = findOrder(shop, (each) => each.reference === reference);
  if (!order) throw new ApiError('There is no such order', 404);

  for (const shipment of order.shipments) {
    for (const line of shipment.lines) {
      if (!line.cancellation) continue;
      const step = advance(shop, order, line.cancellation);
      if (step === 'cancelapproved') deductStock(shop, line.sku, order.country, -line.qty);
    }
    advanceShipment(shop, { order, shipment });
  }
  for (const claim of returns(shop)) {
    if (claim.order !== order) continue;
    if (advance(shop, order, claim) === 'replacementdelivered') completeExchange(shop, claim);
  }
  return order;
}

/** Makes the replacement item returnable. */
function completeExchange(shop: Shop, { line, qty }: Return) {
  line.returned -= qty;
  const replacedAt = Array.from({ length: qty }, () => shop.now().toISOString());
  line.replacedAt = [...(line.replacedAt ?? []), ...replacedAt];
}

/** Refunds of the claims that haven’t been issued yet. */
const pendingRefundsOf = (shop: Shop, order: Order): Refund[] =>
  [
    ...linesOf(order).flatMap(({ cancellation }) => cancellation ?? []),
    ...returns(shop).filter((claim) => claim.order === order),
  ].flatMap((claim) => (hasReached(claim, 'refundcredited') ? [] : claim.refunds));

function advance(shop: Shop, order: Order, claim: Claim): string | undefined {
  const step = stepsOf(claim)[claim.reached.length]?.key;
  if (!step) return undefined;
  claim.reached.push(shop.now().toISOString());
  if (step === 'refundcredited') issueRefund(shop, order, claim, pendingRefundsOf(shop, order));
  return step;
}
