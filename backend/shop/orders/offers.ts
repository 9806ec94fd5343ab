import { sumOf } from '../bill';
import { dropUnearnedGifts } from '../cart/gift';
import type { CartLine, PricedLine } from '../cart/pricing';
import { applyPromotions } from '../cart/promotions';
import { findProduct } from '../catalogue';
import type { MinorUnits } from '../money';
import type { Shop } from '../state';
import type { Text } from '../types';
import { linesOf } from './order';
import type { Order, OrderedLine } from './order';

/** How many pieces of each line a shopper keeps. */
export type KeptQuantities = Map<OrderedLine, number>;

/** What was sent back for another piece is kept. */
export const keptQuantitiesOf = (order: Order): KeptQuantities =>
  new Map(
    linesOf(order).map((line) => [line, line.cancellation ? 0 : line.qty - line.refunded] as const),
  );

const everythingOf = (order: Order): KeptQuantities =>
  new Map(linesOf(order).map((line) => [line, line.qty]));

/** What the promotions of today take off goods at the prices of their order. */
function promote(shop: Shop, order: Order, kept: KeptQuantities): PricedLine[] {
  const { bill, country } = order;
  const ordered = { lines: inCart(everythingOf(order)), country };
  const left = inCart(kept);
  const earned = dropUnearnedGifts(shop, ordered, left);
  const lines = left.flatMap((line): PricedLine[] => {
    const product = findProduct(shop, line.sku);
    if (!product) return [];
    const goods = bill.filter((entry) => entry.line === line._id);
    const price = sumOf(goods, 'goods') / ordered.lines.find(({ _id }) => _id === line._id)!.qty;
    return [
      {
        line: { ...line, isGift: line.isGift && earned.includes(line) },
        product,
        price,
        regularPrice: price,
        options: [],
        subTotal: price * line.qty,
        discount: 0,
      },
    ];
  });
  applyPromotions(shop, lines, country);
  return lines;
}

/** Such goods as they would lie in a cart. */
const inCart = (kept: KeptQuantities): CartLine[] =>
  [...kept]
    .filter(([, qty]) => qty > 0)
    .map(([{ id, sku, isGift }, qty]) => ({ _id: id, sku, qty, options: [], isGift }));

const savingOn = (lines: PricedLine[]) => lines.reduce((sum, { discount }) => sum + discount, 0);

/** What the offers of an order still take off the goods that are kept. */
export function remainingDiscount(shop: Shop, order: Order, kept: KeptQuantities): MinorUnits {
  const saved = -sumOf(order.bill, 'promotion');
  if (saved === 0) return 0;
  const [had, has] = [everythingOf(order), kept].map((each) =>
    savingOn(promote(shop, order, each)),
  );
  return Math.max(0, saved - Math.max(0, had! - has!));
}

/** What is kept of a seller's goods costs so much by now, as it would in a cart. */
export const keptTotalOfSeller = (
  shop: Shop,
  order: Order,
  kept: KeptQuantities,
  sellerId: string,
): MinorUnits =>
  promote(shop, order, kept)
    .filter(({ product }) => product.sellerId === sellerId)
    .reduce((sum, { subTotal, discount }) => sum + subTotal - discount, 0);

/** The gifts among the goods that are kept, although nothing earns them any more. */
export function unearnedGifts(shop: Shop, order: Order, kept: KeptQuantities): OrderedLine[] {
  const gifts = [...kept.keys()].filter(({ isGift }) => isGift);
  if (gifts.length === 0) return [];
  const lines = promote(shop, order, kept);
  return gifts.filter(({ id }) =>
    lines.some(({ line, discount }) => line._id === id && discount === 0),
  );
}

/** The offers that take off less once an order keeps less. */
export function reducedPromotions(
  shop: Shop,
  order: Order,
  before: KeptQuantities,
  after: KeptQuantities,
): Text[] {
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
