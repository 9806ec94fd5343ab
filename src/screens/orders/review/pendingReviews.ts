import type { ReviewableOrder } from '#/core/orders';

export type ReviewableShipment = ReviewableOrder['shipmentList'][number];
export type ReviewableItem = ReviewableShipment['items'][number];

/** The shipments whose delivery was not rated yet. */
export const getShipmentsToRate = ({ isAllShipmentReviewed, shipmentList }: ReviewableOrder) =>
  isAllShipmentReviewed === false
    ? (shipmentList ?? []).filter((shipment) => !shipment.is_delivery_reviewed)
    : [];

/** The goods that were not reviewed yet, by shipment. `reviewed` names those of this moment. */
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
