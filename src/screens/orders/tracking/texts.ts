import { GENERAL_CONFIGS, TRACK_ORDER } from '#/core/constants/componentKeys';
import { cncStatusMap, statusMap } from '#/core/orders';
import { useTexts } from '#/core/settings';

const defaults = {
  /** Recognised statuses, and the steps for home delivery and for click & collect. */
  statusMapLabels: statusMap,
  labels: statusMap,
  cncLabels: cncStatusMap,
  headerLabel:
    'Your shipment {shipmentSerialNo} of {totalShipments} #{orderNumber} is {currentStatus}',
  headerLabelWithoutShipmentNumber: 'Your shipment #{orderNumber} is {currentStatus} ',
  storeOrderHeader: 'Your shipment #{referenceNumber} is {currentStatus}',
  footerLabel: 'Exp. Arrival {deliveryDate} - {deliveryTimeSlot}',
  clickHere: 'Click for Details',
  rescheduleLabel: 'Reschedule',
  deliveryUpdateLabel:
    '<div style="font-size:12px;text-align:center">Last update: <span style="color:#50C0A8;font-weight:600">{currentStatus}</span> on {deliveryDate}<br/></div>',
  liveTrackLabel: 'Live Track',
};

export type TrackTexts = typeof defaults;

export const useTrackTexts = () => useTexts(GENERAL_CONFIGS, TRACK_ORDER, defaults);
