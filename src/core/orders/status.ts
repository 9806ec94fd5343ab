/** A step of the tracking timeline. `label_en` and `label_ar` are used within sentences. */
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

/** Home delivery, by the order service’s status codes. */
export const statusMap: Record<string, ShipmentStatus> = {
  order_created: step('Processing', 0),
  confirmed: step('Delivery Scheduled', 1),
  start_trip: step('Out For Delivery', 2),
  delivered: step('Delivered', 3),
};

/** Click & collect, by the order service’s status codes. */
export const cncStatusMap: Record<string, ShipmentStatus> = {
  order_created: step('Processing', 0),
  delivered: step('Delivered', 1),
};

export function filterObjectsByStatusCodes<
  Shipment extends { trackingInfo?: { statusCode?: string }[] | null },
>(shipments: Shipment[] | null | undefined, codes: string[]): Shipment[] {
  return (shipments ?? []).filter((shipment) =>
    shipment.trackingInfo?.some(({ statusCode = '' }) => codes.includes(statusCode)),
  );
}

/** True for shipments delivered by the seller. */
export const checkIsBackToBack = (reference = '') => reference.startsWith('BB');
