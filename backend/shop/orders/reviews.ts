import { findProduct } from '../catalogue';
import { reviewsOf } from '../catalogue/reviews';
import type { Shop } from '../state';
import type { Order, OrderedLine, OrderedShipment } from './order';

/** What has arrived of an order and was not sent back: no opinion is asked about the rest. */
export const reviewableShipmentsOf = ({ shipments }: Order) =>
  shipments.filter(({ deliveredAt, lines }) => deliveredAt && lines.some(isThere));

const isThere = ({ cancellation, qty, returned }: OrderedLine) => !cancellation && returned < qty;

/** The goods of a shipment that the customer has, and that are sold in the shop. */
export const reviewableLinesOf = (shop: Shop, { lines }: OrderedShipment) =>
  lines.filter((line) => isThere(line) && findProduct(shop, line.sku));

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
