/*
 * Lists the orders whose delivery can be reviewed and records that a delivery was rated. Both
 * routes work on the orders of the signed-in customer. Rating sets a flag on the shipment, which
 * the list then returns as `is_delivery_reviewed`.
 */
import { text } from '../../data/text';
import type { RestContext } from '../../http/rest';
import { DAY } from '../../shop/days';
import { findOwnShipment, ordersOf } from '../../shop/orders';
import type { Order } from '../../shop/orders/order';
import { deliveredShipmentsOf, isReviewed, reviewStateOf } from '../../shop/orders/reviews';
import { ApiError } from '../../shop/state';
import { countryOf, requireFound, asString, withResultCode } from '../responses';

/** Delivery reviews. Product reviews are part of the catalogue service. */
export const reviews = {
  'POST /webapi/v1/orders/delivered-orders-list': withResultCode((context) => {
    const { shop, body } = context;
    const aMonthAgo = shop.now().getTime() - 30 * DAY;
    // A given order number replaces the limit of 30 days, so older orders can still be found.
    // Otherwise one recent delivery is enough. Shipments without a delivery time are parsed as
    // NaN, which is never greater than `aMonthAgo`.
    const ordersList = ordersOf(context, countryOf(context)).filter((order) =>
      body.orderNo
        ? order.reference === body.orderNo
        : order.shipments.some(({ deliveredAt = '' }) => Date.parse(deliveredAt) > aMonthAgo),
    );
    return { data: { ordersList: ordersList.map((order) => toReviewable(order, context)) } };
  }),

  'POST /webapi/v1/delivery-rating/create': withResultCode((context) => {
    const { shipment_reference, rating } = context.body;
    const { shipment } = requireFound(findOwnShipment(context, asString(shipment_reference)));
    // Written as a negated range so that text is refused as well: it becomes NaN, for which both
    // comparisons are false.
    if (!(Number(rating) >= 1 && Number(rating) <= 5))
      throw new ApiError(
        text('Please choose a rating from 1 to 5 stars', 'يرجى اختيار من نجمة إلى 5 نجوم'),
      );
    shipment.isRated = true;
    return {};
  }),
};

/**
 * Contains just the delivered shipments, without their cancelled lines, as those items never
 * reached the customer.
 */
function toReviewable(order: Order, { shop, origin, language }: RestContext) {
  return {
    OrderNumber: order.reference,
    ...reviewStateOf(shop, order),
    shipmentList: deliveredShipmentsOf(order).map((shipment) => ({
      shipmentNo: shipment.number,
      referenceNo: order.reference,
      createdAt: order.createdAt,
      deliveryDt: shipment.deliveredAt,
      is_delivery_reviewed: Boolean(shipment.isRated),
      items: shipment.lines
        .filter(({ cancellation }) => !cancellation)
        .map((line) => ({
          sku: line.sku,
          name: line.name[language],
          image: origin + line.image,
          delivery_date: shipment.deliveredAt,
          is_product_reviewed: isReviewed(shop, order, line),
        })),
    })),
  };
}
