import { addTransaction, balanceOf } from '../balanceAccounts';
import { sumOf } from '../bill';
import { balanceTypes, findBalanceAccount } from '../cart/balances';
import type { BalanceType } from '../cart/balances';
import { allocate } from '../money';
import type { MinorUnits } from '../money';
import type { Shop } from '../state';
import type { Claim } from './claims';
import type { Order } from './order';

/** The balances, and the payment method for the rest. */
const paymentSources = [...balanceTypes, 'method'] as const;
type PaymentSource = BalanceType | 'method';

export interface Refund {
  source: PaymentSource;
  amount: MinorUnits;
}

/** The amount paid from a source, less refunds. */
export const netPaidFrom = ({ bill, refunds }: Order, source: PaymentSource): MinorUnits =>
  refunds.reduce(
    (left, refund) => (refund.source === source ? left - refund.amount : left),
    source === 'method' ? sumOf(bill) : -sumOf(bill, source),
  );

/** By default, refunds everything that’s left. The sources share the refund in proportion. */
export function refund(order: Order, amount?: MinorUnits): Refund[] {
  const payments = paymentSources.map((source) => netPaidFrom(order, source));
  const total = payments.reduce((sum, payment) => sum + payment, 0);
  const refunds = allocate(amount ?? total, payments)
    .map((share, index) => ({ source: paymentSources[index]!, amount: share }))
    .filter((each) => each.amount > 0);
  order.refunds.push(...refunds);
  return refunds;
}

/** Refunds a cancelled order or item. Cash that wasn’t collected isn’t refunded. */
export const refundCancelled = (order: Order, amount?: MinorUnits): Refund[] =>
  refund(order, amount).filter(({ source }) => source !== 'method' || balanceOf(order.payment) > 0);

/** Refunds go to the wallet, unless the customer has chosen the original payment sources. */
export const refundDestination = (
  { resolution }: Pick<Claim, 'resolution'>,
  { source }: Refund,
): PaymentSource => (resolution === 'refund' ? source : 'wallet');

export function creditRefunds(
  shop: Shop,
  order: Order,
  claim: Pick<Claim, 'resolution' | 'refunds'>,
) {
  for (const each of claim.refunds) {
    const destination = refundDestination(claim, each);
    const details = { type: 'refunded', order: order.reference } as const;
    if (destination === 'method') {
      addTransaction(shop, order.payment, { ...details, amount: -each.amount });
    } else {
      const account = findBalanceAccount(shop, destination, order);
      if (account) addTransaction(shop, account, { ...details, amount: each.amount });
    }
  }
}
