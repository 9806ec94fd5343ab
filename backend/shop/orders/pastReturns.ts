import { DAY } from '../days';
import type { Shop } from '../state';
import { findOrder } from '.';
import { claimSteps } from './claims';
import type { Return } from './claims';
import { refundReturned } from './refunds';

/** A demo customer has sent something back before, and got the money into the wallet. */
export function pastReturns(shop: Shop): Return[] {
  const aMonthAgo = shop.now().getTime() - 30 * DAY;
  const order = findOrder(
    shop,
    ({ customerId, shipments }) =>
      customerId === 'demo-layla' && Date.parse(shipments[0]?.deliveredAt ?? '') < aMonthAgo,
  );
  const shipment = order?.shipments[0];
  const line = shipment?.lines[0];
  if (!order || !shipment || !line) return [];

  const refunds = refundReturned(order, line, 1);
  line.returned = 1;
  const sentAt = Date.parse(shipment.deliveredAt ?? '');
  return [
    {
      kind: 'return',
      number: 'RT300000',
      order,
      shipment,
      line,
      qty: 1,
      refunds,
      reason: 'Wrong Size',
      condition: 'Opened',
      comments: 'It does not fit beside the window.',
      time: '09:00-13:00',
      resolution: 'wallet',
      photos: [],
      reached: claimSteps.return
        .slice(0, -1)
        .map((_, step) => new Date(sentAt + (step + 1) * DAY).toISOString()),
    },
  ];
}
