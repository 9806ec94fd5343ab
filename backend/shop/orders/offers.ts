/*
 * Works out what an existing order is worth when only some of its items are kept. Quantities
 * travel in a map keyed by the ordered line objects; they become cart lines, get their prices from
 * the order's own bill and then go through the shop's current promotions. The remaining discount,
 * seller totals, unearned gifts and reduced promotions are read from those priced lines. The map's
 * keys must be lines of the same order, because their ids are looked up there.
 */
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

/** Quantities that are neither cancelled nor refunded. */
export type KeptQuantities = Map<OrderedLine, number>;

/** Exchanged items count as kept. */
export const keptQuantitiesOf = (order: Order): KeptQuantities =>
  new Map(
    linesOf(order).map((line) => [line, line.cancellation ? 0 : line.qty - line.refunded] as const),
  );

/**
 * Ignores cancellations and refunds, which makes it the baseline that kept quantities are compared
 * with.
 */
const orderedQuantitiesOf = (order: Order): KeptQuantities =>
  new Map(linesOf(order).map((line) => [line, line.qty]));

/** Applies the current promotions to the kept items, at the prices of the order. */
function applyCurrentPromotions(shop: Shop, order: Order, kept: KeptQuantities): PricedLine[] {
  const { bill, country } = order;
  const orderedCart = { lines: toCartLines(orderedQuantitiesOf(order)), country };
  const keptLines = toCartLines(kept);
  const earnedLines = dropUnearnedGifts(shop, orderedCart, keptLines);
  const lines = keptLines.flatMap((line): PricedLine[] => {
    const product = findProduct(shop, line.sku);
    // Without a product the line drops out, so it adds nothing to discounts or seller totals.
    if (!product) return [];
    const entries = bill.filter((entry) => entry.line === line._id);
    // The billed amount covers the whole ordered quantity, so it is divided by that and not by the
    // kept one: 30000 for 3 pieces gives 10000 each, and keeping 2 gives a subtotal of 20000.
    const price =
      sumOf(entries, 'goods') / orderedCart.lines.find(({ _id }) => _id === line._id)!.qty;
    return [
      {
        line: { ...line, isGift: line.isGift && earnedLines.includes(line) },
        product,
        price,
        regularPrice: price,
        options: [],
        subTotal: price * line.qty,
        discount: 0,
      },
    ];
  });
  // Changes the lines in place; the code below reads the promotion from these same objects.
  applyPromotions(shop, lines, country);
  // A purchased item doesn’t become free because the gift was cancelled.
  const giftIds = [...kept.keys()].filter(({ isGift }) => isGift).map(({ id }) => id);
  return lines.map((line) =>
    line.promotion?.rule === 'freebie' && !giftIds.includes(line.line._id)
      ? { ...line, discount: 0, promotion: undefined }
      : line,
  );
}

/**
 * Lines with nothing kept are left out. The ids stay those of the order, so results can be matched
 * with its bill and gifts.
 */
const toCartLines = (kept: KeptQuantities): CartLine[] =>
  [...kept]
    .filter(([, qty]) => qty > 0)
    .map(([{ id, sku, isGift }, qty]) => ({ _id: id, sku, qty, options: [], isGift }));

const totalDiscountOf = (lines: PricedLine[]) =>
  lines.reduce((sum, { discount }) => sum + discount, 0);

/** The part of the order’s promotion discount that still applies to the kept items. */
export function remainingDiscount(shop: Shop, order: Order, kept: KeptQuantities): MinorUnits {
  const originalDiscount = -sumOf(order.bill, 'promotion');
  if (originalDiscount === 0) return 0;
  const [before, after] = [orderedQuantitiesOf(order), kept].map((each) =>
    totalDiscountOf(applyCurrentPromotions(shop, order, each)),
  );
  // Only the loss between the two runs is taken off: with 5000 originally, 4000 before and 1500
  // after, 2500 remains. A gain doesn't raise the original discount, and a loss larger than it
  // gives 0.
  return Math.max(0, originalDiscount - Math.max(0, before! - after!));
}

/** The value of a seller’s kept items after promotions. */
export const keptTotalOfSeller = (
  shop: Shop,
  order: Order,
  kept: KeptQuantities,
  sellerId: string,
): MinorUnits =>
  applyCurrentPromotions(shop, order, kept)
    .filter(({ product }) => product.sellerId === sellerId)
    .reduce((sum, { subTotal, discount }) => sum + subTotal - discount, 0);

/** Kept gifts that the order no longer qualifies for. */
export function unearnedGifts(shop: Shop, order: Order, kept: KeptQuantities): OrderedLine[] {
  const gifts = [...kept.keys()].filter(({ isGift }) => isGift);
  if (gifts.length === 0) return [];
  const lines = applyCurrentPromotions(shop, order, kept);
  // A gift with a kept quantity of 0 has no priced line, so it isn't reported.
  return gifts.filter(({ id }) =>
    lines.some(({ line, discount }) => line._id === id && discount === 0),
  );
}

/** Names of the promotions that give a smaller discount after a change. */
export function reducedPromotions(
  shop: Shop,
  order: Order,
  before: KeptQuantities,
  after: KeptQuantities,
): Text[] {
  const [linesBefore, linesAfter] = [before, after].map((kept) =>
    applyCurrentPromotions(shop, order, kept),
  );
  const offers = new Map(
    linesBefore!.flatMap(({ promotion }) => (promotion ? [[promotion.id, promotion]] : [])),
  );
  const discountBy = (id: string, lines: PricedLine[]) =>
    totalDiscountOf(lines.filter(({ promotion }) => promotion?.id === id));
  // A promotion that is gone afterwards sums to 0 and so counts as reduced. The map lists one that
  // covers several lines once.
  return [...offers.values()]
    .filter(({ id }) => discountBy(id, linesAfter!) < discountBy(id, linesBefore!))
    .map(({ name }) => name);
}
