/** A step on a shipment's way: its label, its place, and its name within a sentence. */
export interface ShipmentStatus {
  label: string;
  orderNo: number;
  label_en: string;
  label_ar: string;
}

const step = (label: string, orderNo: number): ShipmentStatus => ({
  label,
  orderNo,
  label_en: label,
  label_ar: label,
});

/** The steps of a delivery to the customer's home, by the order service's codes. */
export const statusMap: Record<string, ShipmentStatus> = {
  order_created: step('Processing', 0),
  confirmed: step('Delivery Scheduled', 1),
  start_trip: step('Out For Delivery', 2),
  delivered: step('Delivered', 3),
};

/** The steps of an order that is collected in a store. */
export const cncStatusMap: Record<string, ShipmentStatus> = {
  order_created: step('Processing', 0),
  delivered: step('Delivered', 1),
};

/** The shipments that have reached one of the steps. */
export function filterObjectsByStatusCodes<
  Shipment extends { trackingInfo?: { statusCode?: string }[] | null },
>(shipments: Shipment[] | null | undefined, codes: string[]): Shipment[] {
  return (shipments ?? []).filter((shipment) =>
    shipment.trackingInfo?.some(({ statusCode = '' }) => codes.includes(statusCode)),
  );
}

/** A shipment that its seller delivers. */
export const checkIsBackToBack = (reference = '') => reference.startsWith('BB');
