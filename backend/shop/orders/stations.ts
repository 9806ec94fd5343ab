import { text } from '../../data/text';
import { DAY, dayAfter } from '../days';
import { timesOn } from '../delivery';
import { Refusal } from '../state';
import type { Shop } from '../state';
import type { Language } from '../types';
import type { Parcel } from '.';
import type { Order, OrderedLine, OrderedShipment } from './order';
import { settlePoints } from './refunds';

interface Station {
  /** Its name is English. */
  arabic: string;
  next?: ShipmentStatus;
  /** The order service's code for it. */
  tracking: string;
  mayCancel?: boolean;
  mayReschedule?: boolean;
  /** The shopper may say that it has arrived. */
  mayArrive?: boolean;
  mayReturn?: boolean;
}

export type ShipmentStatus =
  | 'Processing'
  | 'Delivery Scheduled'
  | 'Rescheduled'
  | 'Out For Delivery'
  | 'Delivered'
  | 'Canceled';

/** The way of a shipment, and what can be done with it where. */
export const stations: Record<ShipmentStatus, Station> = {
  Processing: {
    arabic: 'قيد المعالجة',
    next: 'Delivery Scheduled',
    tracking: 'order_created',
    mayCancel: true,
  },
  'Delivery Scheduled': {
    arabic: 'تم تحديد الموعد',
    next: 'Out For Delivery',
    tracking: 'confirmed',
    mayCancel: true,
    mayReschedule: true,
    mayArrive: true,
  },
  Rescheduled: {
    arabic: 'تم تغيير الموعد',
    next: 'Out For Delivery',
    tracking: 'confirmed',
    mayCancel: true,
    mayReschedule: true,
    mayArrive: true,
  },
  'Out For Delivery': {
    arabic: 'في الطريق إليك',
    next: 'Delivered',
    tracking: 'start_trip',
    mayArrive: true,
  },
  Delivered: { arabic: 'تم التوصيل', tracking: 'delivered', mayReturn: true },
  Canceled: { arabic: 'ملغى', tracking: 'canceled' },
};

/** Where a shipment is, for those who follow it on the web site. */
export const stationIn = (language: Language, shipment: OrderedShipment): string =>
  language === 'ar' ? stationOf(shipment).arabic : shipment.status;

export const stationOf = ({ status }: OrderedShipment): Station => stations[status];

/** Nothing is left of it to deliver. */
export const isCalledOff = ({ lines }: OrderedShipment) =>
  lines.every(({ cancellation }) => cancellation);

function enter(shop: Shop, { order, shipment }: Parcel, status: ShipmentStatus) {
  shipment.status = status;
  shipment.day ??= shipment.expectedOn;
  if (status === 'Delivered') arrive(shop, shipment);
  if (!isOnTheWay(order)) settlePoints(shop, order);
}

function arrive(shop: Shop, shipment: OrderedShipment) {
  shipment.deliveredAt = shop.now().toISOString();
  const today = dayAfter(shop.now(), 0);
  // What came on another day did not come at the agreed time.
  if (shipment.day !== today) Object.assign(shipment, { day: today, time: undefined });
}

export const isOnTheWay = ({ state, shipments }: Order): boolean =>
  state === 'placed' && shipments.some((shipment) => stationOf(shipment).next);

/** A shipment is over as soon as nothing of it is still to come. */
export function endCalledOff(shop: Shop, order: Order) {
  for (const shipment of order.shipments) {
    if (stationOf(shipment).next && isCalledOff(shipment)) {
      enter(shop, { order, shipment }, 'Canceled');
    }
  }
}

/** One station on. What needs no van goes straight into the shopper's hands. */
export function moveShipment(shop: Shop, parcel: Parcel) {
  const { shipment } = parcel;
  const { next } = stationOf(shipment);
  if (next) enter(shop, parcel, shipment.needsNoVan ? 'Delivered' : next);
}

export function confirmArrival(shop: Shop, parcel: Parcel) {
  const { shipment } = parcel;
  if (!stationOf(shipment).mayArrive) {
    throw new Refusal(
      text('This shipment cannot be confirmed as delivered', 'لا يمكن تأكيد استلام هذه الشحنة'),
    );
  }
  enter(shop, parcel, 'Delivered');
}

export function reschedule(shop: Shop, parcel: Parcel, day: string, time: string) {
  const { shipment } = parcel;
  const isOpen = day > dayAfter(shop.now(), 0) && timesOn(day).includes(time);
  if (!stationOf(shipment).mayReschedule || !isOpen) {
    throw new Refusal(
      text('The requested delivery time is not available', 'وقت التوصيل المطلوب غير متاح'),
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
  Boolean(stationOf(shipment).mayReturn) &&
  shop.now().getTime() - Date.parse(replacedAt) < RETURN_TIME;
