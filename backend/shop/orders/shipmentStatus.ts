import { text } from '../../data/text';
import { DAY, addDays } from '../days';
import { timeSlotsOn } from '../delivery';
import { ApiError } from '../state';
import type { Shop } from '../state';
import type { Language } from '../types';
import type { ShipmentWithOrder } from '.';
import type { Order, OrderedLine, OrderedShipment } from './order';
import { adjustEarnedPoints } from './refunds';

interface Station {
  /** Its name is English. */
  arabic: string;
  next?: ShipmentStatus;
  /** The order service's code for it. */
  tracking: string;
  allowsCancellation?: boolean;
  allowsRescheduling?: boolean;
  /** The shopper may say that it has arrived. */
  allowsDeliveryConfirmation?: boolean;
  allowsReturn?: boolean;
}

export type ShipmentStatus =
  | 'Processing'
  | 'Delivery Scheduled'
  | 'Rescheduled'
  | 'Out For Delivery'
  | 'Delivered'
  | 'Canceled';

/** The way of a shipment, and what can be done with it where. */
export const shipmentStatuses: Record<ShipmentStatus, Station> = {
  Processing: {
    arabic: 'قيد المعالجة',
    next: 'Delivery Scheduled',
    tracking: 'order_created',
    allowsCancellation: true,
  },
  'Delivery Scheduled': {
    arabic: 'تم تحديد الموعد',
    next: 'Out For Delivery',
    tracking: 'confirmed',
    allowsCancellation: true,
    allowsRescheduling: true,
    allowsDeliveryConfirmation: true,
  },
  Rescheduled: {
    arabic: 'تم تغيير الموعد',
    next: 'Out For Delivery',
    tracking: 'confirmed',
    allowsCancellation: true,
    allowsRescheduling: true,
    allowsDeliveryConfirmation: true,
  },
  'Out For Delivery': {
    arabic: 'في الطريق إليك',
    next: 'Delivered',
    tracking: 'start_trip',
    allowsDeliveryConfirmation: true,
  },
  Delivered: { arabic: 'تم التوصيل', tracking: 'delivered', allowsReturn: true },
  Canceled: { arabic: 'ملغى', tracking: 'canceled' },
};

/** Where a shipment is, for those who follow it on the web site. */
export const statusLabelOf = (language: Language, shipment: OrderedShipment): string =>
  language === 'ar' ? statusDetailsOf(shipment).arabic : shipment.status;

export const statusDetailsOf = ({ status }: OrderedShipment): Station => shipmentStatuses[status];

/** Nothing is left of it to deliver. */
export const isFullyCancelled = ({ lines }: OrderedShipment) =>
  lines.every(({ cancellation }) => cancellation);

function enter(shop: Shop, { order, shipment }: ShipmentWithOrder, status: ShipmentStatus) {
  shipment.status = status;
  shipment.day ??= shipment.expectedOn;
  if (status === 'Delivered') arrive(shop, shipment);
  if (!isAwaitingDelivery(order)) adjustEarnedPoints(shop, order);
}

function arrive(shop: Shop, shipment: OrderedShipment) {
  shipment.deliveredAt = shop.now().toISOString();
  const today = addDays(shop.now(), 0);
  // What came on another day did not come at the agreed time.
  if (shipment.day !== today) Object.assign(shipment, { day: today, time: undefined });
}

export const isAwaitingDelivery = ({ state, shipments }: Order): boolean =>
  state === 'placed' && shipments.some((shipment) => statusDetailsOf(shipment).next);

/** A shipment is over as soon as nothing of it is still to come. */
export function closeCancelledShipments(shop: Shop, order: Order) {
  for (const shipment of order.shipments) {
    if (statusDetailsOf(shipment).next && isFullyCancelled(shipment)) {
      enter(shop, { order, shipment }, 'Canceled');
    }
  }
}

/** One station on. What needs no van goes straight into the shopper's hands. */
export function advanceShipment(shop: Shop, parcel: ShipmentWithOrder) {
  const { shipment } = parcel;
  const { next } = statusDetailsOf(shipment);
  if (next) enter(shop, parcel, shipment.skipsTransit ? 'Delivered' : next);
}

export function confirmDelivery(shop: Shop, parcel: ShipmentWithOrder) {
  const { shipment } = parcel;
  if (!statusDetailsOf(shipment).allowsDeliveryConfirmation) {
    throw new ApiError(
      text('This shipment can’t be marked as delivered', 'لا يمكن تأكيد استلام هذه الشحنة'),
    );
  }
  enter(shop, parcel, 'Delivered');
}

export function reschedule(shop: Shop, parcel: ShipmentWithOrder, day: string, time: string) {
  const { shipment } = parcel;
  const isOpen = day > addDays(shop.now(), 0) && timeSlotsOn(day).includes(time);
  if (!statusDetailsOf(shipment).allowsRescheduling || !isOpen) {
    throw new ApiError(
      text('The requested delivery time isn’t available', 'وقت التوصيل المطلوب غير متاح'),
    );
  }
  Object.assign(shipment, { day, time });
  enter(shop, parcel, 'Rescheduled');
}

const RETURN_TIME = 14 * DAY;

/** What came in place of another piece has its own time. */
export const isReturnable = (
  shop: Shop,
  shipment: OrderedShipment,
  { replacedAt = shipment.deliveredAt ?? '' }: OrderedLine,
): boolean =>
  Boolean(statusDetailsOf(shipment).allowsReturn) &&
  shop.now().getTime() - Date.parse(replacedAt) < RETURN_TIME;
