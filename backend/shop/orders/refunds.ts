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

type RefundSource = BalanceType | 'method';

/** The amount refunded to one of the order’s payment sources. */
export interface Refund {
  source: RefundSource;
  amount: MinorUnits;
}

const sources: RefundSource[] = [...balanceTypes, 'method'];

const paidFrom = ({ bill }: Order, source: RefundSource): MinorUnits =>
  source === 'method' ? sumOf(bill) : -sumOf(bill, source);

const orderTotalOf = (order: Order) =>
  sources.reduce((sum, source) => sum + paidFrom(order, source), 0);

export const isPaidOnDelivery = ({ payment }: Order) => findMethod(payment.code)?.flow === 'later';

/** The amount paid from a source, less refunds. */
export const netPaidFrom = (order: Order, source: RefundSource): MinorUnits =>
  order.refunds.reduce(
    (left, refund) => (refund.source === source ? left - refund.amount : left),
    paidFrom(order, source),
  );

interface RemainingOrder {
  kept: KeptQuantities;
  cancelled: OrderedLine[];
}

export const remainingOrderOf = (order: Order): RemainingOrder => ({
  kept: keptQuantitiesOf(order),
  cancelled: linesOf(order).filter(({ cancellation }) => cancellation),
});

/**
 * Refunds the order total, less the cost of the remaining order and earlier refunds. The amount is
 * split over the payment sources in proportion to what each has paid.
 */
export function calculateRefunds(shop: Shop, order: Order, rest: RemainingOrder): Refund[] {
  const refundable = orderTotalOf(order) - remainingTotalOf(shop, order, rest);
  const netPayments = sources.map((source) => netPaidFrom(order, source));
  return allocate(Math.max(0, refundable - refundedTotalOf(order)), netPayments)
    .map((amount, index) => ({ source: sources[index]!, amount }))
    .filter(({ amount }) => amount > 0);
}

export function recordRefunds(shop: Shop, order: Order): Refund[] {
  const rest = remainingOrderOf(order);
  for (const entry of order.bill) entry.isWaived ||= hasFreeShipping(shop, order, rest, entry);
  const refunds = calculateRefunds(shop, order, rest);
  order.refunds.push(...refunds);
  return refunds;
}

/** Nothing is refunded for payments on delivery that haven’t been collected. */
export const withoutUncollectedCash = (order: Order, refunds: Refund[]): Refund[] =>
  refunds.filter(({ source }) => source !== 'method' || !isPaidOnDelivery(order));

export const refundedTotalOf = ({ refunds }: Pick<Order, 'refunds'>): MinorUnits =>
  refunds.reduce((sum, { amount }) => sum + amount, 0);

/** The remaining items at the order’s prices, with the promotions and charges that still apply. */
export const remainingTotalOf = (shop: Shop, order: Order, rest: RemainingOrder): MinorUnits =>
  itemsTotalOf(shop, order, rest.kept) +
  sumOf(
    order.bill.filter(
      (entry) =>
        isCharge(entry) &&
        !entry.isWaived &&
        !isRefundable(order, rest, entry) &&
        !hasFreeShipping(shop, order, rest, entry),
    ),
  );

function itemsTotalOf(shop: Shop, order: Order, kept: KeptQuantities): MinorUnits {
  const partialCostOf = (line: OrderedLine, qty: number) =>
    sumOf(
      order.bill
        .filter((entry) => entry.line === line.id && ['goods', 'coupon'].includes(entry.kind))
        .map((entry) => ({ ...entry, amount: Math.round((entry.amount * qty) / line.qty) })),
    );
  const itemsTotal = [...kept].reduce((sum, [line, qty]) => sum + partialCostOf(line, qty), 0);
  return Math.max(0, itemsTotal - remainingDiscount(shop, order, kept));
}

/** Charges are refunded if all the lines that caused them are cancelled, but not for returns. */
const isRefundable = (
  order: Order,
  { cancelled }: RemainingOrder,
  { line, causedBy = line ? [line] : undefined }: BillEntry,
): boolean =>
  linesOf(order)
    .filter(({ id }) => !causedBy || causedBy.includes(id))
    .every((each) => cancelled.includes(each));

/** The remaining items can reach the free shipping limit when a promotion no longer applies. */
function hasFreeShipping(
  shop: Shop,
  order: Order,
  { kept }: RemainingOrder,
  { kind, causedBy }: BillEntry,
): boolean {
  if (kind !== 'shipping') return false;
  const shipment = order.shipments.find(({ lines }) =>
    lines.some(({ id }) => causedBy?.includes(id)),
  );
  const seller = findSeller(shipment?.sellerId ?? '');
  if (!seller) return false;
  const freeShippingFrom = toMinorUnits(seller.freeShippingFrom[order.country], order.country);
  return keptTotalOfSeller(shop, order, kept, seller.id) >= freeShippingFrom;
}

export function refundDestination(
  order: Order,
  resolution: Claim['resolution'],
  source: RefundSource,
): RefundSource {
  if (resolution === 'wallet' || (source === 'method' && isPaidOnDelivery(order))) return 'wallet';
  return source;
}

/**
 * Refunds to the original payment sources or the wallet; cash payments always go to the wallet.
 * Points earned with the refunded items are taken back first. If the customer has already spent
 * them, their value is deducted from the refund. `pendingRefunds` of other claims don’t count yet.
 */
export function issueRefund(shop: Shop, order: Order, claim: Claim, pendingRefunds: Refund[] = []) {
  const customer = customers(shop).get(order.customerId ?? '');
  const details = { type: 'refunded', order: order.reference } as const;
  const spentPoints =
    order.earnedPoints && claim.refunds.length > 0
      ? adjustEarnedPoints(shop, order, pendingRefunds)
      : 0;
  let remaining = spentPoints;
  claim.refunds = claim.refunds.map(({ source, amount }) => {
    const deduction = Math.min(remaining, amount);
    remaining -= deduction;
    return { source, amount: amount - deduction };
  });
  claim.spentPoints = spentPoints - remaining;

  for (const { source, amount } of claim.refunds) {
    // Deleted accounts have no wallet, so the original source is refunded.
    const destination = customer ? refundDestination(order, claim.resolution, source) : source;
    if (destination === 'method') {
      if (!isPaidOnDelivery(order))
        addTransaction(shop, order.payment, { ...details, amount: -amount });
    } else if (destination === 'wallet' || !refundToBalance(shop, destination, order, amount)) {
      if (customer)
        addTransaction(shop, findOrCreateWallet(customer, order.country), { ...details, amount });
    }
  }
}

/**
 * Credits points when the last shipment is delivered, and takes them back after refunds. Returns
 * the value of those that were already spent.
 */
export function adjustEarnedPoints(
  shop: Shop,
  order: Order,
  pendingRefunds: Refund[] = [],
): MinorUnits {
  const membership = customers(shop).get(order.customerId ?? '')?.loyalty;
  if (!membership) return 0;
  const refunds = order.refunds.filter((refund) => !pendingRefunds.includes(refund));
  const unrecoverable = unrecoverablePoints(shop, { ...order, refunds });
  const earned = Math.min(
    earnedPointsFor({ ...order, refunds }, membership),
    order.earnedPoints ?? Infinity,
  );
  const amount = earned - (order.earnedPoints ?? 0) + unrecoverable;
  addTransaction(shop, membership, {
    amount,
    type: amount > 0 ? 'earned' : 'reversed',
    order: order.reference,
  });
  order.earnedPoints = earned;
  return unrecoverable;
}

/** The value of points that should be taken back but were already spent. */
export function unrecoverablePoints(shop: Shop, order: Order): MinorUnits {
  const membership = customers(shop).get(order.customerId ?? '')?.loyalty;
  if (!membership || !order.earnedPoints) return 0;
  return Math.max(
    0,
    order.earnedPoints - earnedPointsFor(order, membership) - balanceOf(membership),
  );
}

/** Points are only earned for the amount paid with the payment method. */
export function earnedPointsFor(order: Order, { earningRatio }: Membership): MinorUnits {
  const total = orderTotalOf(order);
  const remainingTotal = order.refunds.reduce((left, { amount }) => left - amount, total);
  const paidAmount = (paidFrom(order, 'method') * remainingTotal) / (total || 1);
  return Math.floor((paidAmount / POINTS_UNIT) * earningRatio * POINT_VALUE);
}

/** One dirham, or a tenth of a dinar or rial. */
const POINTS_UNIT: MinorUnits = 100;
