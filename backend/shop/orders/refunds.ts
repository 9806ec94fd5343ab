import { move } from '../accounts';
import { costOf, sumOf } from '../bill';
import type { Entry } from '../bill';
import { findMethod } from '../cart/paymentMethods';
import { purseNames, purseOf } from '../cart/purses';
import type { PurseName } from '../cart/purses';
import { customers } from '../customers';
import { openWallet } from '../customers/wallets';
import { POINT, shareOut } from '../money';
import type { Coins } from '../money';
import type { Shop } from '../state';
import type { Membership } from '../types';
import type { Claim } from './claims';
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

const isPaidLater = ({ payment }: Order) => findMethod(payment.code)?.taken === 'later';

/** Takes a part of its cost out of everything that paid for an order, in proportion. */
function takeOut(order: Order, cost: Coins): Refund[] {
  const held = ways.map((way) =>
    order.refunds.reduce(
      (left, refund) => (refund.way === way ? left - refund.amount : left),
      paidBy(order, way),
    ),
  );
  const refunds = shareOut(cost, held).map((amount, index) => ({ way: ways[index]!, amount }));
  order.refunds.push(...refunds);
  return refunds.filter(({ amount }) => amount > 0);
}

/** What a line that is called off gives back. Cash at the door simply is not taken. */
export function refundCancelled(order: Order, line: OrderedLine): Refund[] {
  const isOver = (entry: Entry) => {
    const goods = goodsOf(order, entry);
    return goods.includes(line) && goods.every(({ cancellation }) => cancellation);
  };
  const cost = order.bill.filter(
    (entry) => !ways.some((way) => way === entry.kind) && isOver(entry),
  );
  return takeOut(order, sumOf(cost)).filter(({ way }) => way !== 'method' || !isPaidLater(order));
}

/** What an entry was for. A charge goes back with the last of its goods. */
const goodsOf = (order: Order, { line, seller }: Entry): OrderedLine[] => {
  if (line) return linesOf(order).filter(({ id }) => id === line);
  return order.shipments
    .filter(({ sellerId }) => !seller || sellerId === seller)
    .flatMap(({ lines }) => lines);
};

/** What pieces that come back give back: never more than is left of their line. */
export function refundReturned(order: Order, line: OrderedLine, pieces: number): Refund[] {
  const costOfFirst = (count: number) => Math.round((costOf(order.bill, line) * count) / line.qty);
  return takeOut(order, costOfFirst(line.returned + pieces) - costOfFirst(line.returned));
}

/** Where a part of the money goes. */
export function wayBack(order: Order, resolution: Claim['resolution'], way: Way): Way {
  if (resolution === 'wallet' || (way === 'method' && isPaidLater(order))) return 'wallet';
  return way;
}

/** Each part goes back as it was paid, or all of it into the wallet. Cash cannot go back. */
export function payOut(shop: Shop, order: Order, { resolution, refunds }: Claim) {
  const customer = customers(shop).get(order.customerId ?? '');
  const about = { why: 'given back', order: order.reference } as const;
  for (const { way, amount } of refunds) {
    const back = wayBack(order, resolution, way);
    if (back === 'method') {
      move(shop, order.payment, { ...about, amount: -amount });
      continue;
    }
    const account =
      (back !== 'wallet' && purseOf(shop, back, order)) ||
      (customer && openWallet(customer, order.country));
    if (account) move(shop, account, { ...about, amount });
  }
  if (order.earned) settlePoints(shop, order);
}

/** Points come with the last parcel, and go when the money goes back. */
export function settlePoints(shop: Shop, order: Order) {
  const member = customers(shop).get(order.customerId ?? '')?.loyalty;
  if (!member) return;
  const earned = pointsFor(order, member);
  const amount = earned - (order.earned ?? 0);
  move(shop, member, {
    amount,
    why: amount > 0 ? 'earned' : 'taken back',
    order: order.reference,
  });
  order.earned = earned;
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
