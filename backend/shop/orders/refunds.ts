import { balanceOf, addTransaction } from '../balanceAccounts';
import { isCharge, sumOf } from '../bill';
import type { BillEntry } from '../bill';
import { findMethod } from '../cart/paymentMethods';
import { refundToBalance, balanceTypes } from '../cart/balances';
import type { BalanceType } from '../cart/balances';
import { findSeller } from '../catalogue';
import { customers } from '../customers';
import { findOrCreateWallet } from '../customers/wallets';
import { POINT_VALUE, allocate, toMinorUnits } from '../money';
import type { MinorUnits } from '../money';
import type { Shop } from '../state';
import type { Membership } from '../types';
import type { Claim } from './claims';
import { keptTotalOfSeller, keptQuantitiesOf, remainingDiscount } from './offers';
import type { KeptQuantities } from './offers';
import { linesOf } from './order';
import type { Order, OrderedLine } from './order';

type Way = BalanceType | 'method';

/** What goes back one of the ways that an order was paid. */
export interface Refund {
  source: Way;
  amount: MinorUnits;
}

const ways: Way[] = [...balanceTypes, 'method'];

const paidBy = ({ bill }: Order, way: Way): MinorUnits =>
  way === 'method' ? sumOf(bill) : -sumOf(bill, way);

const costOfOrder = (order: Order) => ways.reduce((sum, way) => sum + paidBy(order, way), 0);

export const isPaidOnDelivery = ({ payment }: Order) => findMethod(payment.code)?.flow === 'later';

/** What is left of a payment after all that goes back. */
export const netPaidFrom = (order: Order, way: Way): MinorUnits =>
  order.refunds.reduce(
    (left, refund) => (refund.source === way ? left - refund.amount : left),
    paidBy(order, way),
  );

/** What is left of an order. */
export interface RemainingOrder {
  kept: KeptQuantities;
  /** The lines that never come. */
  cancelled: OrderedLine[];
}

export const remainingOrderOf = (order: Order): RemainingOrder => ({
  kept: keptQuantitiesOf(order),
  cancelled: linesOf(order).filter(({ cancellation }) => cancellation),
});

/**
 * What goods give back that leave an order: all that it cost, less what the rest of it costs by
 * itself, and what went back before. Everything that paid for it gets its part, in proportion.
 */
export function calculateRefunds(shop: Shop, order: Order, rest: RemainingOrder): Refund[] {
  const gone = costOfOrder(order) - remainingTotalOf(shop, order, rest);
  const held = ways.map((way) => netPaidFrom(order, way));
  return allocate(Math.max(0, gone - refundedTotalOf(order)), held)
    .map((amount, index) => ({ source: ways[index]!, amount }))
    .filter(({ amount }) => amount > 0);
}

export function recordRefunds(shop: Shop, order: Order): Refund[] {
  const rest = remainingOrderOf(order);
  for (const entry of order.bill) entry.isWaived ||= hasFreeShipping(shop, order, rest, entry);
  const refunds = calculateRefunds(shop, order, rest);
  order.refunds.push(...refunds);
  return refunds;
}

/** Cash at the door simply is not taken. */
export const withoutUncollectedCash = (order: Order, refunds: Refund[]): Refund[] =>
  refunds.filter(({ source }) => source !== 'method' || !isPaidOnDelivery(order));

/** For goods that were called off or sent back. */
export const refundedTotalOf = ({ refunds }: Pick<Order, 'refunds'>): MinorUnits =>
  refunds.reduce((sum, { amount }) => sum + amount, 0);

/** Goods at the price of their order, with the offers that they still earn, and their charges. */
export const remainingTotalOf = (shop: Shop, order: Order, rest: RemainingOrder): MinorUnits =>
  costOfGoods(shop, order, rest.kept) +
  sumOf(
    order.bill.filter(
      (entry) =>
        isCharge(entry) &&
        !entry.isWaived &&
        !isOver(order, rest, entry) &&
        !hasFreeShipping(shop, order, rest, entry),
    ),
  );

function costOfGoods(shop: Shop, order: Order, kept: KeptQuantities): MinorUnits {
  const shareOf = (line: OrderedLine, count: number) =>
    sumOf(
      order.bill
        .filter((entry) => entry.line === line.id && ['goods', 'coupon'].includes(entry.kind))
        .map((entry) => ({ ...entry, amount: Math.round((entry.amount * count) / line.qty) })),
    );
  const goods = [...kept].reduce((sum, [line, count]) => sum + shareOf(line, count), 0);
  return Math.max(0, goods - remainingDiscount(shop, order, kept));
}

/** A charge goes back with the last of the goods that caused it, if these never came. */
const isOver = (
  order: Order,
  { cancelled }: RemainingOrder,
  { line, causedBy = line ? [line] : undefined }: BillEntry,
): boolean =>
  linesOf(order)
    .filter(({ id }) => !causedBy || causedBy.includes(id))
    .every((each) => cancelled.includes(each));

/** An offer that ends makes the rest dearer, which may then travel free of charge by itself. */
function hasFreeShipping(
  shop: Shop,
  order: Order,
  { kept }: RemainingOrder,
  { kind, causedBy }: BillEntry,
): boolean {
  if (kind !== 'shipping') return false;
  const sent = order.shipments.find(({ lines }) => lines.some(({ id }) => causedBy?.includes(id)));
  const seller = findSeller(sent?.sellerId ?? '');
  if (!seller) return false;
  const freeFrom = toMinorUnits(seller.freeShippingFrom[order.country], order.country);
  return keptTotalOfSeller(shop, order, kept, seller.id) >= freeFrom;
}

/** Where a part of the money goes. */
export function refundDestination(order: Order, resolution: Claim['resolution'], way: Way): Way {
  if (resolution === 'wallet' || (way === 'method' && isPaidOnDelivery(order))) return 'wallet';
  return way;
}

/**
 * Each part goes back as it was paid, or all of it into the wallet. Cash cannot go back. Points that
 * came with the goods go first; where they were spent, as much money stays.
 */
export function issueRefund(shop: Shop, order: Order, claim: Claim) {
  const customer = customers(shop).get(order.customerId ?? '');
  const about = { type: 'refunded', order: order.reference } as const;
  const spent =
    order.earnedPoints && claim.refunds.length > 0 ? adjustEarnedPoints(shop, order) : 0;
  let open = spent;
  claim.refunds = claim.refunds.map(({ source, amount }) => {
    const kept = Math.min(open, amount);
    open -= kept;
    return { source, amount: amount - kept };
  });
  claim.spentPoints = spent - open;

  for (const { source, amount } of claim.refunds) {
    // Whose account is deleted has no wallet any more: what a card has paid goes back there.
    const back = customer ? refundDestination(order, claim.resolution, source) : source;
    if (back === 'method') {
      if (!isPaidOnDelivery(order))
        addTransaction(shop, order.payment, { ...about, amount: -amount });
    } else if (back === 'wallet' || !refundToBalance(shop, back, order, amount)) {
      if (customer)
        addTransaction(shop, findOrCreateWallet(customer, order.country), { ...about, amount });
    }
  }
}

/**
 * Points come with the last parcel, and go when the money goes back. Tells how much of what is to go
 * was spent before.
 */
export function adjustEarnedPoints(shop: Shop, order: Order): MinorUnits {
  const member = customers(shop).get(order.customerId ?? '')?.loyalty;
  if (!member) return 0;
  const missing = unrecoverablePoints(shop, order);
  const earned = earnedPointsFor(order, member);
  const amount = earned - (order.earnedPoints ?? 0) + missing;
  addTransaction(shop, member, {
    amount,
    type: amount > 0 ? 'earned' : 'reversed',
    order: order.reference,
  });
  order.earnedPoints = earned;
  return missing;
}

/** Points that came with goods which have left the order, and that were spent before. */
export function unrecoverablePoints(shop: Shop, order: Order): MinorUnits {
  const member = customers(shop).get(order.customerId ?? '')?.loyalty;
  if (!member || !order.earnedPoints) return 0;
  return Math.max(0, order.earnedPoints - earnedPointsFor(order, member) - balanceOf(member));
}

/** They are earned with money, not with other points. */
export function earnedPointsFor(order: Order, { earningRatio }: Membership): MinorUnits {
  const cost = costOfOrder(order);
  const kept = order.refunds.reduce((left, { amount }) => left - amount, cost);
  const money = (paidBy(order, 'method') * kept) / (cost || 1);
  return Math.floor((money / DIRHAM) * earningRatio * POINT_VALUE);
}

/** As many coins make a tenth of a dinar or a rial, which earns the same. */
const DIRHAM: MinorUnits = 100;
