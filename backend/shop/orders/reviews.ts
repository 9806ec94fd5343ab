import { findProduct } from '../catalogue';
import { reviewsOf } from '../catalogue/reviews';
import type { Shop } from '../state';
import type { Order, OrderedLine, OrderedShipment } from './order';

/** Delivered shipments with items that the customer has kept. */
export const reviewableShipmentsOf = ({ shipments }: Order) =>
  shipments.filter(({ deliveredAt, lines }) => deliveredAt && lines.some(isKept));

const isKept = ({ cancellation, qty, returned }: OrderedLine) => !cancellation && returned < qty;

/** Kept items that are still in the catalogue. */
export const reviewableLinesOf = (shop: Shop, { lines }: OrderedShipment) =>
  lines.filter((line) => isKept(line) && findProduct(shop, line.sku));

export function isReviewed(shop: Shop, { reference }: Order, { sku }: OrderedLine): boolean {
  const product = findProduct(shop, sku);
  return Boolean(
    product &&
    reviewsOf(shop, product).some((review) => review.orderId === reference && review.sku === sku),
  );
}

export const reviewStateOf = (shop: Shop, order: Order) => ({
  isAllShipmentReviewed: reviewableShipmentsOf(order).every(({ isRated }) => isRated),
  isAllProductReviewed: reviewableShipmentsOf(order).every((shipment) =>
    reviewableLinesOf(shop, shipment).every((line) => isReviewed(shop, order, line)),
  ),
});
