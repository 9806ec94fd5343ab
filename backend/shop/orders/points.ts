import { addTransaction } from '../balanceAccounts';
import { customers } from '../customers';
import { POINT_VALUE } from '../money';
import type { MinorUnits } from '../money';
import type { Shop } from '../state';
import type { Membership } from '../types';
import type { Order } from './order';
import { netPaidFrom } from './refunds';

/** The value of the points that an order earns. Amounts paid from balances earn none. */
export const pointsFor = (order: Order, { earningRatio }: Membership): MinorUnits =>
  Math.floor((netPaidFrom(order, 'method') / POINTS_UNIT) * earningRatio * POINT_VALUE);

/** One dirham, or a tenth of a dinar or rial. */
const POINTS_UNIT: MinorUnits = 100;

export function earnPoints(shop: Shop, order: Order) {
  const membership = customers(shop).get(order.customerId ?? '')?.loyalty;
  if (!membership) return;
  const amount = pointsFor(order, membership);
  addTransaction(shop, membership, { amount, type: 'earned', order: order.reference });
}
