import { openUrl } from '#/core/links';
import type { TrackedShipment } from '#/core/records/orders';
import { push } from '#/core/routes';
import { store } from '#/core/store';
import { invalidateOrderData } from '#/core/queryKeys';
import { wait } from '#/core/wait';
import { marketing } from '#/platform/marketing';

import { isCnc, isStoreOrder, type TrackingState } from './shipment';

const getEventParams = (shipment: TrackedShipment, current_order_status?: string) => ({
  email: store.getState().auth.userProfile?.email,
  currentDate: String(new Date()),
  current_order_status,
  delivery_date: shipment.deliveryDate,
  orderNumber: shipment.OrderNumber,
  totalShipments: shipment.totalShipments,
  shipmentSerialNo: shipment.shipmentSerialNo,
  order_reference_number: shipment.referenceNumber,
});

export function openOrder(shipment: TrackedShipment, { code }: TrackingState) {
  marketing.track('FAREYE_LIVE_TRACK', getEventParams(shipment, code));
  const { OrderNumber = '', created, awsNo, rescheduleLink } = shipment;
  push('MyOrderDetails', {
    item: { referenceNo: OrderNumber, createdAt: created },
    isStoreOrder: isStoreOrder(shipment),
    isCnc: isCnc(shipment),
    awsNo,
    rescheduleLink,
  });
}

export async function openLiveTracking(
  shipment: TrackedShipment,
  { currentStatus }: TrackingState,
) {
  marketing.track('TRACK_ORDER_EVENT', getEventParams(shipment, currentStatus));
  await openUrl(shipment.trackingLink ?? '');
}

/**
 * The delivery may have been rescheduled on the website, which takes a moment to reach the
 * services.
 */
export async function openReschedule(url: string) {
  await openUrl(url);
  await wait(800);
  invalidateOrderData();
}
