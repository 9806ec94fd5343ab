import { balanceOf, move } from '../accounts';
import { isCharge, sumOf } from '../bill';
import type { Entry } from '../bill';
import { findMethod } from '../cart/paymentMethods';
import { giveBack, purseNames } from '../cart/purses';
import type { PurseName } from '../cart/purses';
import { findSeller } from '../catalogue';
import { customers } from '../customers';
import { openWallet } from '../customers/wallets';
import { POINT, shareOut, toCoins } from '../money';
import type { Coins } from '../money';
import type { Shop } from '../state';
import type { Membership } from '../types';
import type { Claim } from './claims';
import { costAt, keptOf, savingOnKept } from './offers';
import type { Kept } from './offers';
import { linesOf } from './order';
import type { Order, OrderedLine } from './order';

type Way = PurseName | 'method';

/** What goes back one of the ways that an order was paid. */
export interface Refund {
  way: Way;
  amount: Coins;
}

const ways: Way[] = [...purseNames, 'method'];

const paidBy = ({ bill }: Order, way: Way): Coins =>
  way === 'method' ? sumOf(bill) : -sumOf(bill, way);

const costOfOrder = (order: Order) => ways.reduce((sum, way) => sum + paidBy(order, way), 0);

export const isPaidLater = ({ payment }: Order) => findMethod(payment.code)?.taken === 'later';

/** What is left of a payment after all that goes back. */
export const leftOf = (order: Order, way: Way): Coins =>
  order.refunds.reduce(
    (left, refund) => (refund.way === way ? left - refund.amount : left),
    paidBy(order, way),
  );

/** What is left of an order. */
export interface Rest {
  kept: Kept;
  /** The lines that never come. */
  calledOff: OrderedLine[];
}

export const restOf = (order: Order): Rest => ({
  kept: keptOf(order),
  calledOff: linesOf(order).filter(({ cancellation }) => cancellation),
});

/**
 * What goods give back that leave an order: all that it cost, less what the rest of it costs by
 * itself, and what went back before. Everything that paid for it gets its part, in proportion.
 */
export function refundsFor(shop: Shop, order: Order, rest: Rest): Refund[] {
  const gone = costOfOrder(order) - costOfRest(shop, order, rest);
  const held = ways.map((way) => leftOf(order, way));
  return shareOut(Math.max(0, gone - givenBack(order)), held)
    .map((amount, index) => ({ way: ways[index]!, amount }))
    .filter(({ amount }) => amount > 0);
}

export function refundGone(shop: Shop, order: Order): Refund[] {
  const rest = restOf(order);
  for (const entry of order.bill) entry.isWaived ||= hasFreeShipping(shop, order, rest, entry);
  const refunds = refundsFor(shop, order, rest);
  order.refunds.push(...refunds);
  return refunds;
}

/** Cash at the door simply is not taken. */
export const withoutCash = (order: Order, refunds: Refund[]): Refund[] =>
  refunds.filter(({ way }) => way !== 'method' || !isPaidLater(order));

/** For goods that were called off or sent back. */
export const givenBack = ({ refunds }: Pick<Order, 'refunds'>): Coins =>
  refunds.reduce((sum, { amount }) => sum + amount, 0);

/** Goods at the price of their order, with the offers that they still earn, and their charges. */
export const costOfRest = (shop: Shop, order: Order, rest: Rest): Coins =>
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

function costOfGoods(shop: Shop, order: Order, kept: Kept): Coins {
  const shareOf = (line: OrderedLine, count: number) =>
    sumOf(
      order.bill
        .filter((entry) => entry.line === line.id && ['goods', 'coupon'].includes(entry.kind))
        .map((entry) => ({ ...entry, amount: Math.round((entry.amount * count) / line.qty) })),
    );
  const goods = [...kept].reduce((sum, [line, count]) => sum + shareOf(line, count), 0);
  return Math.max(0, goods - savingOnKept(shop, order, kept));
}

/** A charge goes back with the last of the goods that caused it, if these never came. */
const isOver = (
  order: Order,
  { calledOff }: Rest,
  { line, causes = line ? [line] : undefined }: Entry,
): boolean =>
  linesOf(order)
    .filter(({ id }) => !causes || causes.includes(id))
    .every((each) => calledOff.includes(each));

/** An offer that ends makes the rest dearer, which may then travel free of charge by itself. */
function hasFreeShipping(
  shop: Shop,
  order: Order,
  { kept }: Rest,
  { kind, causes }: Entry,
): boolean {
  if (kind !== 'shipping') return false;
  const sent = order.shipments.find(({ lines }) => lines.some(({ id }) => causes?.includes(id)));
  const seller = findSeller(sent?.sellerId ?? '');
  if (!seller) return false;
  const freeFrom = toCoins(seller.freeShippingFrom[order.country], order.country);
  return costAt(shop, order, kept, seller.id) >= freeFrom;
}

/** Where a part of the money goes. */
export function wayBack(order: Order, resolution: Claim['resolution'], way: Way): Way {
  if (resolution === 'wallet' || (way === 'method' && isPaidLater(order))) return 'wallet';
  return way;
}

/**
 * Each part goes back as it was paid, or all of it into the wallet. Cash cannot go back. Points that
 * came with the goods go first; where they were spent, as much money stays.
 */
export function payOut(shop: Shop, order: Order, claim: Claim) {
  const customer = customers(shop).get(order.customerId ?? '');
  const about = { why: 'given back', order: order.reference } as const;
  const spent = order.earned && claim.refunds.length > 0 ? settlePoints(shop, order) : 0;
  let open = spent;
  claim.refunds = claim.refunds.map(({ way, amount }) => {
    const kept = Math.min(open, amount);
    open -= kept;
    return { way, amount: amount - kept };
  });
  claim.spentPoints = spent - open;

  for (const { way, amount } of claim.refunds) {
    // Whose account is deleted has no wallet any more: what a card has paid goes back there.
    const back = customer ? wayBack(order, claim.resolution, way) : way;
    if (back === 'method') {
      if (!isPaidLater(order)) move(shop, order.payment, { ...about, amount: -amount });
    } else if (back === 'wallet' || !giveBack(shop, back, order, amount)) {
      if (customer) move(shop, openWallet(customer, order.country), { ...about, amount });
    }
  }
}

/**
 * Points come with the last parcel, and go when the money goes back. Tells how much of what is to go
 * was spent before.
 */
export function settlePoints(shop: Shop, order: Order): Coins {
  const member = customers(shop).get(order.customerId ?? '')?.loyalty;
  if (!member) return 0;
  const missing = missingPoints(shop, order);
  const earned = pointsFor(order, member);
  const amount = earned - (order.earned ?? 0) + missing;
  move(shop, member, {
    amount,
    why: amount > 0 ? 'earned' : 'taken back',
    order: order.reference,
  });
  order.earned = earned;
  return missing;
}

/** Points that came with goods which have left the order, and that were spent before. */
export function missingPoints(shop: Shop, order: Order): Coins {
  const member = customers(shop).get(order.customerId ?? '')?.loyalty;
  if (!member || !order.earned) return 0;
  return Math.max(0, order.earned - pointsFor(order, member) - balanceOf(member));
}

/** They are earned with money, not with other points. */
export function pointsFor(order: Order, { earningRatio }: Membership): Coins {
  const cost = costOfOrder(order);
  const kept = order.refunds.reduce((left, { amount }) => left - amount, cost);
  const money = (paidBy(order, 'method') * kept) / (cost || 1);
  return Math.floor((money / DIRHAM) * earningRatio * POINT);
}

/** As many coins make a tenth of a dinar or a rial, which earns the same. */
const DIRHAM: Coins = 100;
