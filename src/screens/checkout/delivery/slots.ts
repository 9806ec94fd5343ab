import type { CartOutput } from '#/core/records/cart';

export type CartShipment = NonNullable<NonNullable<CartOutput['shipment']>['items']>[number];
export type ShipmentDate = NonNullable<CartShipment['dates']>[number];

export const needsTimeSlot = ({ showCalendar, selected }: CartShipment) =>
  !!showCalendar && !selected?.timeId;

/**
 * The tapped day, the booked one, or else the second available one, with the time slot booked on
 * that day.
 */
export function getSelectedDay({ dates, selected }: CartShipment, tappedId?: string) {
  const selectedId = tappedId ?? selected?.dateId;
  const day = dates?.find(({ dateId }) => dateId === selectedId) ?? dates?.[1];
  const isBooked = !!day && day.dateId === selected?.dateId;
  return { day, timeId: isBooked ? selected?.timeId : undefined };
}

/** The express charge is split if every shipment is delivered express. */
export function getExpressCharge(
  date: ShipmentDate,
  isSelected: boolean,
  shipments: CartShipment[],
) {
  const charge = date.charge ?? 0;
  const expressCount = shipments.filter(({ selected }) => selected?.isExpress).length || 1;
  const calendarCount = shipments.filter(({ showCalendar }) => showCalendar).length || 1;
  return isSelected && expressCount === calendarCount ? charge / calendarCount : charge;
}
