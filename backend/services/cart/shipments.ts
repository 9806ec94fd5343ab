/*
 * Turns the planned shipments of a cart into what the delivery step shows: who delivers, which
 * items travel together, and the days and time slots to choose from. Labels are formatted here in
 * the request's language, while the IDs keep the raw day and time, so a choice can be matched
 * whatever the language.
 */
import { DEFAULT_SELLER } from '#/core/constants/limits';
import type { CartShipment } from '#/core/records/cart';

import type { RequestContext } from '../../http/requestContext';
import { expressCharge } from '../../shop/cart/shipping';
import type { Shipment } from '../../shop/cart/shipping';
import { fromMinorUnits } from '../../shop/money';

/**
 * The default seller's shipments show the shipping class as provider; others show the seller's
 * name. The timeId of the selected slot must be composed exactly like those in the times list,
 * day, space, time, or the booked slot won't match any entry.
 */
export function toShipments(shipments: Shipment[], context: RequestContext): CartShipment[] {
  return shipments.map(({ id, seller, shippingClass, lines, expectedOn, days, bookedSlot }) => ({
    shipmentId: id,
    provider: seller.id === DEFAULT_SELLER ? shippingClass : seller.name,
    isSupplier: seller.id !== DEFAULT_SELLER,
    items: lines.map(({ product }) => ({
      image: context.origin + product.images[0],
      nextDeliveryDate: expectedOn,
    })),
    showCalendar: days.length > 0,
    dates: days.map(({ day, isExpress, times }) => ({
      dateId: day,
      dayLabel: formatDate(day, { weekday: 'short' }, context),
      dateLabel: formatDate(day, { day: 'numeric', month: 'short' }, context),
      isExpress,
      charge: isExpress ? fromMinorUnits(expressCharge(context.country), context.country) : 0,
      times: times.map((time) => ({
        timeId: `${day} ${time}`,
        timeLabel: formatTimeSlot(time, context),
      })),
    })),
    selected: bookedSlot && {
      dateId: bookedSlot.day,
      timeId: `${bookedSlot.day} ${bookedSlot.time}`,
      timeLabel: formatTimeSlot(bookedSlot.time, context),
      date: bookedSlot.day,
      isExpress: bookedSlot.isExpress,
    },
  }));
}

/**
 * Noon UTC together with the UTC time zone keeps the label on the given day wherever the server
 * runs. The Arabic locale is pinned to the Gregorian calendar and Latin digits.
 */
const formatDate = (
  day: string,
  options: Intl.DateTimeFormatOptions,
  { language }: RequestContext,
) =>
  new Date(`${day}T12:00:00Z`).toLocaleDateString(
    language === 'ar' ? 'ar-AE-u-ca-gregory-nu-latn' : 'en-GB',
    { ...options, timeZone: 'UTC' },
  );

/** Formats "09:00-13:00" as "9 AM - 1 PM". */
const formatTimeSlot = (times: string, { language }: RequestContext) =>
  times
    .split('-')
    .map((time) => {
      // Only the first two characters count, so minutes are dropped: "09:30" becomes 9 AM.
      const hour = Number(time.slice(0, 2));
      const period = language === 'ar' ? (hour < 12 ? 'ص' : 'م') : hour < 12 ? 'AM' : 'PM';
      // 13 % 12 gives 1, while 0 and 12 both give 0, which the fallback turns into 12.
      return `${hour % 12 || 12} ${period}`;
    })
    .join(' - ');
