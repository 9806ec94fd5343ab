/*
 * Moves shipments through their statuses and decides what the customer may do in each. The table
 * holds the next status and the permissions; the exported functions check it and then change the
 * status through `setStatus`. That function also fills in the dates and earns the order's points
 * once no shipment is left to deliver.
 */
import { text } from '../../data/text';
import { DAY, addDays } from '../days';
import { timeSlotsOn } from '../delivery';
import { ApiError } from '../state';
import type { Shop } from '../state';
import type { ShipmentWithOrder } from '.';
import type { Order, OrderedShipment } from './order';
import { earnPoints } from './points';

interface StatusDetails {
  /**
   * Missing for final statuses. `isAwaitingDelivery` and `closeCancelledShipments` rely on this to
   * tell open shipments from finished ones.
   */
  next?: ShipmentStatus;
  /** The status code in the order tracking API. */
  tracking: string;
  allowsCancellation?: boolean;
  /**
   * Also decides whether `questionsOn` adds its built-in question.
   */
  allowsRescheduling?: boolean;
  /** The customer can mark the shipment as delivered. */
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

const shipmentStatuses: Record<ShipmentStatus, StatusDetails> = {
  Processing: {
    next: 'Delivery Scheduled',
    tracking: 'order_created',
    allowsCancellation: true,
  },
  'Delivery Scheduled': {
    next: 'Out For Delivery',
    tracking: 'confirmed',
    allowsCancellation: true,
    allowsRescheduling: true,
    allowsDeliveryConfirmation: true,
  },
  Rescheduled: {
    next: 'Out For Delivery',
    tracking: 'confirmed',
    allowsCancellation: true,
    allowsRescheduling: true,
    allowsDeliveryConfirmation: true,
  },
  'Out For Delivery': {
    next: 'Delivered',
    tracking: 'start_trip',
    allowsDeliveryConfirmation: true,
  },
  Delivered: { tracking: 'delivered', allowsReturn: true },
  Canceled: { tracking: 'canceled' },
};

export const statusDetailsOf = ({ status }: OrderedShipment): StatusDetails =>
  shipmentStatuses[status];

function setStatus(shop: Shop, { order, shipment }: ShipmentWithOrder, status: ShipmentStatus) {
  shipment.status = status;
  // Keeps a day that was already chosen; only a missing one takes the expected day.
  shipment.day ??= shipment.expectedOn;
  if (status === 'Delivered') {
    Object.assign(shipment, { deliveredAt: shop.now().toISOString(), day: addDays(shop.now(), 0) });
  }
  // Checked after the status change, so the shipment that closes the order triggers the points.
  // With one shipment delivered and another in processing nothing is earned yet; delivering or
  // cancelling the second does it. The points follow from the net amount paid at that moment, so
  // refunds have to be recorded before.
  if (!isAwaitingDelivery(order)) earnPoints(shop, order);
}

export const isAwaitingDelivery = ({ state, shipments }: Order): boolean =>
  state === 'placed' && shipments.some((shipment) => statusDetailsOf(shipment).next);

export function closeCancelledShipments(shop: Shop, order: Order) {
  for (const shipment of order.shipments) {
    const isCancelled = shipment.lines.every(({ cancellation }) => cancellation);
    // Skips delivered and cancelled shipments. Entering a final status again would earn the points
    // twice.
    if (isCancelled && statusDetailsOf(shipment).next) {
      setStatus(shop, { order, shipment }, 'Canceled');
    }
  }
}

/** Moves a shipment to its next status. Pickups and emails are delivered immediately. */
export function advanceShipment(shop: Shop, context: ShipmentWithOrder) {
  const { shipment } = context;
  const { next } = statusDetailsOf(shipment);
  // Does nothing in a final status.
  if (next) setStatus(shop, context, shipment.skipsTransit ? 'Delivered' : next);
}

export function confirmDelivery(shop: Shop, context: ShipmentWithOrder) {
  const { shipment } = context;
  // Also stops a second confirmation, since "Delivered" doesn't allow it.
  if (!statusDetailsOf(shipment).allowsDeliveryConfirmation) {
    throw new ApiError(
      text('This shipment can’t be marked as delivered', 'لا يمكن تأكيد استلام هذه الشحنة'),
    );
  }
  setStatus(shop, context, 'Delivered');
}

export function reschedule(shop: Shop, context: ShipmentWithOrder, day: string, time: string) {
  const { shipment } = context;
  // Today is already too late: the day must be after it and offer the given time slot.
  const isAvailable = day > addDays(shop.now(), 0) && timeSlotsOn(day).includes(time);
  if (!statusDetailsOf(shipment).allowsRescheduling || !isAvailable) {
    throw new ApiError(
      text('The requested delivery time isn’t available', 'وقت التوصيل المطلوب غير متاح'),
    );
  }
  Object.assign(shipment, { day, time });
  // `setStatus` fills in only a missing day, so the new one stays.
  setStatus(shop, context, 'Rescheduled');
}

const RETURN_PERIOD = 14 * DAY;

/**
 * At exactly 14 days the period is over. Without a delivery date the difference is NaN, and the
 * comparison is false.
 */
export const isInReturnPeriod = (shop: Shop, { deliveredAt = '' }: OrderedShipment): boolean =>
  shop.now().getTime() - Date.parse(deliveredAt) < RETURN_PERIOD;
