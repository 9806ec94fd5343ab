import { balanceOf } from '../balanceAccounts';
import { DAY } from '../days';
import type { Shop } from '../state';
import { findOrder } from '.';
import { stepsOf } from './claims';
import type { Return } from './claims';
import { creditRefunds, refund } from './refunds';

/** A completed return with a refund to the card. */
export function pastReturns(shop: Shop): Return[] {
  const aMonthAgo = shop.now().getTime() - 30 * DAY;
  const order = findOrder(
    shop,
    ({ customerId, payment, shipments }) =>
      customerId === 'demo-layla' &&
      balanceOf(payment) > 0 &&
      Date.parse(shipments[0]?.deliveredAt ?? '') < aMonthAgo,
  );
  const shipment = order?.shipments[0];
  const line = shipment?.lines[0];
  if (!order || !shipment || !line) return [];

  line.returned = 1;
  const sentAt = Date.parse(shipment.deliveredAt ?? '');
  const claim: Return = {
    kind: 'return',
    number: 'RT300000',
    order,
    shipment,
    line,
    qty: 1,
    refunds: refund(order, line.price),
    reason: 'Wrong Size',
    condition: 'Opened',
    comments: 'It does not fit beside the window.',
    time: '09:00-13:00',
    resolution: 'refund',
    photos: [],
    reached: [],
  };
  claim.reached = stepsOf(claim).map((_, step) =>
    new Date(sentAt + (step + 1) * DAY).toISOString(),
  );
  creditRefunds({ ...shop, now: () => new Date(claim.reached.at(-1)!) }, order, claim);
  return [claim];
}
