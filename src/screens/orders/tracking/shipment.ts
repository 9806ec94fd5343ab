import { dateCheker, replaceVariables } from '#/core/format';
import type { ShipmentStatus } from '#/core/orders';
import type { TrackedShipment } from '#/core/records/orders';

import type { TrackTexts } from './texts';

export function getTrackingState(shipment: TrackedShipment, texts: TrackTexts, language: string) {
  const knownStatuses = Object.keys(texts.statusMapLabels);
  const event = shipment.trackingInfo?.find(({ statusCode = '' }) =>
    knownStatuses.includes(statusCode),
  );
  const currentStatus = event?.statusCode?.toLowerCase() ?? '';
  const stepsByStatus: Partial<Record<string, ShipmentStatus>> = isCnc(shipment)
    ? texts.cncLabels
    : texts.labels;
  const status = stepsByStatus[currentStatus];
  return {
    /** Original status code of the order service. */
    code: event?.statusCode,
    currentStatus,
    statusLabel: status?.[language === 'ar' ? 'label_ar' : 'label_en'] ?? '',
    steps: Object.values(stepsByStatus)
      .filter((each) => each !== undefined)
      .sort((one, other) => one.orderNo - other.orderNo),
    currentStep: status?.orderNo ?? 0,
    date: dateCheker(shipment.deliveryDate) ?? '',
  };
}

export type TrackingState = ReturnType<typeof getTrackingState>;

/** Click & collect. */
export const isCnc = ({ referenceNumber = '' }: TrackedShipment) => /cnc/i.test(referenceNumber);
export const isStoreOrder = ({ onlineOrder = '' }: TrackedShipment) => /^no$/i.test(onlineOrder);

/** The card’s header. Each template only receives its own variables. */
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
