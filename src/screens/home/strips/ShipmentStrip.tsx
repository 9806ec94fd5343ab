import { useAppSelector } from '#/core/store';
import { laterPart } from '#/screens/product/laterPart';

const TrackOrder = laterPart(() =>
  import('#/screens/orders/tracking/TrackOrder').then((file) => file.TrackOrder),
);

/** Tells of the shipments that are on their way, once there are some. */
export function ShipmentStrip() {
  const shipments = useAppSelector(({ orderConfirmation }) => orderConfirmation.orderData);
  return shipments.length > 0 && <TrackOrder shipments={shipments} />;
}
