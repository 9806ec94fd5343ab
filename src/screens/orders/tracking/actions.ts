import { openUrl } from '#/core/links';
import type { TrackedShipment } from '#/core/records/orders';
import { push } from '#/core/routes';
import { store } from '#/core/store';
import { ordersChanged } from '#/core/store/myAccount';
import { wait } from '#/core/wait';
import { marketing } from '#/platform/marketing';

import { isCnc, isStoreOrder, type TrackingState } from './shipment';

/** What the marketing service hears of a shopper who looks up a shipment. */
const reportOf = (shipment: TrackedShipment, current_order_status?: string) => ({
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
  marketing.track('FAREYE_LIVE_TRACK', reportOf(shipment, code));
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
  marketing.track('TRACK_ORDER_EVENT', reportOf(shipment, currentStatus));
  await openUrl(shipment.trackingLink ?? '');
}

/** The page may have moved the delivery; its services need a moment to tell so. */
export async function openReschedule(address: string) {
  await openUrl(address);
  await wait(800);
  store.dispatch(ordersChanged());
}
