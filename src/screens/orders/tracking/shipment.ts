import { dateCheker, replaceVariables } from '#/core/format';
import type { ShipmentStatus } from '#/core/orders';
import type { TrackedShipment } from '#/core/records/orders';

import type { TrackTexts } from './texts';

/** Where a shipment is, as its card tells it. */
export function getTrackingState(shipment: TrackedShipment, texts: TrackTexts, language: string) {
  const known = Object.keys(texts.statusMapLabels);
  const event = shipment.trackingInfo?.find(({ statusCode = '' }) => known.includes(statusCode));
  const currentStatus = event?.statusCode?.toLowerCase() ?? '';
  const stations: Partial<Record<string, ShipmentStatus>> = isCnc(shipment)
    ? texts.cncLabels
    : texts.labels;
  const station = stations[currentStatus];
  return {
    /** As the order service tells it. */
    code: event?.statusCode,
    currentStatus,
    statusLabel: station?.[language === 'ar' ? 'label_ar' : 'label_en'] ?? '',
    steps: Object.values(stations)
      .filter((each) => each !== undefined)
      .sort((one, other) => one.orderNo - other.orderNo),
    place: station?.orderNo ?? 0,
    date: dateCheker(shipment.deliveryDate) ?? '',
  };
}

export type TrackingState = ReturnType<typeof getTrackingState>;

/** Collected in a store. */
export const isCnc = ({ referenceNumber = '' }: TrackedShipment) => /cnc/i.test(referenceNumber);
export const isStoreOrder = ({ onlineOrder = '' }: TrackedShipment) => /^no$/i.test(onlineOrder);

/** The sentence over a shipment; each template gets only its own values. */
export function getHeaderText(shipment: TrackedShipment, currentStatus: string, texts: TrackTexts) {
  const { OrderNumber: orderNumber, referenceNumber, shipmentSerialNo, totalShipments } = shipment;
  if (!orderNumber) return ' ';
  if (isStoreOrder(shipment)) {
    return replaceVariables(texts.storeOrderHeader, { currentStatus, referenceNumber });
  }
  if (!shipmentSerialNo || !totalShipments) {
    return replaceVariables(texts.headerLabelWithoutShipmentNumber, { currentStatus, orderNumber });
  }
  return replaceVariables(texts.headerLabel, {
    currentStatus,
    orderNumber,
    totalShipments,
    shipmentSerialNo,
  });
}
