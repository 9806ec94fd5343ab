import type { CartOutput } from '#/core/records/cart';

export type CartShipment = NonNullable<NonNullable<CartOutput['shipment']>['items']>[number];
export type ShipmentDate = NonNullable<CartShipment['dates']>[number];

export const needsTimeSlot = ({ showCalendar, selected }: CartShipment) =>
  !!showCalendar && !selected?.timeId;

/**
 * The day that is open: the one tapped, the one booked, or the second on offer. With it the time that
 * is booked on that day.
 */
export function getSelectedDay({ dates, selected }: CartShipment, tapped?: string) {
  const wanted = tapped ?? selected?.dateId;
  const day = dates?.find(({ dateId }) => dateId === wanted) ?? dates?.[1];
  const isBooked = !!day && day.dateId === selected?.dateId;
  return { day, timeId: isBooked ? selected?.timeId : undefined };
}

/** What an express day costs. Two shipments that both come express share the charge. */
export function getExpressCharge(date: ShipmentDate, isChosen: boolean, shipments: CartShipment[]) {
  const charge = date.charge ?? 0;
  const express = shipments.filter(({ selected }) => selected?.isExpress).length || 1;
  const withCalendar = shipments.filter(({ showCalendar }) => showCalendar).length || 1;
  return isChosen && express === withCalendar ? charge / withCalendar : charge;
}
