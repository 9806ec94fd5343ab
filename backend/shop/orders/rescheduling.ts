import { dayAfter, deliveryTimes } from '../days';
import type { OrderedShipment } from './order';
import { Refusal } from '../state';
import type { Shop } from '../state';

/** A week of days to move a delivery to, from the given one on. */
export const openDays = (shop: Shop, from: string): string[] =>
  Array.from({ length: 7 }, (_, index) => dayAfter(from, index)).filter(
    (day) => day > dayAfter(shop.now(), 0),
  );

/** On Sundays the vans are full. */
export const openTimes = (day: string): string[] =>
  new Date(day).getUTCDay() === 0 ? [] : deliveryTimes;

export const isScheduled = ({ status }: OrderedShipment): boolean =>
  status === 'Delivery Scheduled' || status === 'Rescheduled';

export function reschedule(shop: Shop, shipment: OrderedShipment, day: string, time: string) {
  const isOpen = day > dayAfter(shop.now(), 0) && openTimes(day).includes(time);
  if (!isScheduled(shipment) || !isOpen)
    throw new Refusal('The requested delivery time is not available');
  Object.assign(shipment, { day, time, status: 'Rescheduled' });
}
