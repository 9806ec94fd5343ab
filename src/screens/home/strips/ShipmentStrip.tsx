import { useAppSelector } from '#/core/store';
import { lazyOnIdle } from '#/screens/product/lazyOnIdle';

const TrackOrder = lazyOnIdle(() =>
  import('#/screens/orders/tracking/TrackOrder').then((file) => file.TrackOrder),
);

export function ShipmentStrip() {
  const shipments = useAppSelector(({ orderConfirmation }) => orderConfirmation.orderData);
  // The carousel starts again if a shipment is added or removed.
  return shipments.length > 0 && <TrackOrder key={shipments.length} shipments={shipments} />;
}
