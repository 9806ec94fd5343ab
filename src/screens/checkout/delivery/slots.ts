import type { CartOutput } from '#/core/records/cart';

export type CartShipment = NonNullable<NonNullable<CartOutput['shipment']>['items']>[number];
export type ShipmentDate = NonNullable<CartShipment['dates']>[number];

export const needsTime = ({ showCalendar, selected }: CartShipment) =>
  !!showCalendar && !selected?.timeId;

/** What an express day costs. Two shipments that both come express share the charge. */
export function expressCharge(date: ShipmentDate, isChosen: boolean, shipments: CartShipment[]) {
  const charge = date.charge ?? 0;
  const express = shipments.filter(({ selected }) => selected?.isExpress).length || 1;
  const withCalendar = shipments.filter(({ showCalendar }) => showCalendar).length || 1;
  return isChosen && express === withCalendar ? charge / withCalendar : charge;
}

/** The day that is open: the one tapped, the one booked, or the second on offer. */
export function openDate(shipment: CartShipment, tapped?: string): ShipmentDate | undefined {
  const wanted = tapped ?? shipment.selected?.dateId;
  const dates = shipment.dates ?? [];
  return dates.find(({ dateId }) => dateId === wanted) ?? dates[1];
}
