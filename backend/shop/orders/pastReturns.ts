/*
 * Builds one finished return to show among a shop's past returns, using the first suitable order.
 * It marks the line as returned, records its refund on the order, dates the claim's steps from the
 * delivery and then credits the money. Without a matching order, shipment and line it changes
 * nothing.
 */
import { lineTotalOf } from '../bill';
import { DAY } from '../days';
import type { Shop } from '../state';
import { findOrder } from '.';
import { stepsOf } from './claims';
import type { Return } from './claims';
import { creditRefunds, refund } from './refunds';

/** A completed return that was refunded to the card. */
export function pastReturns(shop: Shop): Return[] {
  const order = findOrder(shop, ({ payment, shipments }) =>
    Boolean(payment.transactions.length > 0 && shipments[0]?.deliveredAt),
  );
  const shipment = order?.shipments[0];
  const line = shipment?.lines[0];
  if (!order || !shipment || !line) return [];
  line.returned = line.qty;
  const past: Return = {
    kind: 'return',
    number: 'RT300000',
    order,
    shipment,
    line,
    qty: line.qty,
    reason: 'Wrong Size',
    condition: 'Opened',
    comments: 'It does not fit beside the window.',
    time: '09:00-13:00',
    photos: [],
    resolution: 'refund',
    refunds: refund(order, lineTotalOf(order.bill, line)),
    reached: [],
  };
  const deliveredAt = Date.parse(shipment.deliveredAt ?? '');
  // Step 0 falls one day after delivery, step 2 three days after. `stepsOf` takes the claim
  // itself, so `reached` can only be filled in afterwards.
  past.reached = stepsOf(past).map((_, step) =>
    new Date(deliveredAt + (step + 1) * DAY).toISOString(),
  );
  // `refund` only recorded the shares on the order; the transactions are added here.
  creditRefunds(shop, order, past);
  return [past];
}
