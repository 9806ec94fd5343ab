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

/** An order whose deliveries and products await the customer's word. */
export interface ReviewableOrder {
  OrderNumber: string;
  isAllShipmentReviewed: boolean;
  isAllProductReviewed: boolean;
  shipmentList: ReviewableShipment[];
}

type Delivered = { [field: string]: unknown; items?: Record<string, unknown>[] | null };

/** One shipment as an order of its own, not reviewed yet; an empty record without its items. */
export function transformDataForReview(
  shipment: Delivered | null | undefined,
): ReviewableOrder | Record<string, never> {
  if (!Array.isArray(shipment?.items)) return {};
  const copied = pick(shipment, shipmentFields);
  return {
    OrderNumber: copied.referenceNo,
    isAllShipmentReviewed: false,
    isAllProductReviewed: false,
    shipmentList: [
      {
        ...copied,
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
