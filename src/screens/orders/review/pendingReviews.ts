import type { ReviewableOrder } from '#/core/orders';

export type ReviewableShipment = ReviewableOrder['shipmentList'][number];
export type ReviewableItem = ReviewableShipment['items'][number];

export const getShipmentsToRate = ({ isAllShipmentReviewed, shipmentList }: ReviewableOrder) =>
  isAllShipmentReviewed === false
    ? (shipmentList ?? []).filter((shipment) => !shipment.is_delivery_reviewed)
    : [];

/** Unreviewed items by shipment. `reviewed` contains SKUs submitted since the order was loaded. */
export const getItemsToReview = (
  { isAllProductReviewed, shipmentList }: ReviewableOrder,
  reviewed: string[] = [],
): ReviewableItem[][] =>
  isAllProductReviewed === false
    ? (shipmentList ?? [])
        .map(({ items }) =>
          (items ?? []).filter(
            ({ sku, is_product_reviewed }) => !is_product_reviewed && !reviewed.includes(sku),
          ),
        )
        .filter((items) => items.length > 0)
    : [];
