import { text } from '../../data/text';
import { lineTotalOf, sumOf } from '../bill';
import { stockOf, deductStock } from '../catalogue';
import type { MinorUnits } from '../money';
import { ApiError, defineState } from '../state';
import type { Shop } from '../state';
import { findOrder } from '.';
import type { ShipmentWithOrder } from '.';
import { stepsOf } from './claims';
import type { Claim, Return } from './claims';
import { reducedPromotions, keptQuantitiesOf, unearnedGifts } from './offers';
import type { KeptQuantities } from './offers';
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
  isReturnable,
  advanceShipment,
  statusDetailsOf,
} from './shipmentStatus';

const returns = defineState(pastReturns);

export const returnsOf = (shop: Shop, customerId: string): Return[] =>
  returns(shop).filter(({ order }) => order.customerId === customerId);

export const findReturn = (shop: Shop, number: string): Return | undefined =>
  returns(shop).find((each) => each.number === number);

export const canCancel = (shipment: OrderedShipment, { cancellation }: OrderedLine): boolean =>
  Boolean(statusDetailsOf(shipment).allowsCancellation) && !cancellation;

/** The app shows them as they are. */
const words = {
  notCancelled: text('This item cannot be cancelled', 'لا يمكن إلغاء هذا المنتج'),
  notReturned: text('This item can no longer be returned', 'لم يعد بالإمكان إرجاع هذا المنتج'),
  tooMany: text('The requested quantity cannot be returned', 'لا يمكن إرجاع الكمية المطلوبة'),
  noneLeft: text(
    'This item is out of stock, so we can’t exchange it. Please choose another option.',
    'لم يتبق لدينا بديل نرسله إليك. يرجى اختيار حل آخر.',
  ),
};

type Wish = Pick<Claim, 'reason' | 'resolution'>;

export function cancelLine(
  shop: Shop,
  { order, shipment }: ShipmentWithOrder,
  line: OrderedLine | undefined,
  wish: Wish,
) {
  if (!line || !canCancel(shipment, line)) throw new ApiError(words.notCancelled);
  const claim = callOff(shop, line, wish);
  callOffGifts(shop, order, wish);
  claim.refunds = withoutUncollectedCash(order, recordRefunds(shop, order));
  closeCancelledShipments(shop, order);
}

/** Goods that have come go back for money. */
function takeBack(
  shop: Shop,
  order: Order,
  line: OrderedLine,
  { qty, ...wish }: Wish & Pick<Return, 'qty'>,
): Refund[] {
  line.returned += qty;
  line.refunded += qty;
  callOffGifts(shop, order, wish);
  return recordRefunds(shop, order);
}

const callOff = (shop: Shop, line: OrderedLine, { reason, resolution }: Wish): Claim =>
  (line.cancellation = {
    reason,
    resolution,
    kind: 'cancel',
    refunds: [],
    reached: [shop.now().toISOString()],
  });

/** Gifts that the rest of an order no longer earns stay in the shop, if they are still there. */
function callOffGifts(shop: Shop, order: Order, wish: Wish) {
  for (const line of giftsToStay(shop, order, keptQuantitiesOf(order))) callOff(shop, line, wish);
}

const giftsToStay = (shop: Shop, order: Order, kept: KeptQuantities) =>
  unearnedGifts(shop, order, kept).filter((line) =>
    order.shipments.some((shipment) => shipment.lines.includes(line) && canCancel(shipment, line)),
  );

/** What is kept of an order without pieces of a line, and the gifts that are called off with them. */
function without(shop: Shop, order: Order, line: OrderedLine, pieces: number) {
  const kept = keptQuantitiesOf(order);
  kept.set(line, kept.get(line)! - pieces);
  const gifts = giftsToStay(shop, order, kept);
  for (const gift of gifts) kept.set(gift, 0);
  return { kept, gifts };
}

/** What the customer gets back for pieces of a line. What is still in the shop stays there whole. */
export function refundAmountFor(
  shop: Shop,
  order: Order,
  line: OrderedLine,
  pieces: number,
): MinorUnits {
  const shipment = order.shipments.find(({ lines }) => lines.includes(line))!;
  const isStaying = canCancel(shipment, line);
  const { kept, gifts } = without(shop, order, line, isStaying ? line.qty : pieces);
  const calledOff = [...remainingOrderOf(order).cancelled, ...gifts, ...(isStaying ? [line] : [])];
  const refunds = calculateRefunds(shop, order, { kept, cancelled: calledOff });
  const missing = unrecoverablePoints(shop, { ...order, refunds: [...order.refunds, ...refunds] });
  const back = refundedTotalOf({
    refunds: isStaying ? withoutUncollectedCash(order, refunds) : refunds,
  });
  return Math.max(0, back - missing);
}

/** What else changes in an order when pieces of a line leave it. */
export function consequencesOf(shop: Shop, order: Order, line: OrderedLine, pieces: number) {
  const now = keptQuantitiesOf(order);
  const { kept: rest, gifts } = without(shop, order, line, pieces);
  for (const gift of gifts) now.set(gift, 0);

  const worth = Math.round((lineTotalOf(order.bill, line) * pieces) / line.qty);
  const { cancelled } = remainingOrderOf(order);
  const cost = (kept: KeptQuantities) => remainingTotalOf(shop, order, { kept, cancelled });
  return {
    /** They are called off with it. */
    gifts,
    /** How much dearer the rest gets, and the offers that no longer hold there. */
    more: Math.max(0, cost(rest) - (cost(now) - worth)),
    offers: reducedPromotions(shop, order, now, rest),
  };
}

export const canReturn = (shop: Shop, shipment: OrderedShipment, line: OrderedLine): boolean =>
  line.isReturnable &&
  !line.cancellation &&
  line.returned < line.qty &&
  isReturnable(shop, shipment, line);

type Goods = Wish & Pick<Return, 'qty' | 'condition' | 'comments' | 'time' | 'photos'>;

export function createReturn(
  shop: Shop,
  { order, shipment }: ShipmentWithOrder,
  line: OrderedLine,
  goods: Goods,
): Return {
  const { qty } = goods;
  if (!canReturn(shop, shipment, line)) throw new ApiError(words.notReturned);
  if (!Number.isInteger(qty) || qty < 1 || qty > line.qty - line.returned) {
    throw new ApiError(words.tooMany);
  }
  // Cash cannot go back.
  const isCash = isPaidOnDelivery(order) && sumOf(order.bill) > 0;
  const resolution = goods.resolution === 'refund' && isCash ? 'wallet' : goods.resolution;
  const made: Return = {
    ...goods,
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
    if (stockOf(shop, line.sku, order.country) < qty) throw new ApiError(words.noneLeft);
    deductStock(shop, line.sku, order.country, qty);
    line.returned += qty;
  } else {
    made.refunds = takeBack(shop, order, line, goods);
    closeCancelledShipments(shop, order);
  }
  returns(shop).unshift(made);
  return made;
}

/** One step on for an order: its parcels, what was called off and what comes back. */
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
  for (const each of returns(shop)) {
    if (each.order !== order) continue;
    if (advance(shop, order, each) === 'replacementdelivered') replace(shop, each);
  }
  return order;
}

/** What came in exchange can be sent back like any other goods. */
function replace(shop: Shop, { line, qty }: Return) {
  line.returned -= qty;
  line.replacedAt = shop.now().toISOString();
}

function advance(shop: Shop, order: Order, claim: Claim): string | undefined {
  const step = stepsOf(claim)[claim.reached.length]?.key;
  if (!step) return undefined;
  claim.reached.push(shop.now().toISOString());
  if (step === 'refundcredited') issueRefund(shop, order, claim);
  return step;
}
