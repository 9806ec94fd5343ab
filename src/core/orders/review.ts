const shipmentFields = [
  'orderId',
  'entityId',
  'referenceNo',
  'shipmentNo',
  'createdAt',
  'deliveryMode',
  'deliveryDt',
  'currency',
  'grandTotal',
] as const;

const itemFields = ['sku', 'name', 'qty', 'image', 'status', 'url_key', 'delivery_date'] as const;

type Fields<Name extends string> = {
  [Each in Name]: Each extends 'qty' | 'grandTotal' ? string | number : string;
};
type ReviewableItem = Fields<(typeof itemFields)[number]> & {
  is_product_reviewed: boolean;
};
type ReviewableShipment = Fields<(typeof shipmentFields)[number]> & {
  is_delivery_reviewed: boolean;
  items: ReviewableItem[];
};

/** An order that the customer can review: its deliveries and its products. */
export interface ReviewableOrder {
  OrderNumber: string;
  isAllShipmentReviewed: boolean;
  isAllProductReviewed: boolean;
  shipmentList: ReviewableShipment[];
}

type DeliveredShipment = { [field: string]: unknown; items?: Record<string, unknown>[] | null };

/** Converts a shipment to an order without reviews. Returns an empty object if it has no items. */
export function transformDataForReview(
  shipment: DeliveredShipment | null | undefined,
): ReviewableOrder | Record<string, never> {
  if (!Array.isArray(shipment?.items)) return {};
  const fields = pick(shipment, shipmentFields);
  return {
    OrderNumber: fields.referenceNo,
    isAllShipmentReviewed: false,
    isAllProductReviewed: false,
    shipmentList: [
      {
        ...fields,
        is_delivery_reviewed: false,
        items: shipment.items.map((item) => ({
          ...pick(item, itemFields),
          is_product_reviewed: false,
        })),
      },
    ],
  };
}

const pick = <Field extends string>(record: Record<string, unknown>, fields: readonly Field[]) =>
  Object.fromEntries(fields.map((field) => [field, record[field] || ''])) as Fields<Field>;
