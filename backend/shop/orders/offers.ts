import { sumOf } from '../bill';
import type { PricedLine } from '../cart/pricing';
import { applyPromotions } from '../cart/promotions';
import { findProduct } from '../catalogue';
import type { Coins } from '../money';
import type { Shop } from '../state';
import type { Text } from '../types';
import { linesOf } from './order';
import type { Order, OrderedLine } from './order';

/** How many pieces of each line a shopper keeps. */
export type Kept = Map<OrderedLine, number>;

/** What was sent back for another piece is kept. */
export const keptOf = (order: Order): Kept =>
  new Map(
    linesOf(order).map((line) => [line, line.cancellation ? 0 : line.qty - line.refunded] as const),
  );

/** What the promotions of today take off goods at the prices of their order. */
function promote(shop: Shop, { bill, country }: Order, kept: Kept): PricedLine[] {
  const lines = [...kept].flatMap(([{ id, sku, qty }, count]): PricedLine[] => {
    const product = findProduct(shop, sku);
    if (!product || count === 0) return [];
    const goods = bill.filter(({ line }) => line === id);
    const price = sumOf(goods, 'goods') / qty;
    return [
      {
        line: { _id: id, sku, qty: count, options: [] },
        product,
        price,
        usualPrice: price,
        options: [],
        subTotal: price * count,
        saving: 0,
      },
    ];
  });
  applyPromotions(shop, lines, country);
  return lines;
}

const savingOn = (lines: PricedLine[]) => lines.reduce((sum, { saving }) => sum + saving, 0);

/** What the offers of an order still take off the goods that are kept. */
export function savingOnKept(shop: Shop, order: Order, kept: Kept): Coins {
  const all: Kept = new Map(linesOf(order).map((line) => [line, line.qty]));
  const lost = savingOn(promote(shop, order, all)) - savingOn(promote(shop, order, kept));
  return Math.max(0, -sumOf(order.bill, 'promotion') - Math.max(0, lost));
}

/** The gifts among the goods that are kept, although nothing earns them any more. */
export function unearnedGifts(shop: Shop, order: Order, kept: Kept): OrderedLine[] {
  const lines = promote(shop, order, kept);
  return [...kept.keys()].filter(
    ({ id, isGift }) => isGift && lines.some(({ line, saving }) => line._id === id && saving === 0),
  );
}

/** The offers that take off less once an order keeps less. */
export function endedOffers(shop: Shop, order: Order, before: Kept, after: Kept): Text[] {
  const [had, has] = [before, after].map((kept) => promote(shop, order, kept));
  const offers = new Map(
    had!.flatMap(({ promotion }) => (promotion ? [[promotion.id, promotion]] : [])),
  );
  const savingBy = (id: string, lines: PricedLine[]) =>
    savingOn(lines.filter(({ promotion }) => promotion?.id === id));
  return [...offers.values()]
    .filter(({ id }) => savingBy(id, has!) < savingBy(id, had!))
    .map(({ name }) => name);
}
