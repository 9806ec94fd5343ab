/*
 * Tells whether the delivered part of an order has been rated and its products reviewed. Shipments
 * still to come are left out, so an order without deliveries counts as fully reviewed: `every` is
 * true for an empty list.
 */
import { findProduct } from '../catalogue';
import { reviewsOf } from '../catalogue/reviews';
import type { Shop } from '../state';
import type { Order, OrderedLine } from './order';

export const deliveredShipmentsOf = ({ shipments }: Order) =>
  shipments.filter(({ deliveredAt }) => deliveredAt);

export function isReviewed(shop: Shop, { reference }: Order, { sku }: OrderedLine): boolean {
  const product = findProduct(shop, sku);
  const reviews = product ? reviewsOf(shop, product) : [];
  // Both must match: a review of the same product from another order doesn't count.
  return reviews.some((review) => review.orderId === reference && review.sku === sku);
}

export const reviewStateOf = (shop: Shop, order: Order) => ({
  isAllShipmentReviewed: deliveredShipmentsOf(order).every(({ isRated }) => isRated),
  isAllProductReviewed: deliveredShipmentsOf(order).every(({ lines }) =>
    lines.every((line) => line.cancellation || isReviewed(shop, order, line)),
  ),
});
